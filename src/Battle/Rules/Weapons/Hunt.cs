namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>Never flies straight: turns towards one enemy after the other, always the same way round.</summary>
public struct Hunt
{
    /// <summary>Radians it turns in a second; below zero clockwise.</summary>
    public float TurnSpeed;

    /// <summary>The hero's skill speed, as a factor of the turn.</summary>
    public float Modifier;

    /// <summary>How far from the hero it finds its prey.</summary>
    public float Range;

    /// <summary>Where it hunts at the moment.</summary>
    public Vector2? Prey;

    /// <summary>Seconds since it chose that.</summary>
    public float Age;

    /// <summary>From the hero to the prey, a frame ago.</summary>
    public float SquaredDistance;
}
