namespace Brightloom.Vantra.Battle.Core.Characters;

/// <summary>The hero.</summary>
public struct PlayerTag;
