namespace Brightloom.Vantra.RateUs;

/// <summary>The window that asks for a rating.</summary>
public interface IFeedbackWindow
{
    /// <summary>True when the player wants to rate the game; closing the window in any other way is a no.</summary>
    Task<bool> Ask();
}
