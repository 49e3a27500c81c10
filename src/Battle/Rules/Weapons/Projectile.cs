namespace Brightloom.Vantra.Battle.Rules.Weapons;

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

    /// <summary>Lies at the place where the shot will end, for as long as it flies.</summary>
    public Template? Mark;
}
