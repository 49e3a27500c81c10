namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>
/// In place of a <see cref="Muzzle"/>: the shots begin around the weapon, cross in its middle and bounce for as long as they
/// last inside a room that stays where it was when they were released.
/// </summary>
public struct Shuttles
{
    public int Count;

    public Vector2 Room;

    /// <summary>How far above and below the middle they begin.</summary>
    public float Padding;

    /// <summary>Of one shuttle.</summary>
    public float Radius;

    /// <summary>Where one begins, seen from the middle: two from the right, two from the left, the next four further out.</summary>
    public readonly Vector2 StartOf(int index)
    {
        float side = ((Room.X / 2) - Radius) * (index % 4 < 2 ? 1 : -1);
        return new Vector2(side, Padding * (1 + (index / 4)) * (index % 2 == 0 ? 1 : -1));
    }
}
