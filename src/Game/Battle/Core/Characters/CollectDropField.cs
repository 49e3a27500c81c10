namespace Brightloom.Vantra.Battle.Core.Characters;

/// <summary>How near a drop must be for the hero to pick it up.</summary>
public struct CollectDropField
{
    public float BaseDistance;

    /// <summary>A factor, unlike the modifiers of other values: 1 changes nothing.</summary>
    public float Modifier;

    public readonly float Distance => BaseDistance * Modifier;
}
