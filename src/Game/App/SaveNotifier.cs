using Brightloom.Engine.Tasks;
using Brightloom.Framework.ForceUpdate;
using Brightloom.Vantra.Meta.Rewards.Model;
using Keystave.Saves.Format;
using Keystave.Saves;

namespace Brightloom.Vantra.App;

/// <summary>Tells the player in a window what happened to their save.</summary>
public sealed class SaveNotifier(ILazyGetter<IUserConfirmationHandler> windows, AppLife app) : ISaveNoticeListener
{
    public void OnNotice(SaveNotice notice) => windows.Value.Ask(new ConfirmationWindowArgs
    {
        TitleKey = notice.TextKey + ".header",
        BodyKey = notice.TextKey + ".body",
        OutlivesScene = true,
        DoNotCloseAfterSelect = notice.EndsTheGame,
        OnOk = notice.EndsTheGame ? app.Close : null,
    }).Forget();
}

/// <summary>Leads the player to the new version; the launch doesn't go on behind the window.</summary>
internal sealed class SaveCameFromNewerBuildNotifier(UpdateNotice notice) : ISaveCameFromNewerVersionProcessor
{
    public void OnSaveCameFromNewerBuild() => notice.Show("info.saveNewer");
}

/// <summary>What this game adds to the save system.</summary>
public sealed class VantraSavesInstaller : ModuleInstaller<VantraSavesInstaller.Launcher>
{
    public override void Install(IServicesRegistry services) =>
        services.Add<ISaveNoticeListener>().ImplementedBy<SaveNotifier>().AsSingleton();

    public sealed class Launcher(ISaveJson json) : ModuleLauncher
    {
        public override void Launch() => json.AddConverter(new RewardConfigsConverter());
    }
}
