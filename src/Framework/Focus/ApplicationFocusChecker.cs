/*
 * Passes pause and focus through from AppLife and keeps no state of its own. Handlers are attached
 * to AppLife directly, so unsubscribing takes the same delegate that was subscribed.
 */
using Brightloom.Engine.Frame;

namespace Brightloom.Framework.Focus;

/// <summary>Hands on what the platform reports.</summary>
internal sealed class ApplicationFocusChecker(AppLife app) : IApplicationFocusChecker, IApplicationFocusEventsEmitter
{
    public event Action<bool>? ApplicationPaused
    {
        add => app.PauseChanged += value;
        remove => app.PauseChanged -= value;
    }

    public event Action<bool>? ApplicationFocused
    {
        add => app.FocusChanged += value;
        remove => app.FocusChanged -= value;
    }

    public bool IsFocused => app.HasFocus;

    public bool IsPaused => app.IsPaused;
}
