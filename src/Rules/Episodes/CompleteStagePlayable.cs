using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Rules.Episodes;

/// <summary>The end of the timeline: the night is won.</summary>
public sealed class CompleteStagePlayable : BasePlayable
{
    [Inject]
    private IStageFlow Flow { get; set; } = null!;

    public override void Start() => Flow.CompleteStage();
}
