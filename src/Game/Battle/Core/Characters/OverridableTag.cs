namespace Brightloom.Vantra.Battle.Core.Characters;

/// <summary>A newcomer whose values the difficulty of the stage still has to set.</summary>
public struct OverridableTag;
