namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>Bosses are neither killed at once nor brought back when they fall behind.</summary>
public struct BossTag;
