using System.Globalization;
using Brightloom.Framework.Time;
using Brightloom.Vantra.Meta.Features;
using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Missions;

/// <summary>The missions of a newcomer's seven days. Each day opens more of them; after the seventh they are gone for good.</summary>
public interface ISevenDaysMissionsProvider : IMissionsProvider
{
    event Action? EventEnded;

    bool IsStarted { get; }

    bool Ended { get; }

    /// <summary>The latest open day, from 1 on; 0 before the start.</summary>
    int OpenedDay { get; }

    /// <summary>The first day begins. Nothing happens if it has already.</summary>
    void RecordStart();

    bool DayOpened(int day);

    IReadOnlyList<Mission> GetMissions(int day);
}

/// <inheritdoc cref="ISevenDaysMissionsProvider"/>
[Saveable(typeof(IMissionsProvider), typeof(ISevenDaysMissionsProvider))]
internal sealed class SevenDaysMissionsProvider(
    ISevenDaysMissionsConfig config,
    SevenDaysMissionsTaskPointsHolder points,
    SevenDaysMissionsTaskChestHandler chests,
    ITimeProvider time,
    IScheduler scheduler,
    IMetaFeaturesEventInvoker features)
    : MissionsProvider<SevenDaysMissionsSaveData>(MissionType.SevenDays, "7_days_tasks", config, points, chests), ISevenDaysMissionsProvider
{
    private const int Days = 7;
    private ScheduledAction? end;

    public event Action? EventEnded;

    public bool IsStarted => Saved.Started;

    public bool Ended => IsStarted && NextRefreshTime <= TimeSpan.Zero;

    public override TimeSpan NextRefreshTime => Saved.StartDate.AddDays(Days) - time.CurrentTime;

    public int OpenedDay => IsStarted ? (DateOf(RefreshTime.CurrentDay) - DateOf(Saved.DayStarted)).Days + 1 : 0;

    public override void Refresh()
    {
        if (IsStarted && OpenedDay < 1 && time.KnowsDate)
        {
            // The clock was ahead on the first day and has been set right since.
            SetStart();
        }

        if (!Ended)
        {
            Restore();
            end?.Cancel();
            end = IsStarted ? scheduler.ScheduleIn(NextRefreshTime, End) : null;
        }
    }

    public void RecordStart()
    {
        if (!IsStarted && time.KnowsDate)
        {
            SetStart();
            Refresh();
        }
    }

    public bool DayOpened(int day) => day <= OpenedDay;

    public IReadOnlyList<Mission> GetMissions(int day) => [.. Items.Cast<Mission>().Where(mission => mission.Day == day)];

    protected override bool CanClaim(Quest quest) => base.CanClaim(quest) && DayOpened(((Mission)quest).Day);

    protected override RewardsMetadata SourceOf(Quest quest) => base.SourceOf(quest) with { SubSource = $"{((Mission)quest).Day}:{quest.Id}" };

    /// <summary>What the player does before the first day counts, but not how often they come.</summary>
    protected override bool IsOffered(MissionConfig mission) => IsStarted || mission.Type != "task_login";

    /// <summary>Also one with another target: this event comes only once, and what was reached stays so.</summary>
    protected override MissionState? FindState(Mission mission)
    {
        if (base.FindState(mission) is { } same)
        {
            return same;
        }

        foreach (MissionState state in Saved.Progress)
        {
            int end = state.Id.LastIndexOf('_');
            if (state.Day == mission.Day && end >= 0 && state.Id[..end] == mission.Config.Id)
            {
                if (int.TryParse(state.Id.AsSpan(end + 1), CultureInfo.InvariantCulture, out int target) && state.Progress >= target)
                {
                    state.Progress = Math.Max(state.Progress, mission.TargetValue);
                }

                return state;
            }
        }

        return null;
    }

    private static DateTime DateOf(int gameDay) => new DateTime(gameDay / 1000, 1, 1).AddDays((gameDay % 1000) - 1);

    private void SetStart()
    {
        Saved.Started = true;
        Saved.StartDate = time.CurrentTime;
        Saved.DayStarted = RefreshTime.CurrentDay;
    }

    private void End()
    {
        Begin([]);
        features.InvokeRefresh(SevenDayMissionsMetaFeature.Name);
        EventEnded.Raise();
    }
}

[Saveable(typeof(SevenDaysMissionsTaskPointsHolder))]
internal sealed class SevenDaysMissionsTaskPointsHolder : MissionsPointsHolder<SevenDaysMissionPointsSaveData>;

[Saveable(typeof(SevenDaysMissionsTaskChestHandler))]
internal sealed class SevenDaysMissionsTaskChestHandler(ISevenDaysMissionsChestConfig config, SevenDaysMissionsTaskPointsHolder points)
    : MissionsChestHandler<SevenDaysMissionsChestSaveData>("7_days_chest", config, points);

public sealed class SevenDaysMissionsSaveData : MissionsSaveData
{
    public override string Name => "SevenDaysSaveData";

    public bool Started { get; set; }

    /// <summary>In UTC.</summary>
    public DateTime StartDate { get; set; }

    /// <summary>The game's day.</summary>
    public int DayStarted { get; set; }
}

public sealed class SevenDaysMissionPointsSaveData : MissionPointsSaveData
{
    public override string Name => "SevenDaysPoints";
}

public sealed class SevenDaysMissionsChestSaveData : MissionsChestsSaveData
{
    public override string Name => "SevenDaysChests";
}

[Config("seven_days_missions", typeof(SevenDaysMissionsConfig))]
public interface ISevenDaysMissionsConfig : IMissionsConfig;

public sealed class SevenDaysMissionsConfig : MissionsConfig, ISevenDaysMissionsConfig;

[Config("seven_days_chests", typeof(SevenDaysMissionsChestConfig))]
public interface ISevenDaysMissionsChestConfig : IMissionsChestsConfig;

public sealed class SevenDaysMissionsChestConfig : TableConfigFile<MissionChestRecord>, ISevenDaysMissionsChestConfig;

/// <summary>Open from the second episode on, until the seven days are over.</summary>
[MetaFeature]
internal sealed class SevenDayMissionsMetaFeature(ISevenDaysMissionsProvider missions) : MetaFeatureByEpisode
{
    public const string Name = "seven_day_missions";

    public override string Id => Name;

    public override int UnlockInEpisode => 2;

    protected override bool IsUnlockedInternal => base.IsUnlockedInternal && !missions.Ended;
}

/// <summary>Begins the missions of a player's first seven days when they find them in the lobby.</summary>
public sealed class TryStartSevenDayMissionsRecord(ISevenDaysMissionsProvider missions, IMetaFeatureSet features) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        if (features.IsUnlocked<SevenDayMissionsMetaFeature>())
        {
            missions.RecordStart();
        }
    }
}
