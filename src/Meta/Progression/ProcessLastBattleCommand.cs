using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Gives the player what the last battle has earned. None can be won or lost yet, so they always come back without a result.</summary>
public sealed class ProcessLastBattleCommand(IStagesProgressionTracker progress) : ExecutableCommand
{
    protected override void ExecuteInternal() => progress.OnLeave();
}
