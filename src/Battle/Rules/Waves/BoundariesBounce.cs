namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>The arena that is closed around a boss fight, within the <see cref="StageBoundariesData"/>; there is at most one.</summary>
public struct BoundariesBounce
{
    public Vector2 Position;

    public float Radius;

    /// <summary>Makes it a rectangle.</summary>
    public Vector2 Size;

    private readonly bool IsRound => Size == Vector2.Zero;

    public readonly bool IsPointInside(Vector2 point)
    {
        Vector2 way = Vector2.Abs(point - Position);
        return IsRound ? way.LengthSquared() <= Radius * Radius : way.X < Size.X / 2 && way.Y < Size.Y / 2;
    }

    /// <summary>The nearest place in it.</summary>
    public readonly Vector2 Clamp(Vector2 point)
    {
        Vector2 way = point - Position;
        return Position + (IsRound ? way.Direction() * Math.Min(way.Length(), Radius) : Vector2.Clamp(way, -Size / 2, Size / 2));
    }
}
