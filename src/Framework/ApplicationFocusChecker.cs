using Brightloom.Engine.Frame;

namespace Brightloom.Framework;

/// <summary>Whether the player is looking at the game.</summary>
public interface IApplicationFocusChecker
{
    bool IsFocused { get; }

    /// <summary>In the background, as with a minimised window. Another window in front is no pause.</summary>
    bool IsPaused { get; }
}

/// <summary>Tells when the game goes to the background or comes back.</summary>
public interface IApplicationFocusEventsEmitter
{
    event Action<bool>? ApplicationPaused;

    event Action<bool>? ApplicationFocused;
}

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
