namespace Brightloom.Vantra.Meta.Experience;

/// <summary>What each level of the player takes.</summary>
[Config("exp_levels", typeof(PlayerLevelsConfig))]
public interface IPlayerLevelsConfig
{
    int MaxLevel { get; }

    /// <summary>Experience to collect in the level below to reach this one.</summary>
    int GetExpForLevel(int level);
}

/// <inheritdoc cref="IPlayerLevelsConfig"/>
public sealed class PlayerLevelsConfig : CsvConfigFile<PlayerLevelsConfig.Record>, IPlayerLevelsConfig
{
    private readonly Dictionary<int, int> experience = [];

    public int MaxLevel { get; private set; }

    /// <summary>A level that the table leaves out can't be reached.</summary>
    public int GetExpForLevel(int level) => experience.GetValueOrDefault(level, int.MaxValue);

    protected override void ProcessInternal(Record record)
    {
        experience[record.Level] = record.Exp;
        MaxLevel = Math.Max(MaxLevel, record.Level);
    }

    public sealed class Record : ICsvRecord
    {
        public int Level { get; set; }

        public int Exp { get; set; }
    }
}
