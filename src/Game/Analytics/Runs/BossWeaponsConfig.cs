using Keystave.Configuration;

namespace Brightloom.Vantra.Analytics.Runs;

/// <summary>Knows the weapons of each boss, so that reports can tell which of them hurt.</summary>
[Config("episodes_end_boss", typeof(BossWeaponsConfig))]
public interface IBossWeaponsConfig
{
    IReadOnlyList<string> Weapons(string levelname, string bossName);
}

public sealed class BossWeaponsConfig : CsvConfigFile<BossWeaponsConfig.Record>, IBossWeaponsConfig
{
    private readonly Dictionary<(string Level, string Boss), List<string>> weapons = [];

    public IReadOnlyList<string> Weapons(string levelname, string bossName)
    {
        if (weapons.TryGetValue((levelname, bossName), out List<string>? own))
        {
            return own;
        }

        Log.Error($"bosses weapons should be added to episode_end_boss config: {bossName} of {levelname}");
        return [];
    }

    protected override void ProcessInternal(Record record)
    {
        if (!weapons.TryAdd((record.Level, record.BossName), record.Weapon))
        {
            weapons[(record.Level, record.BossName)].AddRange(record.Weapon);
        }
    }

    /// <summary>Some weapons of a boss in one episode, as damage names them.</summary>
    public sealed class Record : ICsvRecord
    {
        public string Level { get; set; } = "";

        public string BossName { get; set; } = "";

        public List<string> Weapon { get; set; } = [];
    }
}
