using Brightloom.Framework.Triggers;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>The player enters the lobby, and the game was started for the first time.</summary>
internal sealed class FirstSessionWelcomeTrigger : ITrigger
{
    public string Id => "first_welcome";
}
