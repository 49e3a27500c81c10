namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>Makes every step of the hero besides its own way, so that a swing stays in his hand.</summary>
public struct AddPlayerMoveDelta;
