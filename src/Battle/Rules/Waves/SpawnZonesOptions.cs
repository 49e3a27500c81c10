namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>Where the enemies of a wave appear: in sectors of a ring, on points or in rectangles.</summary>
public abstract class SpawnZonesOptions
{
    /// <summary>Sideways the zones lie around the hero, not around the middle of the stage.</summary>
    public bool SyncX { get; init; }

    /// <summary>The same up and down.</summary>
    public bool SyncY { get; init; }

    public abstract int ZoneAmount { get; }
}

public sealed class CircularSpawnZoneOptions : SpawnZonesOptions
{
    public required IReadOnlyList<SpawnSector> Sectors { get; init; }

    public override int ZoneAmount => Sectors.Count;
}

public sealed class PointSpawnZonesOptions : SpawnZonesOptions
{
    public required IReadOnlyList<SpawnPoint> Points { get; init; }

    public override int ZoneAmount => Points.Count;
}

public sealed class RectangularSpawnZonesOptions : SpawnZonesOptions
{
    public required IReadOnlyList<SpawnZone> Zones { get; init; }

    public override int ZoneAmount => Zones.Count;
}

/// <summary>A part of a ring; angles in degrees, counterclockwise from the right.</summary>
public readonly record struct SpawnSector(float MinAngle, float MaxAngle, float MinRadius, float MaxRadius, SpawnMovement Movement);

public readonly record struct SpawnPoint(Vector2 Offset, SpawnMovement Movement);

/// <param name="Offset">Of its middle.</param>
public readonly record struct SpawnZone(Vector2 Offset, Vector2 Size, SpawnMovement Movement);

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
