using System.Numerics;
using Brightloom.Vantra.Battle.Effects;

namespace Brightloom.Vantra.Meta.Trials;

/// <summary>What is special about each trial.</summary>
[Config("trials", typeof(TrialsConfig))]
public interface ITrialsConfig
{
    /// <param name="stage">The difficulty, from 0.</param>
    /// <returns>Ids of <see cref="IEffectsConfig"/>; none for a trial that the table leaves out.</returns>
    IReadOnlyList<string> EffectIds(string episodeId, int stage);
}

/// <summary>What each trial pays, once.</summary>
[Config("trials_rewards", typeof(TrialRewardsConfig))]
public interface ITrialRewardsConfig
{
    /// <param name="stage">The difficulty, from 0.</param>
    IReadOnlyList<Reward> Rewards(string episodeId, int stage);
}

/// <summary>Who comes along with the bosses of an episode where they come in pairs.</summary>
[Config("trials_bosses", typeof(TrialsBossesConfig))]
public interface ITrialsBossesConfig
{
    /// <summary>In the order in which they come.</summary>
    IReadOnlyList<SecondBossParameters> GetBossParameters(string episodeId);
}

/// <summary>A table with several rows for an episode; their order counts, those of others may stand between them.</summary>
public abstract class EpisodeRowsConfig<TRecord, TValue> : CsvConfigFile<TRecord>
    where TRecord : IEpisodeRow, new()
{
    private readonly Dictionary<string, List<TValue>> rows = [];

    protected IReadOnlyList<TValue> RowsOf(string episodeId) => rows.GetValueOrDefault(episodeId) ?? [];

    protected abstract TValue Read(TRecord record);

    protected sealed override void ProcessInternal(TRecord record)
    {
        rows.TryAdd(record.EpisodeId, []);
        rows[record.EpisodeId].Add(Read(record));
    }
}

public interface IEpisodeRow : ICsvRecord
{
    string EpisodeId { get; }
}

public sealed class TrialsConfig : EpisodeRowsConfig<TrialsConfig.Record, List<string>>, ITrialsConfig
{
    public IReadOnlyList<string> EffectIds(string episodeId, int stage) => RowsOf(episodeId).ElementAtOrDefault(stage) ?? [];

    protected override List<string> Read(Record record) => record.Effects;

    public sealed class Record : IEpisodeRow
    {
        /// <summary>For whoever reads the table.</summary>
        public string Id { get; set; } = "";

        public string EpisodeId { get; set; } = "";

        public List<string> Effects { get; set; } = [];
    }
}

public sealed class TrialRewardsConfig : EpisodeRowsConfig<TrialRewardsConfig.Record, List<Reward>>, ITrialRewardsConfig
{
    public IReadOnlyList<Reward> Rewards(string episodeId, int stage) => RowsOf(episodeId).ElementAtOrDefault(stage) ?? [];

    protected override List<Reward> Read(Record record)
    {
        List<Reward> rewards = [];
        if (record.RewardGems > 0)
        {
            rewards.Add(new CurrencyPackReward(new(CurrencyExt.Of<HardCurrency>(record.RewardGems))));
        }

        if (record.RewardDna > 0)
        {
            rewards.Add(new CurrencyPackReward(new(CurrencyExt.Of<Atom>(record.RewardDna))));
        }

        return rewards;
    }

    public sealed class Record : IEpisodeRow
    {
        public string EpisodeId { get; set; } = "";

        public int RewardGems { get; set; }

        /// <summary>Moon yarn.</summary>
        public int RewardDna { get; set; }
    }
}

public sealed class TrialsBossesConfig : EpisodeRowsConfig<TrialsBossesConfig.Record, SecondBossParameters>, ITrialsBossesConfig
{
    public IReadOnlyList<SecondBossParameters> GetBossParameters(string episodeId) => RowsOf(episodeId);

    protected override SecondBossParameters Read(Record record) => new(
        record.BossId, record.BossHp, record.BossAtk, record.BossSpeed, [.. record.OffsetX.Zip(record.OffsetY, (x, y) => new Vector2(x, y))]);

    /// <summary>One boss more. The factors are against the one he comes with.</summary>
    public sealed class Record : IEpisodeRow
    {
        public string EpisodeId { get; set; } = "";

        /// <summary>For whoever reads the table.</summary>
        public string BossId { get; set; } = "";

        public float BossHp { get; set; }

        public float BossAtk { get; set; }

        public float BossSpeed { get; set; }

        /// <summary>How far from the place of one boss the two appear, first the one who comes anyway.</summary>
        public List<float> OffsetX { get; set; } = [];

        public List<float> OffsetY { get; set; } = [];
    }
}
