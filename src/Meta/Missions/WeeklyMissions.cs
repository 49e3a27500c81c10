using Brightloom.Framework.RefreshTime;
using Brightloom.Framework.Time;

namespace Brightloom.Vantra.Meta.Missions;

/// <summary>All missions of the table, anew on one weekday.</summary>
[Saveable(typeof(IMissionsProvider))]
internal sealed class WeeklyMissionsProvider(
    IWeeklyMissionsConfig config, WeeklyTaskPointsHolder points, WeeklyTaskChestHandler chests, IRefreshTimeConfig refreshHour, ITimeProvider time)
    : MissionsProvider<WeeklyMissionsSaveData>(MissionType.Weekly, "weeklies", config, points, chests)
{
    public override TimeSpan NextRefreshTime => Saved.NextRefreshDate - time.CurrentTime;

    /// <summary>Also if the date is too far away: it was saved while the clock was ahead.</summary>
    protected override bool IsRefreshDay => NextRefreshTime <= TimeSpan.Zero || Saved.NextRefreshDate > FindNextRefresh();

    protected override void OnRefreshed() => Saved.NextRefreshDate = FindNextRefresh();

    /// <summary>At the hour at which the game's day changes.</summary>
    private DateTime FindNextRefresh()
    {
        DateTime today = time.CurrentTime.Date;
        return today.AddDays(config.DayOfWeekToRefresh - (int)today.DayOfWeek + 7).AddHours(refreshHour.HoursToRefresh);
    }
}

[Saveable(typeof(WeeklyTaskPointsHolder))]
internal sealed class WeeklyTaskPointsHolder : MissionsPointsHolder<WeeklyMissionPointsSaveData>;

[Saveable(typeof(WeeklyTaskChestHandler))]
internal sealed class WeeklyTaskChestHandler(IWeeklyMissionsChestsConfig config, WeeklyTaskPointsHolder points)
    : MissionsChestHandler<WeeklyMissionChestSaveData>("weeklies_chest", config, points);

public sealed class WeeklyMissionsSaveData : MissionsSaveData
{
    public override string Name => "WeeklyMissionSaveData";

    /// <summary>In UTC.</summary>
    public DateTime NextRefreshDate { get; set; }
}

public sealed class WeeklyMissionPointsSaveData : MissionPointsSaveData
{
    public override string Name => "WeeklyMissionPoints";
}

public sealed class WeeklyMissionChestSaveData : MissionsChestsSaveData
{
    public override string Name => "WeeklyMissionChests";
}

[Config("weekly_missions", typeof(WeeklyMissionsConfig))]
public interface IWeeklyMissionsConfig : IMissionsConfig
{
    /// <summary>From 0 for Sunday to 6 for Saturday. After any other day than Sunday a week may be left out.</summary>
    int DayOfWeekToRefresh { get; }
}

public sealed class WeeklyMissionsConfig : MissionsConfig, IWeeklyMissionsConfig
{
    public int DayOfWeekToRefresh { get; set; }
}

[Config("weekly_mission_chests", typeof(WeeklyMissionsChestsConfig))]
public interface IWeeklyMissionsChestsConfig : IMissionsChestsConfig;

public sealed class WeeklyMissionsChestsConfig : TableConfigFile<MissionChestRecord>, IWeeklyMissionsChestsConfig;
