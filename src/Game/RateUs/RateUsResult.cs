namespace Brightloom.Vantra.RateUs;

/// <param name="CumulativeShows">How often the player was asked so far.</param>
/// <param name="Status">Whether they chose to rate.</param>
public readonly record struct RateUsResult(int CumulativeShows, bool Status);
