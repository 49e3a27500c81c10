using Keystave.Modules;

namespace Brightloom.Vantra.Battle.Stage;

/// <summary>What a run has come to that was won or lost.</summary>
/// <param name="SecondsPast">On the timeline.</param>
public readonly record struct BattleEndArgs(bool IsVictory, int SecondsPast, int EnemiesKilled, int BossesKilled)
{
    public BattleResult ToResult(IReadOnlyList<SkillType> skillsLearned) => IsVictory
        ? BattleResult.Victory(EnemiesKilled, BossesKilled, skillsLearned)
        : BattleResult.Defeat(SecondsPast, EnemiesKilled, BossesKilled, skillsLearned);
}

/// <summary>Every service bound to this settles and shows the ends of runs; the one of the highest priority that can does it alone.</summary>
public interface IBattleEndProcessor
{
    Priority Priority { get; }

    bool CanProcess(StageData stage);

    /// <summary>
    /// Saves all that the run has brought before anything is shown. Called anew when it comes to another end: a hero may fall
    /// and win with his last blow.
    /// </summary>
    void Settle(BattleEndArgs end);

    /// <summary>The run isn't over after all, or the player gives it up: it brings nothing.</summary>
    void TakeBack();

    /// <summary>Lets the player see how it ended; over when they want to go on.</summary>
    Task Show(BattleEndArgs end);
}

/// <summary>Knows who settles the end of this run.</summary>
public sealed class BattleEndProcessorRegistry(IReadOnlyList<IBattleEndProcessor> processors, IStageSelector stages)
{
    public IBattleEndProcessor Current => processors
        .OrderByDescending(processor => processor.Priority)
        .First(processor => processor.CanProcess(stages.Stage!));
}
