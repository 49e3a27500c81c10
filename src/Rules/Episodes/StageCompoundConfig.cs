using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Episodes;

/// <summary>The tables of one episode or of a variant of it, the sections of one file: "ep_workshop", "ep_workshop_hard".</summary>
[Config("ep_*", typeof(StageCompoundConfig), IsMultiConfig = true)]
public interface IStageCompoundConfig
{
    StageConfig StageConfig { get; }

    DropWaveConfig DropWaveConfig { get; }

    CameraWavesConfig CameraWavesConfig { get; }

    BoundariesWavesConfig BoundariesWavesConfig { get; }

    AnnouncementWavesConfig AnnouncementWavesConfig { get; }

    RespawnConfig RespawnConfig { get; }

    CreepsOverallConfig CreepsOverallConfig { get; }

    SummonConfig SummonConfig { get; }

    SpawnZonesOptions ProvideSpawnZoneOptions(string id);

    /// <summary>By chance where no table knows the id.</summary>
    SpawnDistributionOptions ProvideDistributionOptions(string id);
}

/// <summary>A section that the file leaves out is an empty table.</summary>
public sealed class StageCompoundConfig : CompoundConfig, IStageCompoundConfig
{
    public StageConfig StageConfig { get; set; } = new();

    public DropWaveConfig DropWaveConfig { get; set; } = new();

    public CameraWavesConfig CameraWavesConfig { get; set; } = new();

    public BoundariesWavesConfig BoundariesWavesConfig { get; set; } = new();

    public AnnouncementWavesConfig AnnouncementWavesConfig { get; set; } = new();

    public RespawnConfig RespawnConfig { get; set; } = new();

    public CircularZonesConfig CircularZonesConfig { get; set; } = new();

    public PointZonesConfig PointZonesConfig { get; set; } = new();

    public RectangularZonesConfig RectangularZonesConfig { get; set; } = new();

    public FixedDistributionConfig FixedDistributionConfig { get; set; } = new();

    public WeightDistributionConfig WeightDistributionConfig { get; set; } = new();

    public CreepsOverallConfig CreepsOverallConfig { get; set; } = new();

    public SummonConfig SummonConfig { get; set; } = new();

    public SpawnZonesOptions ProvideSpawnZoneOptions(string id) =>
        FindZones(id) ?? throw new ArgumentException("Can't provide spawn zone for id " + id);

    public SpawnDistributionOptions ProvideDistributionOptions(string id) =>
        FixedDistributionConfig.Find(id) ?? WeightDistributionConfig.Find(id) ?? new SpawnDistributionOptions();

    internal SpawnZonesOptions? FindZones(string id) =>
        CircularZonesConfig.Find(id) ?? PointZonesConfig.Find(id) ?? RectangularZonesConfig.Find(id);
}

public static class StageMultiConfigExtensions
{
    /// <summary>What the name of a level has before that of its tables.</summary>
    public const string LevelPrefix = "episode.";

    /// <summary>What tables and sounds are named after: "workshop" for the level "episode.workshop".</summary>
    public static string ToTableName(this string levelId) => levelId.Replace(LevelPrefix, "", StringComparison.Ordinal);

    /// <param name="variant">Empty for the episode as it mostly is.</param>
    public static IStageCompoundConfig? GetByIdAndVariant(this IMultiConfig<IStageCompoundConfig> configs, string levelId, string? variant) =>
        configs.GetById(levelId.ToTableName() + (string.IsNullOrEmpty(variant) ? "" : "_" + variant));
}
