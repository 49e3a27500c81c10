namespace Brightloom.Vantra.Battle.Abilities.Shots;

/// <summary>Makes every step of the hero besides its own way, so that a swing stays in his hand.</summary>
public struct AddPlayerMoveDelta;
