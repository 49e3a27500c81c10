namespace Brightloom.Vantra.Battle.Rules.Statistics;

/// <summary>
/// A run as it stands at one moment, for reports. Times are seconds of the timeline, which stands still while a boss lives.
/// Series and maps may go on growing with the run.
/// </summary>
public sealed record EpisodeStatistics
{
    /// <summary>The length of the whole timeline before its start and after its end.</summary>
    public required float GameDuration { get; init; }

    /// <summary>In seconds, pauses included; the last fight may still go on.</summary>
    public required IReadOnlyList<float> BossPhaseDurations { get; init; }

    /// <summary>From 0 to 1; 0 also while there is no boss.</summary>
    public required float BossHpPercent { get; init; }

    /// <summary>-1 while there is no boss.</summary>
    public required float BossHp { get; init; }

    /// <summary>As it was when the hero last learned something.</summary>
    public required int PlayerLevel { get; init; }

    /// <summary>What the hero's hits were worth, before any defence and however little health was left.</summary>
    public required float FullDamage { get; init; }

    /// <summary>The health that enemies have really lost.</summary>
    public required float ActualDamage { get; init; }

    public required float DamageReceived { get; init; }

    /// <summary>Per cent of the hero's full health.</summary>
    public required float PlayerHp { get; init; }

    public required int KilledCreeps { get; init; }

    public required int MagnetsAmount { get; init; }

    /// <summary>Cups of tea.</summary>
    public required int MeatAmount { get; init; }

    public required int BombAmount { get; init; }

    public required IReadOnlyList<float> ReviveTimestamps { get; init; }

    /// <summary>Whether the player could have the hero brought back if he fell now.</summary>
    public required bool IsReviveAvailable { get; init; }

    /// <summary>In the order of time.</summary>
    public required IReadOnlyList<SkillLevelUpWithDamage> SkillLevelUpsWithDamage { get; init; }

    /// <summary>Those of them that came from a wheel of fortune.</summary>
    public required IReadOnlyList<SkillLevelUpWithDamage> WheelOfFortuneSkillLevelUps { get; init; }

    public required IReadOnlyList<float> DamagePerEvery30Sec { get; init; }

    public required IReadOnlyList<float> FullDamagePerEvery30Sec { get; init; }

    public required IReadOnlyList<int> KilledCreepsPerEvery30Sec { get; init; }

    /// <summary>Boss fights so far, the present one included.</summary>
    public required int BossIndex { get; init; }

    /// <summary>The last boss who came; empty before the first.</summary>
    public required string BossName { get; init; }

    /// <summary>What the weapons of the last boss have done to the hero.</summary>
    public required IReadOnlyDictionary<string, float> BossesDamage { get; init; }

    /// <summary>By the number of the wave, like all that follow; those whom its enemies have called have maps of their own.</summary>
    public required IReadOnlyDictionary<int, float> WaveDamageToPlayer { get; init; }

    public required IReadOnlyDictionary<int, float> WaveDamageToPlayerBySummons { get; init; }

    public required IReadOnlyDictionary<int, float> WavePlayerDamage { get; init; }

    public required IReadOnlyDictionary<int, float> WavePlayerDamageBySummons { get; init; }

    /// <summary>When the last of them was gone; -1 while there are some.</summary>
    public required IReadOnlyDictionary<int, float> WaveDestroyTime { get; init; }

    public required IReadOnlyDictionary<int, float> SummonWaveDestroyTime { get; init; }

    /// <summary>How many have come.</summary>
    public required IReadOnlyDictionary<int, int> WaveCount { get; init; }

    public required IReadOnlyDictionary<int, int> WaveSummonCount { get; init; }

    public required IReadOnlyList<float> BombPickupTimes { get; init; }

    public required int TotalBoxesSpawned { get; init; }

    /// <summary>All that came out of boxes and was picked up.</summary>
    public required int TotalDropPicked { get; init; }

    /// <summary>How long the hero was on his feet.</summary>
    public required float MoveInSec { get; init; }

    public float FullDps => PerSecond(FullDamage);

    public float ActualDps => PerSecond(ActualDamage);

    /// <summary>With the boss fights.</summary>
    public float FullDuration => GameDuration + BossPhaseDurations.Sum();

    public int ReviveAmount => ReviveTimestamps.Count;

    public int SkillLevelUpsAmount => SkillLevelUpsWithDamage.Count;

    public int WheelOfFortuneSkillsAmount => WheelOfFortuneSkillLevelUps.Count;

    /// <summary>0 before the first.</summary>
    public int LastSpawnedWave => WaveCount.Keys.DefaultIfEmpty().Max();

    private float PerSecond(float damage) => GameDuration > 0 ? damage / GameDuration : 0;
}

/// <summary>A level that a skill has reached.</summary>
/// <param name="DamageToNext">What the hero has dealt from then on until any skill rose again.</param>
public readonly record struct SkillLevelUpWithDamage(string SkillId, int Level, float LevelUpTime, float DamageToNext);
