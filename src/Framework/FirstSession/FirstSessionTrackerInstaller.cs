/*
 * Registers LoadTimeTracker as a singleton, so that whoever starts and stops the tracking shares
 * one set of timings.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.FirstSession;

[Install]
public sealed class FirstSessionTrackerInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<ILoadTimeTracker>().ImplementedBy<LoadTimeTracker>().AsSingleton();
}
