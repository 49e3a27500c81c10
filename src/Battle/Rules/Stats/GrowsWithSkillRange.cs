namespace Brightloom.Vantra.Battle.Rules.Stats;

/// <summary>Its size, with that of its collider, follows the hero's skill range.</summary>
public struct GrowsWithSkillRange
{
    public float InitialScale;
}
