using Brightloom.Vantra.Battle.Stage;

namespace Brightloom.Vantra.Stage;

/// <summary>Binds what the whole application knows of the stage.</summary>
[Install]
public sealed class StageInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IStageEventEmitter, IStageEventsInvoker>().ImplementedBy<StageEventEmitter>().AsSingleton();
}
