using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Gives the player what the last battle has earned. Battles earn nothing yet.</summary>
public sealed class ProcessLastBattleCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
