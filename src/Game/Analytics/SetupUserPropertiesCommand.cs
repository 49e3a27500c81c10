using Keystave.Commands;

namespace Brightloom.Vantra.Analytics;

/// <summary>Keeps the player's balances and levels known to the analytics. There are none yet.</summary>
public sealed class SetupUserPropertiesCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
