/*
 * Binds the alert provider as a singleton; at launch it creates the classes marked with
 * AlertAttribute and registers them there. Until an alerter is registered, CanBeAlerted throws for
 * its id, so views must start after the launch.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Alerter;

/// <summary>Creates all alerters at the start.</summary>
[Install]
public sealed class AlerterInstaller : ModuleInstaller<AlerterInstaller.Launcher>
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IAlertProvider>().ImplementedBy<AlertProvider>().AsSingleton();

    public sealed class Launcher(IAlertProvider provider, IAttributedInstancesFactory<AlertAttribute, IAlerter> alerters) : ModuleLauncher
    {
        public override void Launch()
        {
            foreach (IAlerter alerter in alerters.GetInstances())
            {
                provider.RegisterAlerter(alerter);
            }
        }
    }
}
