using Brightloom.Framework.Analytics;

namespace Brightloom.Vantra.Meta.Experience;

/// <summary>Knows the player's level, by which features unlock.</summary>
public interface IPlayerLevelProvider
{
    /// <summary>From 1 on.</summary>
    int Level { get; }

    bool IsMaxLevel { get; }
}

/// <summary>Collects what the player learns between battles. Grant it as an <see cref="ExperienceReward"/>.</summary>
public interface IPlayerExperience
{
    /// <summary>Collected inside the current level.</summary>
    int CurrentExperience { get; }

    /// <summary>It counts at once. The task is over when the player has seen the bar move and every new level celebrated.</summary>
    Task Add(int amount);

    /// <summary>Over when the player has seen all that was added so far.</summary>
    Task WhenSeen();
}

public interface IPlayerLevelEventsEmitter
{
    /// <summary>The player reached this level; they may not have seen it yet.</summary>
    event Action<int>? LevelUp;

    /// <summary>The player has seen all that one addition of experience brought, also if it was no new level.</summary>
    event Action? LevelAnimationEnded;
}

/// <summary>
/// Keeps the player's level. Experience counts at once, with all the levels it brings; where their level can be seen, the
/// player is shown them one after the other.
/// </summary>
[Saveable(typeof(IPlayerLevelViewRegistry), typeof(IPlayerLevelProvider), typeof(IPlayerExperience), typeof(IPlayerLevelEventsEmitter))]
public sealed class PlayerLevelHandler(IPlayerLevelsConfig config, IPlayerLevelUpRewarder levelUpRewarder)
    : Saveable<PlayerLevelSaveData>, IPlayerLevelViewRegistry, IPlayerLevelProvider, IPlayerExperience, IPlayerLevelEventsEmitter
{
    private IPlayerLevelView view = new NullPlayerLevelView();
    private Task showing = Task.CompletedTask;
    private int shownLevel;

    public event Action<int>? LevelUp;

    public event Action? LevelAnimationEnded;

    public int Level { get; private set; }

    public int CurrentExperience { get; private set; }

    public bool IsMaxLevel => Level == config.MaxLevel;

    private float Progress => IsMaxLevel ? 0 : CurrentExperience / (float)config.GetExpForLevel(Level + 1);

    public void RegisterView(IPlayerLevelView newView)
    {
        view = newView;
        view.Init(Level, Progress);
    }

    public void UnregisterView(IPlayerLevelView oldView)
    {
        if (view == oldView)
        {
            view = new NullPlayerLevelView();
        }
    }

    public Task Add(int amount)
    {
        Count(amount);
        ScheduleSave();
        return showing = Show(after: showing);
    }

    public Task WhenSeen() => showing;

    protected override PlayerLevelSaveData Serialize() => new() { Level = Level, Exp = CurrentExperience };

    protected override void Deserialize(PlayerLevelSaveData save, DateTime lastSaveTime)
    {
        Level = shownLevel = save.Level;
        CurrentExperience = save.Exp;
    }

    private void Count(int amount)
    {
        long total = (long)CurrentExperience + amount;
        while (!IsMaxLevel && total >= config.GetExpForLevel(Level + 1))
        {
            total -= config.GetExpForLevel(Level + 1);
            Level++;
            levelUpRewarder.RegisterRewardsFor(Level);
            LevelUp.Raise(Level);
        }

        // There is nothing more to learn at the top.
        CurrentExperience = IsMaxLevel ? 0 : (int)total;
    }

    private async Task Show(Task after)
    {
        await after;
        try
        {
            while (shownLevel < Level)
            {
                await view.UpdateProgress(1);
                shownLevel++;

                // A battle isn't interrupted: what the level gives waits for the player in the lobby.
                if (view is not NullPlayerLevelView)
                {
                    await levelUpRewarder.GiveRewardsFor(shownLevel);
                    view.UpdateLevel(shownLevel);
                }
            }

            await view.UpdateProgress(Progress);
        }
        catch (Exception exception)
        {
            // Whoever waits for the end of it goes on all the same, and what the other levels give waits in the lobby, too.
            Log.Exception(exception, $"Showing level {shownLevel}");
            shownLevel = Level;
        }

        LevelAnimationEnded.Raise();
    }
}

public sealed class PlayerLevelSaveData : SaveComponent
{
    public override string Name => "Experience";

    public int Level { get; set => field = Math.Max(1, value); } = 1;

    public int Exp { get; set => field = Math.Max(0, value); }
}

[AnalyticsEventRouter]
public sealed class PlayerExperienceAnalyticsRouter : BaseAnalyticsEventRouter
{
    public PlayerExperienceAnalyticsRouter(IPlayerLevelEventsEmitter player) =>
        player.LevelUp += level => Report(() => Analytics.SetUserProperty("lvl_main", level));
}
