using Keystave.Injection;
using Keystave.Modules;
using Keystave.Saves;

namespace Brightloom.Vantra.Saves;

/// <summary>What this game adds to the save system.</summary>
public sealed class VantraSavesInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<ISaveNoticeListener>().ImplementedBy<SaveNoticeWindow>().AsSingleton();
}
