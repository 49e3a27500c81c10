namespace Brightloom.Vantra.Flow;

/// <summary>Covers the whole screen while scenes are changed behind it.</summary>
public interface IScreenFade
{
    /// <summary>Over when nothing else is seen any more. Await it before anything that may call <see cref="Hide"/>.</summary>
    Task Show();

    /// <summary>Over when the cover is gone. A cover that is still coming stays: whoever shows it isn't done yet.</summary>
    Task Hide();
}
