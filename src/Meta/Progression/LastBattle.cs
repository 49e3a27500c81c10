using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Rewards.Pending;
using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Is told by the stage how a run ended.</summary>
public interface ILastBattleResultsTracker
{
    /// <param name="rewards">What the run has earned. From now on the player is owed it.</param>
    void Track(BattleResult result, IReadOnlyList<Reward> rewards);

    /// <summary>What still flew when the hero fell has beaten more since. All else stays as it was.</summary>
    void Recount(int enemiesKilled);

    /// <summary>The run goes on, or came to nothing.</summary>
    void Reset();
}

/// <summary>Hands over the result of the last run, once.</summary>
public interface ILastBattleResultsGetter
{
    /// <summary>Null if the player didn't come from a run, or gave it up.</summary>
    LastBattle? Take();
}

/// <summary>A run that has ended and hasn't changed anything yet.</summary>
/// <param name="Earned">Null if the game was closed since: then it is paid out with all else that the player is owed.</param>
public sealed record LastBattle(int Episode, BattleResult Result, PendingRewardsPack? Earned)
{
    public IRewardsMetadata Metadata => MetadataOf(Episode);

    public static RewardsMetadata MetadataOf(int episode) => new() { Source = "episode", SubSource = $"{episode}" };
}

/// <summary>Keeps the result of a run until the lobby has made something of it, whatever happens to the game on the way there.</summary>
[Saveable(typeof(ILastBattleResultsTracker), typeof(ILastBattleResultsGetter))]
internal sealed class LastBattleResultsHandler(
    IStageSelector stages, IPendingRewardsKeeper owed, ICurrentEpisodeProvider episodes, ITemporaryEpisodeSelector temporaryEpisode)
    : Saveable<LastBattleSaveData>, ILastBattleResultsTracker, ILastBattleResultsGetter
{
    private LastBattle? last;

    public void Track(BattleResult result, IReadOnlyList<Reward> rewards)
    {
        Reset();
        int episode = stages.Stage!.Number;
        last = new LastBattle(episode, result, owed.Register(rewards, LastBattle.MetadataOf(episode)));
        ScheduleSave();
    }

    public void Recount(int enemiesKilled)
    {
        if (last is not null)
        {
            last = last with { Result = last.Result with { EnemiesKilled = enemiesKilled } };
            ScheduleSave();
        }
    }

    public void Reset()
    {
        if (Take()?.Earned is { } undone)
        {
            owed.Withdraw(undone);
        }
    }

    public LastBattle? Take()
    {
        LastBattle? taken = last;
        last = null;
        ScheduleSave();
        return taken;
    }

    public override Task Start()
    {
        // The run may have been in an episode that was chosen only for it, and must not count for another one.
        if (last is not null && last.Episode != episodes.CurrentSelectedEpisode.Number)
        {
            temporaryEpisode.SelectTemporarily(last.Episode);
        }

        return Task.CompletedTask;
    }

    protected override LastBattleSaveData Serialize() => last is not { Result: { } result }
        ? new()
        : new()
        {
            Episode = last.Episode,
            IsVictory = result.IsVictory,
            SecondsLast = result.SecondsLast,
            EnemiesKilled = result.EnemiesKilled,
            BossesKilled = result.BossesKilled,
            SkillsLearned = [.. result.SkillsLearned.Select(skill => skill.Id)],
        };

    protected override void Deserialize(LastBattleSaveData save, DateTime lastSaveTime)
    {
        if (save.Episode > 0)
        {
            SkillType[] skills = [.. SkillTypes.All.Where(skill => save.SkillsLearned.Contains(skill.Id))];
            last = new LastBattle(
                save.Episode, new BattleResult(save.IsVictory, save.SecondsLast, save.EnemiesKilled, save.BossesKilled, skills), Earned: null);
        }
    }
}

public sealed class LastBattleSaveData : SaveComponent
{
    public override string Name => "LastBattle";

    /// <summary>The number of the episode; 0 if nothing is left to be done.</summary>
    public int Episode { get; set; }

    public bool IsVictory { get; set; }

    public int SecondsLast { get; set; }

    public int EnemiesKilled { get; set; }

    public int BossesKilled { get; set; }

    public List<string> SkillsLearned { get; set => field = value ?? []; } = [];
}

/// <summary>
/// Lets the last run count: the story goes on, the player sees what has opened, and gets what the run has earned. Whatever
/// else waits in the lobby comes after it.
/// </summary>
public sealed class ProcessLastBattleCommand(
    ILastBattleResultsGetter lastBattle,
    IStagesProgressionTracker progress,
    ICurrentEpisodeProvider episodes,
    IWindowBuilder windows,
    IRewarder rewarder,
    IPlayerExperience experience) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        if (lastBattle.Take() is { } battle)
        {
            CompleteAfter(Process(battle), isOptional: true);
        }
        else
        {
            progress.OnLeave();
        }
    }

    private async Task Process(LastBattle battle)
    {
        bool opensNext = battle.Result.IsVictory && episodes.IsCurrentLast;
        progress.Track(battle.Result);
        if (opensNext)
        {
            await windows.Open<UnlockNewEpisodeWindow>().WaitForClosed();
        }

        if (battle.Earned is { Rewards.Count: > 0 } earned)
        {
            BlockInteractionWindow block = windows.Open<BlockInteractionWindow>();
            try
            {
                // What flies to its place is worth seeing, and something may still lie above the town.
                await block.WaitForOpened();
                await rewarder.GivePendingRewards(earned, RewardGivingOptions.Animated, battle.Metadata).WhenRewardsGiven();
                await experience.WhenSeen();
            }
            finally
            {
                block.Close();
            }
        }
    }
}
