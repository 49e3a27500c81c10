using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Episodes;

/// <summary>How enemies that the hero left behind come back.</summary>
public sealed class RespawnConfig : IdTable<RespawnConfig.Record, Respawn?>
{
    /// <summary>The surroundings of the hero that an enemy must leave to be left behind.</summary>
    public enum Zone
    {
        /// <summary>Those that hold for the whole stage.</summary>
        None,
        Circular,
        Rect,
    }

    /// <param name="id">Empty for not at all.</param>
    public Respawn? Provide(string id) => id.Length == 0 || Ids.Contains(id)
        ? Find(id)
        : throw new ArgumentException($"Can't provide a way to come back for id {id}");

    protected override Respawn? Make(Record row) => row.Type == RespawnType.DoNotRespawn ? null : new Respawn
    {
        Type = row.Type,
        DelayBetweenRespawns = row.RespawnDelay,
        Radius = row is { RespawnZone: Zone.Circular, UseDeathRect: not 1 } ? row.Radius : 0,
        Rect = row is { RespawnZone: Zone.Rect, UseDeathRect: not 1 } ? new Vector2(row.Width, row.Height) : default,
    };

    public sealed class Record : IdRecord
    {
        public RespawnType Type { get; set; }

        /// <summary>1 for the surroundings that hold for the whole stage, whatever else is said here.</summary>
        public int UseDeathRect { get; set; }

        /// <summary>Seconds between two returns.</summary>
        public float RespawnDelay { get; set; }

        public Zone RespawnZone { get; set; }

        public float Width { get; set; }

        public float Height { get; set; }

        public float Radius { get; set; }
    }
}

/// <summary>What all zones say. Where they go with the hero is 1, else 0; angles are in degrees.</summary>
public abstract class ZoneRecord : IdRecord
{
    public int SyncX { get; set; }

    public int SyncY { get; set; }

    public MovementType MovementType { get; set; }

    protected internal SpawnMovement Movement(float angle) => new(MovementType, angle);
}

/// <summary>Zones that are parts of rings; the cells of the same position belong together.</summary>
public sealed class CircularZonesConfig : IdTable<CircularZonesConfig.Record, SpawnZonesOptions>
{
    protected override SpawnZonesOptions Make(Record row) => new CircularSpawnZoneOptions
    {
        SyncX = row.SyncX == 1,
        SyncY = row.SyncY == 1,
        Sectors = MakeEach(
            i => new SpawnSector(row.AnglesMin[i], row.AnglesMax[i], row.RadiusesMin[i], row.RadiusesMax[i], row.Movement(row.MovementAngle[i])),
            (nameof(row.AnglesMin), row.AnglesMin.Count),
            (nameof(row.AnglesMax), row.AnglesMax.Count),
            (nameof(row.RadiusesMin), row.RadiusesMin.Count),
            (nameof(row.RadiusesMax), row.RadiusesMax.Count),
            (nameof(row.MovementAngle), row.MovementAngle.Count)),
    };

    public sealed class Record : ZoneRecord
    {
        public List<float> MovementAngle { get; set; } = [];

        public List<float> AnglesMin { get; set; } = [];

        public List<float> AnglesMax { get; set; } = [];

        public List<float> RadiusesMin { get; set; } = [];

        public List<float> RadiusesMax { get; set; } = [];
    }
}

/// <summary>Zones of single points.</summary>
public sealed class PointZonesConfig : IdTable<PointZonesConfig.Record, SpawnZonesOptions>
{
    protected override SpawnZonesOptions Make(Record row) => new PointSpawnZonesOptions
    {
        SyncX = row.SyncX == 1,
        SyncY = row.SyncY == 1,
        Points = MakeEach(
            i => new SpawnPoint(new Vector2(row.OffsetX[i], row.OffsetY[i]), row.Movement(row.MovementAngle)),
            (nameof(row.OffsetX), row.OffsetX.Count),
            (nameof(row.OffsetY), row.OffsetY.Count)),
    };

    public sealed class Record : ZoneRecord
    {
        public float MovementAngle { get; set; }

        public List<float> OffsetX { get; set; } = [];

        public List<float> OffsetY { get; set; } = [];
    }
}

/// <summary>Zones that are rectangles around their offsets.</summary>
public sealed class RectangularZonesConfig : IdTable<RectangularZonesConfig.Record, SpawnZonesOptions>
{
    protected override SpawnZonesOptions Make(Record row) => new RectangularSpawnZonesOptions
    {
        SyncX = row.SyncX == 1,
        SyncY = row.SyncY == 1,
        Zones = MakeEach(
            i => new SpawnZone(new(row.OffsetX[i], row.OffsetY[i]), new(row.Width[i], row.Height[i]), row.Movement(row.MovementAngle[i])),
            (nameof(row.OffsetX), row.OffsetX.Count),
            (nameof(row.OffsetY), row.OffsetY.Count),
            (nameof(row.Width), row.Width.Count),
            (nameof(row.Height), row.Height.Count),
            (nameof(row.MovementAngle), row.MovementAngle.Count)),
    };

    public sealed class Record : ZoneRecord
    {
        public List<float> MovementAngle { get; set; } = [];

        public List<float> OffsetX { get; set; } = [];

        public List<float> OffsetY { get; set; } = [];

        public List<float> Width { get; set; } = [];

        public List<float> Height { get; set; } = [];
    }
}

/// <summary>So many enemies to each zone.</summary>
public sealed class FixedDistributionConfig : IdTable<FixedDistributionConfig.Record, SpawnDistributionOptions>
{
    protected override SpawnDistributionOptions Make(Record row) => new FixedDistributionOptions { Split = row.Amount };

    public sealed class Record : IdRecord
    {
        public List<int> Amount { get; set; } = [];
    }
}

/// <summary>A share of the enemies to each zone.</summary>
public sealed class WeightDistributionConfig : IdTable<WeightDistributionConfig.Record, SpawnDistributionOptions>
{
    protected override SpawnDistributionOptions Make(Record row) => new WeightedDistributionOptions { Weight = row.Weight };

    public sealed class Record : IdRecord
    {
        public List<float> Weight { get; set; } = [];
    }
}

/// <summary>How many enemies may be alive at once.</summary>
public sealed class CreepsOverallConfig : TableConfigFile<CreepsOverallConfig.Record>
{
    public IEnumerable<OverallMaxStep> Steps => Values.SelectMany(row => row.Time.Zip(row.Max, (time, max) => new OverallMaxStep(time, max)));

    protected override void ProcessInternal(Record record)
    {
        if (record.Time.Count == 0 || record.Time.Count != record.Max.Count)
        {
            throw new FormatException($"{record.Max.Count} cells of Max need as many of Time, not {record.Time.Count}.");
        }

        base.ProcessInternal(record);
    }

    public sealed class Record : ICsvRecord
    {
        /// <summary>The seconds from which each of the numbers holds.</summary>
        public List<float> Time { get; set; } = [];

        public List<int> Max { get; set; } = [];
    }
}
