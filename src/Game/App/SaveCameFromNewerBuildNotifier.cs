using Brightloom.Engine.Tasks;
using Brightloom.Framework.UI;
using Brightloom.Framework.Utils.Store;
using Keystave.Saves;

namespace Brightloom.Vantra.App;

/// <summary>Leads the player to the new version; the launch doesn't go on behind the window.</summary>
internal sealed class SaveCameFromNewerBuildNotifier(IUserConfirmationHandler windows, IStoreOpener store) : ISaveCameFromNewerVersionProcessor
{
    public void OnSaveCameFromNewerBuild() => windows.Ask(new ConfirmationWindowArgs
    {
        TitleKey = "info.saveNewer.header",
        BodyKey = "info.saveNewer.body",
        DoNotCloseAfterSelect = true,
        OnOk = store.OpenPlatformStore,
    }).Forget();
}
