using System.Globalization;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Statistics;
using Brightloom.Vantra.Battle.Show.Cards;

namespace Brightloom.Vantra.Analytics.Runs;

/// <summary>
/// Writes the long stories of a run as short texts, their entries parted by ";". Damage has four digits and a power of ten:
/// "5679E1" is 56790.
/// </summary>
internal static class RunTexts
{
    private const int PartLength = 100;

    /// <summary>What the hero learned: skill and level, when, and what he dealt until he learned more.</summary>
    public static string SkillBuild(EpisodeStatistics run) => Join(run.SkillLevelUpsWithDamage, skill =>
        $"{SkillCodes.Of(skill.SkillId, skill.Level)}{(int)skill.LevelUpTime}_{Short(skill.DamageToNext)}");

    /// <summary>The same for what came from a wheel, without the damage.</summary>
    public static string WheelBuild(EpisodeStatistics run) => Join(run.WheelOfFortuneSkillLevelUps, skill =>
        $"{SkillCodes.Of(skill.SkillId, skill.Level)}{(int)skill.LevelUpTime}");

    /// <summary>Which waves hurt the hero, and how much.</summary>
    public static string WaveDamage(IEnumerable<WaveRecord> waves, IReadOnlyDictionary<int, float> damage)
    {
        HashSet<int> tracked = [.. waves.Select(wave => wave.Number)];
        return Join(damage.Where(wave => tracked.Contains(wave.Key)), wave => $"{wave.Key}_{Short(wave.Value)}");
    }

    /// <summary>What became of each wave that has come: how many they were, what the hero dealt to them, and when they were gone.</summary>
    public static string WaveStatus(IEnumerable<WaveRecord> waves, EpisodeStatistics run) =>
        WaveStatus(waves, run.GameDuration, run.WaveCount, run.WavePlayerDamage, run.WaveDestroyTime);

    /// <summary>The same for those whom the waves have called.</summary>
    public static string SummonStatus(IEnumerable<WaveRecord> waves, EpisodeStatistics run) =>
        WaveStatus(waves, run.GameDuration, run.WaveSummonCount, run.WavePlayerDamageBySummons, run.SummonWaveDestroyTime);

    public static string Damage(IEnumerable<float> values) => Join(values, Short);

    /// <summary>Whole numbers.</summary>
    public static string Joined(IEnumerable<float> values) => Join(values, value => $"{(int)value}");

    /// <summary>
    /// Adds a text as "key_p1", "key_p2" and so on, since those who take reports cut long values. The last part says how much
    /// didn't fit.
    /// </summary>
    public static void SplitAndAddTo(this string text, Dictionary<string, object?> parameters, string key, int maxParts)
    {
        int lost = text.Length - (maxParts * PartLength);
        if (lost > 0)
        {
            string marker = $"###{lost}###";
            text = text[..((maxParts * PartLength) - marker.Length)] + marker;
        }

        int part = 0;
        foreach (char[] letters in text.Chunk(PartLength))
        {
            parameters[$"{key}_p{++part}"] = new string(letters);
        }
    }

    private static string WaveStatus(
        IEnumerable<WaveRecord> waves,
        float duration,
        IReadOnlyDictionary<int, int> counts,
        IReadOnlyDictionary<int, float> damage,
        IReadOnlyDictionary<int, float> destroyTimes) => Join(waves.Where(wave => wave.Start < duration), wave =>
            $"{wave.Number}_{counts.GetValueOrDefault(wave.Number)}_{Short(damage.GetValueOrDefault(wave.Number))}_{(int)destroyTimes.GetValueOrDefault(wave.Number)}");

    private static string Short(float damage) => damage.ToString("0000E0", CultureInfo.InvariantCulture);

    private static string Join<T>(IEnumerable<T> entries, Func<T, string> write) => string.Join(';', entries.Select(write));
}
