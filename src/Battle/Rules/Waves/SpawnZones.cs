namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>How the enemies of a zone go on once they are there.</summary>
public enum MovementType
{
    ChasePlayer,
    MoveInFixedDirection,
    PushInDirection,
}

/// <summary>Where the enemies of a wave appear.</summary>
/// <param name="SyncX">The zones go sideways with the hero; otherwise they have their place on the stage.</param>
/// <param name="SyncY">The same up and down.</param>
public sealed record SpawnZonesOptions(bool SyncX, bool SyncY, params BasicSpawnZone[] Zones)
{
    /// <summary>The place from which the zones are measured.</summary>
    public Vector2 OriginFor(Vector2 player) => new(SyncX ? player.X : 0, SyncY ? player.Y : 0);

    /// <param name="point">Measured from the origin.</param>
    public bool Contains(Vector2 point)
    {
        foreach (BasicSpawnZone zone in Zones)
        {
            if (zone.Contains(point))
            {
                return true;
            }
        }

        return false;
    }
}

/// <summary>One of the places where a wave's enemies appear. Its points are measured from the origin of all zones.</summary>
/// <param name="MovementAngle">In degrees: where to, for those that don't chase the hero.</param>
public abstract record BasicSpawnZone(MovementType MovementType, float MovementAngle)
{
    public Vector2 Direction { get; } =
        MovementType == MovementType.ChasePlayer ? Vector2.Zero : Directions.At(float.DegreesToRadians(MovementAngle));

    public abstract Vector2 Draw(ref Rng rng);

    public abstract bool Contains(Vector2 point);
}

/// <summary>A rectangle around its offset.</summary>
public sealed record SpawnZone(float OffsetX, float OffsetY, float Width, float Height, MovementType MovementType = default, float MovementAngle = 0)
    : BasicSpawnZone(MovementType, MovementAngle)
{
    public override Vector2 Draw(ref Rng rng) =>
        new(OffsetX + ((rng.NextFloat() - 0.5f) * Width), OffsetY + ((rng.NextFloat() - 0.5f) * Height));

    public override bool Contains(Vector2 point) => Math.Abs(point.X - OffsetX) <= Width / 2 && Math.Abs(point.Y - OffsetY) <= Height / 2;
}

/// <summary>Always the same point.</summary>
public sealed record SpawnPoint(float OffsetX, float OffsetY, MovementType MovementType = default, float MovementAngle = 0)
    : BasicSpawnZone(MovementType, MovementAngle)
{
    public Vector2 Point => new(OffsetX, OffsetY);

    public override Vector2 Draw(ref Rng rng) => Point;

    public override bool Contains(Vector2 point) => point == Point;
}

/// <summary>A part of a ring. Angles are in degrees, counter-clockwise from the right.</summary>
public sealed record SpawnSector(
    float MinAngle, float MaxAngle, float MinRadius, float MaxRadius, MovementType MovementType = default, float MovementAngle = 0)
    : BasicSpawnZone(MovementType, MovementAngle)
{
    public override Vector2 Draw(ref Rng rng)
    {
        float angle = float.DegreesToRadians(rng.NextFloat(MinAngle, MaxAngle));
        return rng.NextFloat(MinRadius, MaxRadius) * Directions.At(angle);
    }

    public override bool Contains(Vector2 point)
    {
        float distance = point.Length();
        if (distance < MinRadius || distance > MaxRadius)
        {
            return false;
        }

        float turns = (float.RadiansToDegrees(point.Angle()) - MinAngle) / 360;
        return (turns - MathF.Floor(turns)) * 360 <= MaxAngle - MinAngle;
    }
}
