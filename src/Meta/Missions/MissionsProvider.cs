using Brightloom.Framework.Analytics;
using Brightloom.Framework.RefreshTime;
using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Missions;

/// <summary>The missions of one kind, such as those of the day, with their points and chests.</summary>
public interface IMissionsProvider : IQuestsProvider
{
    MissionType Type { get; }

    IMissionPointsHolder Points { get; }

    IMissionChestHandler Chests { get; }

    /// <summary>How long these missions still are there.</summary>
    TimeSpan NextRefreshTime { get; }

    /// <summary>How many were completed since these missions are there.</summary>
    int TotalCompletedInPeriod { get; }

    /// <summary>Brings them up to date, at the start of the game and of each of its days.</summary>
    void Refresh();
}

/// <inheritdoc cref="IMissionsProvider"/>
/// <param name="eventId">Where their rewards come from, in reports.</param>
public abstract class MissionsProvider<TSave>(
    MissionType type, string eventId, IMissionsConfig config, IMissionPointsHolder points, IMissionChestHandler chests)
    : QuestsProvider<TSave>, IMissionsProvider
    where TSave : MissionsSaveData, new()
{
    private bool isRestored;

    public MissionType Type => type;

    public IMissionPointsHolder Points => points;

    public IMissionChestHandler Chests => chests;

    public int TotalCompletedInPeriod => Saved.TotalCompletedInPeriod;

    public override bool HasAnyItemsToClaim =>
        base.HasAnyItemsToClaim || chests.Chests.Any(chest => chest.Status == MissionChestStatus.ReadyToClaim);

    public abstract TimeSpan NextRefreshTime { get; }

    protected TSave Saved { get; private set; } = new();

    /// <summary>Whether missions of an earlier day end today.</summary>
    protected virtual bool IsRefreshDay => true;

    [Inject]
    protected IRefreshTime RefreshTime { get; private set; } = null!;

    public virtual void Refresh()
    {
        // Not only on a later day: a clock that was a year ahead must not keep the player waiting for that year.
        bool isOver = IsRefreshDay && Saved.LastTrackedDay != RefreshTime.CurrentDay;
        if (isOver || Saved.Progress.Count == 0)
        {
            Saved.LastTrackedDay = RefreshTime.CurrentDay;
            Saved.TotalCompletedInPeriod = 0;
            isRestored = false;
            Saved.Progress = [];
            points.Reset();
            chests.Reset();
            OnRefreshed();
            Restore();
        }
        else if (!isRestored)
        {
            Restore();
        }
    }

    /// <summary>Begins the missions of the table, each where it was.</summary>
    protected void Restore()
    {
        Saved = Serialize();
        isRestored = true;
        List<Mission> missions = [.. config.Missions.Where(IsOffered).Select(mission => new Mission(mission, type))];
        if (missions.Count == 0)
        {
            Log.Error($"{GetType().Name} has no missions");
        }

        foreach (Mission mission in missions)
        {
            if (FindState(mission) is { } state)
            {
                mission.Restore(state);
            }
        }

        Begin(missions);
    }

    /// <summary>Others begin.</summary>
    protected virtual void OnRefreshed()
    {
    }

    protected virtual bool IsOffered(MissionConfig mission) => true;

    protected virtual MissionState? FindState(Mission mission) =>
        Saved.Progress.Find(state => state.Id == mission.Id && state.Day == mission.Day);

    protected override RewardsMetadata SourceOf(Quest quest) => new() { Source = eventId, SubSource = quest.Id };

    protected override void OnCompleted()
    {
        base.OnCompleted();
        Saved.TotalCompletedInPeriod++;
    }

    [Inject]
    private void Listen()
    {
        points.ValueChanged += OnUpdated;
        chests.ChestsChanged += OnUpdated;
    }

    protected override TSave Serialize()
    {
        if (isRestored)
        {
            Saved.Progress = [.. Items.Cast<Mission>().Select(mission => mission.GetState())];
        }

        Saved.TotalCompleted = TotalCompleted;
        return Saved;
    }

    protected override void Deserialize(TSave save, DateTime lastSaveTime)
    {
        Saved = save;
        TotalCompleted = save.TotalCompleted;
    }
}

public abstract class MissionsSaveData : SaveComponent
{
    public List<MissionState> Progress { get; set => field = value ?? []; } = [];

    /// <summary>The game's day on which these missions began.</summary>
    public int LastTrackedDay { get; set; }

    public int TotalCompleted { get; set; }

    public int TotalCompletedInPeriod { get; set; }
}

/// <summary>The missions of one kind, in their table.</summary>
public interface IMissionsConfig
{
    List<MissionConfig> Missions { get; }
}

/// <inheritdoc cref="IMissionsConfig"/>
public abstract class MissionsConfig : ConfigFile, IMissionsConfig
{
    public List<MissionConfig> Missions { get; set; } = [];
}

/// <summary>Brings the missions up to date, now and on every new day.</summary>
public sealed class RefreshMissionsCommand(IReadOnlyList<IMissionsProvider> missions, IRefreshTimeScheduler newDays) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        RefreshAll();
        newDays.ExecuteOnRefresh(RefreshAll, Priority.High);
    }

    private void RefreshAll()
    {
        foreach (IMissionsProvider provider in missions)
        {
            Safely.Run(provider.Refresh, provider.GetType().Name);
        }
    }
}

[AnalyticsEventRouter]
internal sealed class MissionAnalyticRouter : BaseAnalyticsEventRouter
{
    public MissionAnalyticRouter(IReadOnlyList<IMissionsProvider> missions)
    {
        foreach (IMissionsProvider provider in missions)
        {
            provider.Completed += mission => Report(() => Track(provider, (Mission)mission));
        }
    }

    private void Track(IMissionsProvider provider, Mission mission)
    {
        if (provider is ISevenDaysMissionsProvider days)
        {
            Analytics.TrackGameEvent("tasks_7_days_completed", new()
            {
                ["name_id"] = mission.Id,
                ["current_day"] = mission.Day,
                ["max_day"] = days.OpenedDay,
                ["current_completed_amt"] = provider.TotalCompletedInPeriod,
            });
        }
        else
        {
            Analytics.TrackGameEvent(provider.Type == MissionType.Daily ? "dailies_completed" : "weeklies_completed", new()
            {
                ["name_id"] = mission.Id,
                ["total_amt"] = provider.TotalCompleted,
                ["current_amt"] = provider.TotalCompletedInPeriod,
            });
        }
    }
}
