/*
 * Gathers the figures of the current run from the trackers and providers that keep them, and puts
 * them into one EpisodeStatistics on demand. OnStageStarting must come first: it begins to note
 * revivals and registers the collector, after which others can reach Collect through the registry.
 * The collector itself stores just the revival times; the rest is read afresh at each call, so two
 * calls during a run can differ.
 */
using Brightloom.Engine.Entities;
using Brightloom.Vantra.Battle.Rules.Bosses;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Player;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Statistics;
using Brightloom.Vantra.Battle.Rules.Waves;
using Brightloom.Vantra.Meta.Progression;

namespace Brightloom.Vantra.Stage;

/// <summary>Sums this run up for those outside of it. They can ask from its first moment on, and until the next run begins.</summary>
internal sealed class EpisodeStatisticsCollector(
    IEpisodeStatisticsRegistry registry,
    World world,
    IGameStageDirector director,
    StageSkillLevelsTimeline skills,
    PlayerDamageProvider dealt,
    DamageToPlayerProvider taken,
    KilledEnemies killed,
    KilledEnemiesProvider kills,
    WavesTracker waves,
    BossInfoProvider boss,
    BossHpProvider bossHealth,
    StageBossFightTimeline bossFights,
    DropStageStatistics drops,
    PlayerMovementInfo movement,
    IRevival revival,
    RevivalOffer revivalOffer) : IEpisodeStatisticsCollector, IStageStartingListener
{
    /// <summary>
    /// Times of the director at which the hero got up. Collect copies the list, so statistics
    /// handed out earlier don't grow with a later revival.
    /// </summary>
    private readonly List<float> revivals = [];

    public Task OnStageStarting()
    {
        // Subscribes before registering, so that nobody finds the collector in the registry while
        // it still misses revivals. The system must already be in the world.
        world.Systems.Get<RevivePlayerSystem>().Revived += _ => revivals.Add(director.Time);
        registry.Register(this);
        return Task.CompletedTask;
    }

    public EpisodeStatistics Collect()
    {
        // A clock at exactly 0 is replaced by the full duration: with a duration of 600, time 0
        // gives 600 and time 42.5 stays 42.5. The player's level is looked up at the same moment.
        float time = director.Time == 0 ? director.Duration : director.Time;
        return new EpisodeStatistics
        {
            GameDuration = time,
            BossPhaseDurations = [.. bossFights.Durations],
            BossHpPercent = bossHealth.Percent,
            BossHp = bossHealth.Value,
            PlayerLevel = skills.GetOverallExpLevel(time),
            FullDamage = dealt.Full.Total,
            ActualDamage = dealt.Actual.Total,
            DamageReceived = taken.Total,
            PlayerHp = 100 * GetHealth(),
            KilledCreeps = killed.Amount,
            MagnetsAmount = drops.GetAmountOf<MagnetDroppable>(),
            MeatAmount = drops.GetAmountOf<HealDroppable>(),
            BombAmount = drops.GetAmountOf<BombDroppable>(),
            ReviveTimestamps = [.. revivals],
            IsReviveAvailable = revival.IsAvailable(revivalOffer.RevivalTries),
            SkillLevelUpsWithDamage = [.. skills.GetDamageOfLevelUps().Select(Describe)],
            WheelOfFortuneSkillLevelUps = [.. skills.GetDamageOfLevelUps().Where(entry => entry.LevelUp.Point.FromWheelOfFortune).Select(Describe)],
            DamagePerEvery30Sec = dealt.Actual.By30Seconds,
            FullDamagePerEvery30Sec = dealt.Full.By30Seconds,
            KilledCreepsPerEvery30Sec = [.. kills.By30Seconds.Select(count => (int)count)],
            BossIndex = boss.BossIndex,
            BossName = boss.BossName,
            BossesDamage = taken.ByBossWeapon,
            WaveDamageToPlayer = taken.ByWave.Own,
            WaveDamageToPlayerBySummons = taken.ByWave.Summons,
            WavePlayerDamage = dealt.ByWave.Own,
            WavePlayerDamageBySummons = dealt.ByWave.Summons,
            WaveDestroyTime = OfWaves(wave => wave.Own.DestroyTime ?? -1),
            SummonWaveDestroyTime = OfWaves(wave => wave.Summons.DestroyTime ?? -1),
            WaveCount = OfWaves(wave => wave.Own.Spawned),
            WaveSummonCount = OfWaves(wave => wave.Summons.Spawned),
            BombPickupTimes = [.. drops.BombPickupTimes],
            TotalBoxesSpawned = waves.BoxesSpawned,
            TotalDropPicked = drops.TotalDropFromChest,
            MoveInSec = movement.TotalSeconds,
        };
    }

    /// <summary>
    /// Without a player entity, Only() has nothing to find, so full health is assumed: a share of
    /// 1, which Collect turns into 100.
    /// </summary>
    private float GetHealth() => world.Of<PlayerTag>().Count > 0 ? world.Of<HitPoints>()[world.Of<PlayerTag>().Only()].Share : 1;

    private static SkillLevelUpWithDamage Describe((SkillLevelUp LevelUp, float DamageToNext) entry) =>
        new(entry.LevelUp.Skill.Id, entry.LevelUp.Point.Level, entry.LevelUp.Point.Time, entry.DamageToNext);

    /// <summary>
    /// Makes a new dictionary under the tracker's own wave keys. For the destroy times Collect
    /// passes a function that gives -1 where a wave has none.
    /// </summary>
    private Dictionary<int, T> OfWaves<T>(Func<TrackedWave, T> value) => waves.Waves.ToDictionary(wave => wave.Key, wave => value(wave.Value));
}
