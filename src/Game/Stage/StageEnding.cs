using Brightloom.Vantra.Battle.Rules.Bosses;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Rewards.Model;

namespace Brightloom.Vantra.Stage;

/// <summary>
/// What becomes of a run that is over: the player keeps what it has brought, then sees how it ended. Whatever fails on the
/// way, they get on.
/// </summary>
internal sealed class StageEnding
{
    private readonly BattleEndProcessorRegistry processors;
    private readonly IGameStageDirector director;
    private readonly IReadOnlyList<IStageEndPreProcessor> before;
    private readonly IReadOnlyList<IStageEndPostProcessor> after;
    private int bossesKilled;

    public StageEnding(
        BattleEndProcessorRegistry processors,
        IGameStageDirector director,
        IBossFightEventEmitter bossFights,
        IReadOnlyList<IStageEndPreProcessor> before,
        IReadOnlyList<IStageEndPostProcessor> after)
    {
        this.processors = processors;
        this.director = director;
        this.before = before;
        this.after = after;
        bossFights.OnFightEnded += () => bossesKilled++;
    }

    /// <summary>From now on nothing of it can be lost, even if the game ends.</summary>
    public void Settle(StageEndReason reason) => Safely.Run(
        () =>
        {
            if (reason == StageEndReason.Leave)
            {
                processors.Current.TakeBack();
            }
            else
            {
                processors.Current.Settle(Sum(reason));
            }
        },
        "Settling the run");

    /// <summary>The hero goes on.</summary>
    public void TakeBack() => Settle(StageEndReason.Leave);

    /// <summary>Over when the player wants to go on.</summary>
    public async Task Show(StageEndReason reason)
    {
        await before.Tell(listener => listener.OnStageEnd(reason));
        if (reason != StageEndReason.Leave)
        {
            await new[] { processors.Current }.Tell(processor => processor.Show(Sum(reason)));
        }

        await after.Tell(listener => listener.OnStageExited(reason));
    }

    private BattleEndArgs Sum(StageEndReason reason) => new(reason == StageEndReason.Win, (int)director.Time, bossesKilled);
}

/// <summary>Shows how a run of the story ended. Where nobody comes back to the lobby, it earns nothing.</summary>
internal class DefaultBattleEndProcessor(IWindowBuilder windows, KilledEnemies killed) : IBattleEndProcessor
{
    public Priority Priority => Priority.Lowest;

    protected virtual IReadOnlyList<Reward> Rewards => [];

    public bool CanProcess(StageData stage) => true;

    public virtual void Settle(BattleEndArgs end)
    {
    }

    public virtual void TakeBack()
    {
    }

    public Task Show(BattleEndArgs end) => end.IsVictory
        ? windows.Open(new VictoryWindow.Options(Rewards, killed.Amount)).WaitForClosed()
        : windows.Open(new DefeatWindow.Options(Rewards, end.SecondsPast, killed.Amount)).WaitForClosed();
}

/// <summary>Lets a run of the story count, and pay.</summary>
internal sealed class RewardingBattleEndProcessor(
    IWindowBuilder windows,
    KilledEnemies killed,
    PlayerSkills skills,
    IStageRewardsProvider provider,
    ILastBattleResultsTracker results) : DefaultBattleEndProcessor(windows, killed)
{
    private readonly KilledEnemies killed = killed;
    private IReadOnlyList<Reward> rewards = [];

    protected override IReadOnlyList<Reward> Rewards => rewards;

    public override void Settle(BattleEndArgs end)
    {
        rewards = provider.GetRewardsInEpisode(!end.IsVictory);
        SkillType[] learned = [.. skills.Owned.Select(skill => skill.Type)];
        results.Track(
            end.IsVictory
                ? BattleResult.Victory(killed.Amount, end.BossesKilled, learned)
                : BattleResult.Defeat(end.SecondsPast, killed.Amount, end.BossesKilled, learned),
            rewards);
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
