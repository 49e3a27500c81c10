namespace Brightloom.Vantra.Battle.Rules.Arena;

/// <summary>The playable area; on the one entity that stands for the stage, beside its <see cref="WaveData"/>.</summary>
public struct StageBoundariesData
{
    /// <summary>How far everything that is put somewhere keeps from the walls.</summary>
    public const float Margin = 1.5f;

    public float MinX;
    public float MaxX;
    public float MinY;
    public float MaxY;

    public static StageBoundariesData Unrestricted => new()
    {
        MinX = float.MinValue,
        MaxX = float.MaxValue,
        MinY = float.MinValue,
        MaxY = float.MaxValue,
    };

    /// <summary>Walls at the sides only: the field goes on up and down.</summary>
    public readonly bool HasOnlySideWalls => MinY == float.MinValue && MaxY == float.MaxValue;

    public readonly bool AreUnrestricted => HasOnlySideWalls && MinX == float.MinValue && MaxX == float.MaxValue;

    /// <summary>Infinite where there are no walls.</summary>
    public readonly Vector2 Size => new(MaxX - MinX, MaxY - MinY);

    public readonly bool IsPointInside(Vector2 point) => AreUnrestricted
        || (point.X > MinX + Margin && point.X < MaxX - Margin && point.Y > MinY + Margin && point.Y < MaxY - Margin);

    /// <summary>The nearest place that keeps the margin.</summary>
    public readonly Vector2 Clamp(Vector2 point) => AreUnrestricted
        ? point
        : Vector2.Clamp(point, new Vector2(MinX + Margin, MinY + Margin), new Vector2(MaxX - Margin, MaxY - Margin));
}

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

/// <summary>All walls that stand at the moment: those of the stage and those of a boss fight.</summary>
internal sealed class Walls(World world)
{
    private readonly Components<StageBoundariesData> stages = world.Of<StageBoundariesData>();
    private readonly Components<BoundariesBounce> arenas = world.Of<BoundariesBounce>();

    public bool IsPointInside(Vector2 point) =>
        (stages.Count == 0 || stages.Single().IsPointInside(point)) && (arenas.Count == 0 || arenas.Single().IsPointInside(point));

    public Vector2 Clamp(Vector2 point)
    {
        point = arenas.Count > 0 ? arenas.Single().Clamp(point) : point;
        return stages.Count > 0 ? stages.Single().Clamp(point) : point;
    }
}
