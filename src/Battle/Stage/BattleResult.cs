namespace Brightloom.Vantra.Battle.Stage;

/// <summary>How a run ended.</summary>
/// <param name="SecondsLast">How long the hero held out before a defeat; 0 after a victory.</param>
/// <param name="SkillsLearned">All that the hero has learned in it.</param>
public sealed record BattleResult(bool IsVictory, int SecondsLast, int EnemiesKilled, int BossesKilled, IReadOnlyList<SkillType> SkillsLearned)
{
    public static BattleResult Victory(int enemiesKilled, int bossesKilled, IReadOnlyList<SkillType> skillsLearned) =>
        new(true, 0, enemiesKilled, bossesKilled, skillsLearned);

    public static BattleResult Defeat(int secondsLast, int enemiesKilled, int bossesKilled, IReadOnlyList<SkillType> skillsLearned) =>
        new(false, secondsLast, enemiesKilled, bossesKilled, skillsLearned);
}

/// <summary>What a run is measured against.</summary>
public interface IBestStageTimeProvider
{
    /// <summary>How long the player has survived in the last opened episode.</summary>
    TimeSpan CurrentStageBestTime { get; }

    /// <summary>The run is in the last opened episode.</summary>
    bool CurrentLevelIsLast { get; }
}
