namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>Ends where it was thrown to.</summary>
public struct DestroyWhenNearTarget;
