namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>Where the enemies of a wave appear: in sectors of a ring, on points or in rectangles.</summary>
public abstract class SpawnZonesOptions
{
    /// <summary>Sideways the zones lie around the hero, not around the middle of the stage.</summary>
    public bool SyncX { get; init; }

    /// <summary>The same up and down.</summary>
    public bool SyncY { get; init; }

    public int ZoneAmount => All.Count;

    internal abstract IReadOnlyList<BasicSpawnZone> All { get; }

    /// <summary>The place from which the zones are measured.</summary>
    internal Vector2 OriginFor(Vector2 hero) => new(SyncX ? hero.X : 0, SyncY ? hero.Y : 0);

    /// <param name="point">Measured from that place.</param>
    internal bool Contains(Vector2 point)
    {
        for (int i = 0; i < All.Count; i++)
        {
            if (All[i].Contains(point))
            {
                return true;
            }
        }

        return false;
    }
}

public sealed class CircularSpawnZoneOptions : SpawnZonesOptions
{
    public required IReadOnlyList<SpawnSector> Sectors { get; init; }

    internal override IReadOnlyList<BasicSpawnZone> All => Sectors;
}

public sealed class PointSpawnZonesOptions : SpawnZonesOptions
{
    public required IReadOnlyList<SpawnPoint> Points { get; init; }

    internal override IReadOnlyList<BasicSpawnZone> All => Points;

    public PointSpawnZonesOptions MovedBy(Vector2 offset) => new()
    {
        SyncX = SyncX,
        SyncY = SyncY,
        Points = [.. Points.Select(point => point with { Offset = point.Offset + offset })],
    };
}

public sealed class RectangularSpawnZonesOptions : SpawnZonesOptions
{
    public required IReadOnlyList<SpawnZone> Zones { get; init; }

    internal override IReadOnlyList<BasicSpawnZone> All => Zones;
}

public abstract record BasicSpawnZone(SpawnMovement Movement)
{
    internal abstract Vector2 Draw(ref Rng rng);

    internal abstract bool Contains(Vector2 point);
}

/// <summary>A part of a ring; angles in degrees, counterclockwise from the right.</summary>
public sealed record SpawnSector(float MinAngle, float MaxAngle, float MinRadius, float MaxRadius, SpawnMovement Movement)
    : BasicSpawnZone(Movement)
{
    internal override Vector2 Draw(ref Rng rng)
    {
        float angle = float.DegreesToRadians(rng.NextFloat(MinAngle, MaxAngle));
        return rng.NextFloat(MinRadius, MaxRadius) * Directions.At(angle);
    }

    internal override bool Contains(Vector2 point)
    {
        float distance = point.Length();
        if (distance < MinRadius || distance > MaxRadius)
        {
            return false;
        }

        // However the table counts its angles: from -45 to 45 is from 315 to 405.
        float turns = (float.RadiansToDegrees(point.Angle()) - MinAngle) / 360;
        return (turns - MathF.Floor(turns)) * 360 <= MaxAngle - MinAngle;
    }
}

public sealed record SpawnPoint(Vector2 Offset, SpawnMovement Movement)
    : BasicSpawnZone(Movement)
{
    internal override Vector2 Draw(ref Rng rng) => Offset;

    internal override bool Contains(Vector2 point) => point == Offset;
}

/// <param name="Offset">Of its middle.</param>
public sealed record SpawnZone(Vector2 Offset, Vector2 Size, SpawnMovement Movement)
    : BasicSpawnZone(Movement)
{
    internal override Vector2 Draw(ref Rng rng) => Offset + ((new Vector2(rng.NextFloat(), rng.NextFloat()) - new Vector2(0.5f)) * Size);

    internal override bool Contains(Vector2 point)
    {
        Vector2 way = Vector2.Abs(point - Offset);
        return way.X <= Size.X / 2 && way.Y <= Size.Y / 2;
    }
}

/// <summary>How the enemies of a zone move.</summary>
/// <param name="Angle">In degrees, for those that have a direction of their own.</param>
public readonly record struct SpawnMovement(MovementType Type, float Angle);

public enum MovementType
{
    ChasePlayer,

    /// <summary>Straight on, through everybody.</summary>
    MoveInFixedDirection,

    /// <summary>Straight on, pushing and being pushed.</summary>
    PushInDirection,
}
