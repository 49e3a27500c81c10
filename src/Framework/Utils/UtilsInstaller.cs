/*
 * Registers icons, the store page and the application's focus as singletons behind their
 * interfaces.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Utils;

/// <summary>Binds the small services that everybody uses.</summary>
[Install]
public sealed class UtilsInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IIconsProvider>().ImplementedBy<IconsProvider>().AsSingleton();
        services.Add<IStoreOpener>().ImplementedBy<StoreOpener>().AsSingleton();
        // One registration for two interfaces, as the same class implements both the check and the
        // events.
        services.Add<IApplicationFocusChecker, IApplicationFocusEventsEmitter>().ImplementedBy<ApplicationFocusChecker>().AsSingleton();
    }
}
