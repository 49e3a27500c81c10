using Keystave.Commands;

namespace Brightloom.Vantra.Battle.Rules.Drops;

/// <summary>Lets the hero's experience of this run begin at nothing. He gathers none yet.</summary>
public sealed class PrepareStageExperienceCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}

/// <summary>Says what becomes of everything that the hero picks up. Nothing drops yet.</summary>
public sealed class PrepareDropsHandlerCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
