namespace Brightloom.Framework.Focus;

/// <summary>Whether the player is looking at the game.</summary>
public interface IApplicationFocusChecker
{
    bool IsFocused { get; }

    /// <summary>In the background, as with a minimised window. Another window in front is no pause.</summary>
    bool IsPaused { get; }
}
