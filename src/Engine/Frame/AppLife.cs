namespace Brightloom.Engine.Frame;

/// <summary>
/// What happens to the application as a whole. Losing the focus is no pause: only a minimised window pauses the game.
/// </summary>
public sealed class AppLife
{
    public event Action<bool>? FocusChanged;

    public event Action<bool>? PauseChanged;

    /// <summary>The game is about to end; the step in which this is raised still runs to its end.</summary>
    public event Action? Closing;

    /// <summary>A phase of the start is over; told with its name, to measure it.</summary>
    public event Action<string>? Reached;

    public bool HasFocus { get; private set; } = true;

    public bool IsPaused { get; private set; }

    public bool IsClosing { get; private set; }

    public void SetFocus(bool focused)
    {
        if (HasFocus != focused)
        {
            HasFocus = focused;
            FocusChanged.Raise(focused);
        }
    }

    public void SetPaused(bool paused)
    {
        if (IsPaused != paused)
        {
            IsPaused = paused;
            PauseChanged.Raise(paused);
        }
    }

    public void Reach(string phase) => Reached.Raise(phase);

    public void Close()
    {
        if (!IsClosing)
        {
            IsClosing = true;
            Closing.Raise();
        }
    }
}
