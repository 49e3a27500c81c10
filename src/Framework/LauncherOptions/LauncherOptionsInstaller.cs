/*
 * Binds the launcher's options as a singleton, so that its users share the one list read at its
 * creation.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.LauncherOptions;

[Install]
internal sealed class LauncherOptionsInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<ILauncherOptionsHolder>().ImplementedBy<LauncherOptionsHolder>().AsSingleton();
}
