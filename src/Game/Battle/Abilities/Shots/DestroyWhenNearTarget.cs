namespace Brightloom.Vantra.Battle.Abilities.Shots;

/// <summary>Ends where it was thrown to.</summary>
public struct DestroyWhenNearTarget;
