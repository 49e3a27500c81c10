namespace Brightloom.Framework.UI;

/// <summary>Shows the player a short text that goes by itself: "No attempts left".</summary>
public interface IQuickPopUp
{
    /// <param name="text">In the player's language.</param>
    void Notify(string text);
}
