using Brightloom.Framework.Triggers;
using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Welcomes the player to the lobby; what comes after it there waits.</summary>
public sealed class PullWelcomeTriggerCommand(ITriggers triggers, IFirstSessionChecker firstSession) : ExecutableCommand
{
    protected override void ExecuteInternal() => CompleteAfter(
        triggers.PullAndWaitForProcessing<ITrigger>(firstSession.IsFirstSession ? new FirstSessionWelcomeTrigger() : new WelcomeTrigger()));
}

/// <summary>The player enters the lobby.</summary>
internal sealed class WelcomeTrigger : ITrigger
{
    public string Id => "welcome";
}

/// <summary>The player enters the lobby, and the game was started for the first time.</summary>
internal sealed class FirstSessionWelcomeTrigger : ITrigger
{
    public string Id => "first_welcome";
}
