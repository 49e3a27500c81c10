namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Stays with the hero.</summary>
public struct MoveWithPlayerTag
{
    public Vector2 Offset;

    /// <summary>The share of the remaining way it goes in a second; 0 keeps it exactly in place.</summary>
    public float Speed;

    /// <summary>It has taken its first place.</summary>
    public bool IsAwake;
}
