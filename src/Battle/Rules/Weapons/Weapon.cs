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
