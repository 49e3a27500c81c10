/*
 * Registers the client that measures nothing and a single shared tuner, so starting and stopping
 * commands see the same handles.
 */
namespace Brightloom.Vantra.Analytics.Performance;

[Install]
public sealed class PerformanceTunerInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IPerformanceTunerClient>().ImplementedBy<DisabledPerformanceTunerClient>().AsSingleton();
        services.Add<IGamePerformanceTuner>().ImplementedBy<GamePerformanceTuner>().AsSingleton();
    }
}
