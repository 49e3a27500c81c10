namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>What <see cref="AimSystem"/> follows to find the weapon's <see cref="Target"/>. Angles are in radians.</summary>
public struct Aim
{
    public AimKind Kind;

    public float Angle;

    /// <summary>The first of the directions that lie an angle apart.</summary>
    public float FirstAngle;

    public float Radius;

    /// <summary>How far from the circling point it may be.</summary>
    public float Scatter;

    /// <summary>Radians a second that the circling point makes.</summary>
    public float Turn;
}
