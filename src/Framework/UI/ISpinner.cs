namespace Brightloom.Framework.UI;

/// <summary>Keeps the player from everything while something outside of the game takes its time, such as a purchase.</summary>
public interface ISpinner
{
    /// <summary>Over when it is in full view.</summary>
    Task Show();

    /// <summary>However often it was shown.</summary>
    void Hide();
}
