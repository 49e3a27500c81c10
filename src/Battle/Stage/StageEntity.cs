using Keystave.Commands;
using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Stage;

/// <summary>The one entity that stands for the stage: its borders, and the counters of its waves.</summary>
public static class StageEntity
{
    public static Template Create(StageBoundariesData boundaries) => new Template("stage").With(boundaries).WithItems<WaveData>();
}

public sealed class SpawnStageEntityCommand(StageBoundariesData boundaries) : ExecutableCommand
{
    [Inject]
    private World World { get; set; } = null!;

    protected override void ExecuteInternal() => World.Create(StageEntity.Create(boundaries));
}
