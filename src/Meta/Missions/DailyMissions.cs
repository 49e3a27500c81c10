/*
 * Closes the generic mission types over daily ones: a provider, a points holder and a chest
 * handler, each with its own save data and two of them with a config table. The provider and the
 * chest handler take the same kind of points holder, so what missions pay is what opens the
 * chests. Refresh in the base class resets points and chests along with the missions.
 */
namespace Brightloom.Vantra.Meta.Missions;

/// <summary>All missions of the table, anew on each of the game's days.</summary>
[Saveable(typeof(IMissionsProvider))]
internal sealed class DailyMissionsProvider(IDailyMissionsConfig config, DailyTaskPointsHolder points, DailyTaskChestHandler chests)
    : MissionsProvider<DailyMissionsSaveData>(MissionType.Daily, "dailies", config, points, chests)
{
    /// <summary>
    /// IsRefreshDay stays true here, so these missions end with the game's present day and the time
    /// left of that day is enough.
    /// </summary>
    public override TimeSpan NextRefreshTime => RefreshTime.TimeTillRefresh;
}

[Saveable(typeof(DailyTaskPointsHolder))]
internal sealed class DailyTaskPointsHolder : MissionsPointsHolder<DailyMissionPointsSaveData>;

[Saveable(typeof(DailyTaskChestHandler))]
internal sealed class DailyTaskChestHandler(IDailyMissionsChestsConfig config, DailyTaskPointsHolder points)
    : MissionsChestHandler<DailyMissionChestSaveData>("dailies_chest", config, points);

public sealed class DailyMissionsSaveData : MissionsSaveData
{
    public override string Name => "DailyMissionSaveData";
}

public sealed class DailyMissionPointsSaveData : MissionPointsSaveData
{
    public override string Name => "DailyMissionPoints";
}

public sealed class DailyMissionChestSaveData : MissionsChestsSaveData
{
    public override string Name => "DailyMissionChests";
}

[Config("daily_missions", typeof(DailyMissionsConfig))]
public interface IDailyMissionsConfig : IMissionsConfig;

public sealed class DailyMissionsConfig : MissionsConfig, IDailyMissionsConfig;

[Config("daily_mission_chests", typeof(DailyMissionsChestsConfig))]
public interface IDailyMissionsChestsConfig : IMissionsChestsConfig;

public sealed class DailyMissionsChestsConfig : TableConfigFile<MissionChestRecord>, IDailyMissionsChestsConfig;
