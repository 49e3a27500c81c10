namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>How the shots leave a weapon. Angles are in radians.</summary>
public struct Muzzle
{
    /// <summary>Shots that leave at the same time, spread evenly around the aim.</summary>
    public int Fan;

    /// <summary>Set: as many of the fan's middle shots as the dice say, at least so many.</summary>
    public int? LeastOfFan;

    /// <summary>The angle between two neighbours of the fan.</summary>
    public float Scatter;

    /// <summary>How far from the weapon the shots begin.</summary>
    public float Distance;

    /// <summary>The shots begin where the target stands, as lightning does; without a target, the weapon waits for one.</summary>
    public bool IsAtTarget;

    /// <summary>One shot more, from the weapon's middle straight to the aim.</summary>
    public bool HasExtraShot;

    /// <summary>By so much each shot of a salvo is turned against the one before.</summary>
    public float Step;

    /// <summary>By so much the first shot of a salvo is turned against the aim.</summary>
    public float FirstStep;

    /// <summary>The width of the angle within which shots go astray.</summary>
    public float Spread;

    /// <summary>Which of its projectiles comes next; they take turns.</summary>
    public int NextProjectile;
}
