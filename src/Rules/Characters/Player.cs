namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>The hero.</summary>
public struct PlayerTag;

/// <summary>Where the hero is and goes, written by <see cref="Player.MovePlayerSystem"/>.</summary>
public struct PlayerData
{
    public Vector2 Position;

    public bool MovedInThisFrame;

    /// <summary>The last direction steered, of any length; it stays while the hero stands.</summary>
    public Vector2 Orientation;
}

/// <summary>The hero's attack, on which the damage of all weapons is based.</summary>
public struct PlayerAttackReference
{
    public float AttackWithoutModifier;

    public float Modifier;

    public readonly float Attack => AttackWithoutModifier * (1 + Modifier);
}

/// <summary>How near a drop must be for the hero to pick it up.</summary>
public struct CollectDropField
{
    public float BaseDistance;

    /// <summary>A share added to the base distance.</summary>
    public float Modifier;

    public readonly float Distance => BaseDistance * (1 + Modifier);
}
