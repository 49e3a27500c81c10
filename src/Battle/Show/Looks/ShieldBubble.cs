namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>On the owner of a shield: the bubble around it, an entity that is only seen.</summary>
internal struct ShieldBubble
{
    public Entity Bubble;

    /// <summary>How many hits of the shield it has already shown.</summary>
    public int Shown;
}
