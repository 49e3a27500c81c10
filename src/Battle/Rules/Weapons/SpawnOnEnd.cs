namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>An item on a shot: what appears where it ends, such as a blast, a fire or a ring of pins.</summary>
public struct SpawnOnEnd
{
    public Projectile Projectile;

    /// <summary>Those that fly leave evenly in all directions.</summary>
    public int Count;

    /// <summary>How far from the end they may appear.</summary>
    public float Scatter;
}
