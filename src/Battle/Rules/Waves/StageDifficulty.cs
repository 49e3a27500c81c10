using Keystave.Commands;

namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>Lets the night grow harder as time passes. It doesn't yet.</summary>
public sealed class RunStageDifficultyOverridesHandlerCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
