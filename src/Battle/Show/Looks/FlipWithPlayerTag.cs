namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Looks to the side to which the hero looks.</summary>
public struct FlipWithPlayerTag;
