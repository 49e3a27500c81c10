namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>How near a drop must be for the hero to pick it up.</summary>
public struct CollectDropField
{
    public float BaseDistance;

    /// <summary>A share added to the base distance.</summary>
    public float Modifier;

    public readonly float Distance => BaseDistance * (1 + Modifier);
}
