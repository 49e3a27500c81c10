namespace Brightloom.Vantra.Battle.Stage;

/// <summary>How a run ended.</summary>
/// <param name="SecondsLast">How long the hero held out before a defeat; 0 after a victory.</param>
public sealed record BattleResult(bool IsVictory, float SecondsLast, int EnemiesKilled, int BossesKilled, int SkillsLearned)
{
    public static BattleResult Victory(int enemiesKilled, int bossesKilled, int skillsLearned) =>
        new(true, 0, enemiesKilled, bossesKilled, skillsLearned);

    public static BattleResult Defeat(float secondsLast, int enemiesKilled, int bossesKilled, int skillsLearned) =>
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
