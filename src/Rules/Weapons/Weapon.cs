namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>
/// Fires by itself. Beside it, a weapon has a <see cref="ShotTimer"/> that says when, an <see cref="Aim"/> and its
/// <see cref="Target"/> that say where to, and a <see cref="Muzzle"/> with a list of <see cref="Projectile"/> that say what.
/// </summary>
public struct Weapon
{
    /// <summary>How far it finds targets; 0 for any distance.</summary>
    public float Range;

    /// <summary>The weapon itself rather than a skill beside it: its stats are those of the worn one, too.</summary>
    public bool IsMain;

    public readonly bool Reaches(float squaredDistance) => Range <= 0 || squaredDistance <= Range * Range;
}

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

/// <summary>An item on a weapon: one of the things it fires.</summary>
public struct Projectile
{
    public Template Shot;

    /// <summary>Its size without the skills that make shots larger.</summary>
    public float Scale;

    /// <summary>Its place in the order of the picture, smaller in front.</summary>
    public float Depth;

    /// <summary>Flies off; otherwise it stays where it appears.</summary>
    public bool Flies;

    /// <summary>Keeps the way it was made instead of turning to where it is fired.</summary>
    public bool IsUpright;

    /// <summary>How its picture is turned against the direction in which it is fired.</summary>
    public float Turn;

    /// <summary>Hangs on the weapon: it moves and turns with it, and ends with it.</summary>
    public bool StaysWithWeapon;

    /// <summary>Lasts as long as its weapon.</summary>
    public bool EndsWithWeapon;

    /// <summary>Speed that it loses in a second, until it comes back the way it flew.</summary>
    public float PullBack;

    /// <summary>How far it flies.</summary>
    public float Reach;

    /// <summary>Set: it takes so long to its target, however far that is.</summary>
    public float FlightSeconds;

    /// <summary>Lies at the place where the shot will end, for as long as it flies.</summary>
    public Template? Mark;
}
