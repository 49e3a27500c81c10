using Brightloom.Vantra.Battle.Rules.Bosses;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Statistics;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Rewards.Model;

namespace Brightloom.Vantra.Stage;

/// <summary>
/// What becomes of a run that is over: the player keeps what it has brought, then sees how it ended. Whatever fails on the
/// way, they get on.
/// </summary>
internal sealed class StageEnding(
    BattleEndProcessorRegistry processors,
    IGameStageDirector director,
    KilledEnemies killed,
    ILastBattleResultsTracker results,
    IReadOnlyList<IStageEndPreProcessor> before,
    IReadOnlyList<IStageEndPostProcessor> after) : IBossDeathListener
{
    private int bossesKilled;
    private BattleEndArgs? end;

    public bool IsWon => end is { IsVictory: true };

    public void BossKilled() => bossesKilled++;

    /// <summary>This is how it ended, and from now on nothing of it can be lost, even if the game is closed.</summary>
    public void Settle(bool isVictory)
    {
        end = new BattleEndArgs(isVictory, (int)director.Time, killed.Amount, bossesKilled);
        Safely.Run(() => processors.Current.Settle(end.Value), "Settling the run");
    }

    /// <summary>What still flew when the hero fell has hit others since, and the counter on the screen knows of it.</summary>
    public void Recount()
    {
        end = end!.Value with { EnemiesKilled = killed.Amount };
        results.Recount(killed.Amount);
    }

    /// <summary>The hero goes on, or the player has given up.</summary>
    public void TakeBack()
    {
        end = null;
        Safely.Run(processors.Current.TakeBack, "Taking the end of the run back");
    }

    /// <summary>Over when the player wants to go on.</summary>
    public async Task Show(StageEndReason reason)
    {
        await before.Tell(listener => listener.OnStageEnd(reason));
        if (end is { } settled)
        {
            await new[] { processors.Current }.Tell(processor => processor.Show(settled));
        }

        await after.Tell(listener => listener.OnStageExited(reason));
    }
}

/// <summary>Shows how a run of the story ended. Where nobody comes back to the lobby, it earns nothing.</summary>
internal class DefaultBattleEndProcessor(
    IWindowBuilder windows, IBestStageTimeProvider best, IGameStageDirector director) : IBattleEndProcessor
{
    public Priority Priority => Priority.Lowest;

    protected virtual IReadOnlyList<Reward> Rewards => [];

    private int Record => (int)(best.CurrentLevelIsLast ? best.CurrentStageBestTime.TotalSeconds : director.Duration);

    public bool CanProcess(StageData stage) => true;

    public virtual void Settle(BattleEndArgs end)
    {
    }

    public virtual void TakeBack()
    {
    }

    public Task Show(BattleEndArgs end) => end.IsVictory
        ? windows.Open(new VictoryWindow.Options(Rewards, end.EnemiesKilled)).WaitForClosed()
        : windows.Open(new DefeatWindow.Options(Rewards, end.SecondsPast, Record, end.EnemiesKilled)).WaitForClosed();
}

/// <summary>Lets a run of the story count, and pay.</summary>
internal sealed class RewardingBattleEndProcessor(
    IWindowBuilder windows,
    IBestStageTimeProvider best,
    IGameStageDirector director,
    StageSkillLevelsTimeline skills,
    IStageRewardsProvider provider,
    ILastBattleResultsTracker results) : DefaultBattleEndProcessor(windows, best, director)
{
    private IReadOnlyList<Reward> rewards = [];

    protected override IReadOnlyList<Reward> Rewards => rewards;

    public override void Settle(BattleEndArgs end)
    {
        rewards = provider.GetRewardsInEpisode(!end.IsVictory);
        results.Track(end.ToResult([.. skills.GetAllActivatedSkills(float.MaxValue)]), rewards);
    }

    public override void TakeBack() => results.Reset();
}

/// <summary>Tells several services of a moment of the run, one after the other.</summary>
internal static class Listeners
{
    /// <summary>One that fails is logged and keeps nobody else from hearing it, nor the run from going on.</summary>
    public static async Task Tell<T>(this IEnumerable<T> listeners, Func<T, Task> tell)
        where T : notnull
    {
        foreach (T listener in listeners)
        {
            try
            {
                await tell(listener);
            }
            catch (Exception exception) when (exception is not OperationCanceledException)
            {
                Log.Exception(exception, $"{listener.GetType().Name} in the stage");
            }
        }
    }
}
