namespace Brightloom.Vantra.RateUs;

/// <summary>Asks for a rating, once in the player's life.</summary>
public interface IRateUsRunner
{
    /// <summary>Ends when the player has answered, or at once when it isn't time to ask.</summary>
    Task ShowDialog();
}
