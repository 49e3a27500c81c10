using Brightloom.Framework.Triggers;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>The player enters the lobby.</summary>
internal sealed class WelcomeTrigger : ITrigger
{
    public string Id => "welcome";
}
