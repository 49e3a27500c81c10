/*
 * Binds three interfaces to a single TriggersProcessor, so that pulls see the executors the
 * configurator received.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Triggers;

[Install]
internal sealed class TriggersInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<ITriggersConfigurator, ITriggers, ITriggerEventsEmitter>().ImplementedBy<TriggersProcessor>().AsSingleton();
}
