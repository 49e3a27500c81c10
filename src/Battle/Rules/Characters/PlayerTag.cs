namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>The hero.</summary>
public struct PlayerTag;
