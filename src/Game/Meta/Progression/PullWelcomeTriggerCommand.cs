using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Welcomes the player. There is nothing to welcome them with yet.</summary>
public sealed class PullWelcomeTriggerCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
