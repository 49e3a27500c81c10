/*
 * Turns what happens in a run into analytics events and user properties. The constructor
 * subscribes to the emitters, and its handlers pass the reporting to the inherited Report. A
 * report starts from the dictionary made by Describe or DescribeEnd, adds figures from the run's
 * statistics, and goes through Send, which drops events ignored in the stage's mode. The end of a
 * run gives several events, each in a Report of its own, with the long texts written by RunTexts.
 * Stage and Statistics are looked up when a report is made, so both must exist by then.
 */
using Brightloom.Framework;
using Brightloom.Framework.Analytics;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Content.Bosses;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Statistics;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Progression;
using Keystave.Configuration;

namespace Brightloom.Vantra.Analytics.Runs;

/// <summary>Reports each run so that it can be told again: its start, its waves, each death, and at the end how all of it went.</summary>
[AnalyticsEventRouter]
public sealed class EpisodeProgressionAnalyticsRouter : BaseAnalyticsEventRouter
{
    /// <summary>
    /// Cleared when the run is exited, not when it ends, so losing focus between the two still
    /// counts as leaving a run.
    /// </summary>
    private bool episodeIsRunning;

    /// <summary>
    /// Only subscribes. The injected properties start as null, so they may be read inside the
    /// handlers but not in the constructor itself.
    /// </summary>
    public EpisodeProgressionAnalyticsRouter(
        IProgressionEventsEmitter run, IEpisodesProgressionEventsEmitter story, IApplicationFocusEventsEmitter focus, IWaveEventsEmitter waves)
    {
        run.EpisodeStarted += () =>
        {
            // Set outside Report and before it, so the flag doesn't depend on whether the start
            // could be reported.
            episodeIsRunning = true;
            Report(ReportStart);
            Report(ReportAttempts);
        };
        waves.WaveStarted += wave => Report(() => ReportWave(wave));
        focus.ApplicationFocused += isFocused =>
        {
            // The event also comes when focus returns; only its loss counts. A player who switches
            // away three times in a run sends three of these.
            if (!isFocused && episodeIsRunning)
            {
                Report(() => Send("episode_end_oof", WithTime(Describe())));
            }
        };
        // Statistics is read inside the lambda, so the exception it may throw is raised within
        // Report and not in the emitter.
        run.PlayerDied += () => Report(() => ReportDeath(Statistics));
        run.EpisodeEnded += ReportEnd;
        run.EpisodeExited += _ => episodeIsRunning = false;
        story.StagesProgressionChanged += _ => Report(() =>
        {
            // The attempts belong to the last opened episode, so they are set again whenever that
            // episode may have changed.
            Analytics.SetUserProperty("lvl_episode", Episodes.LastOpenedEpisode.Number);
            ReportAttempts();
        });
    }

    [Inject]
    private ICurrentEpisodeProvider Episodes { get; set; } = null!;

    [Inject]
    private ICurrentEpisodeNumberProvider EpisodeNumber { get; set; } = null!;

    [Inject]
    private IMultiConfig<IStageCompoundConfig> Configs { get; set; } = null!;

    [Inject]
    private IProgressionStatisticsHolder Tries { get; set; } = null!;

    [Inject]
    private IOutfit Outfit { get; set; } = null!;

    [Inject]
    private IEpisodeStatisticsProvider StatisticsProvider { get; set; } = null!;

    [Inject]
    private IBossWeaponsConfig BossWeapons { get; set; } = null!;

    [Inject]
    private GameStageDirectorHandler Director { get; set; } = null!;

    [Inject]
    private IWaveAnalyticsConfig Blacklist { get; set; } = null!;

    [Inject]
    private IStageSelector Stages { get; set; } = null!;

    /// <summary>
    /// The "!" checks nothing at run time: without a selected stage, the first use of a member of
    /// Stage throws.
    /// </summary>
    private StageData Stage => Stages.Stage!;

    /// <summary>
    /// Throws instead of returning null, so the reports can use the figures without checks of their
    /// own.
    /// </summary>
    private EpisodeStatistics Statistics => StatisticsProvider.Get() ?? throw new InvalidOperationException("The run has no statistics yet.");

    private void ReportStart()
    {
        Dictionary<string, object?> parameters = Describe();
        foreach (IEquipmentItem item in Outfit.GetAll())
        {
            // An item of level 5 with the id "bow" becomes "5.bow". Two items whose types share a
            // shortcut would share the key, and the later one would win.
            parameters[$"slot_{item.Type.Shortcut()}"] = $"{item.Level}.{item.Id}";
        }

        Send("episode_start", parameters);
    }

    private void ReportAttempts()
    {
        // User properties don't pass through Send, so the blacklist of events has no say over
        // them. SetupUserPropertiesCommand sets the same two keys, so a renamed key must change in
        // both.
        Analytics.SetUserProperty("current_episode_attempts", Tries.GetTriesPerLevel(Episodes.LastOpenedEpisode.Number));
        Analytics.SetUserProperty("total_episode_attempts", Tries.TotalEpisodesTries);
    }

    private void ReportWave(WaveParameters wave)
    {
        // Boxes arrive as waves too but aren't reported. Both checks come before the statistics
        // are read, so a skipped wave doesn't need them.
        if (wave.SpawnableId == BoxTemplates.Name || !Blacklist.ShouldSendWaveStartFor(Stage.Id))
        {
            return;
        }

        EpisodeStatistics now = Statistics;
        // The time here is the director's clock, while the reports of death and end take
        // run_in_sec from the statistics.
        Dictionary<string, object?> parameters = WithTime(Describe());
        parameters["move_sec"] = now.MoveInSec;
        parameters["wave_num"] = wave.Number;
        parameters["round_lvl"] = now.PlayerLevel;
        parameters["skill_build_amt"] = now.SkillLevelUpsAmount;
        // The casts cut off the fraction and don't round: 99.9 is sent as 99.
        parameters["max_dps"] = (int)now.FullDps;
        parameters["total_damage_fact"] = (int)now.ActualDamage;
        parameters["total_damage"] = (int)now.FullDamage;
        parameters["dmg_received"] = (int)now.DamageReceived;
        parameters["end_char_hp"] = (int)now.PlayerHp;
        AddHelp(parameters, now);
        Send("episode_wave_started", parameters);
    }

    private void ReportDeath(EpisodeStatistics now)
    {
        // A death needn't end the run, since the hero can be revived, so there is no is_win here.
        Dictionary<string, object?> parameters = Describe();
        parameters["run_in_sec"] = (int)now.GameDuration;
        parameters["run_in_total_sec"] = (int)now.FullDuration;
        parameters["round_lvl"] = now.PlayerLevel;
        parameters["boss_phase_struct_sec"] = RunTexts.Joined(now.BossPhaseDurations);
        parameters["boss_hp_remain_percent"] = BossHealth(now);
        parameters["total_damage_fact"] = (int)now.ActualDamage;
        parameters["total_damage"] = (int)now.FullDamage;
        parameters["dmg_received"] = (int)now.DamageReceived;
        parameters["creeps_count"] = now.KilledCreeps;
        AddRevivals(parameters, now);
        AddHelp(parameters, now);
        parameters["last_wave_spawned"] = now.LastSpawnedWave;
        Send("epi_end_die", parameters);
    }

    /// <summary>One report that fails doesn't take the others with it.</summary>
    private void ReportEnd(StageEndReason reason) => Report(() =>
    {
        // Read once for all the reports below. If it throws, none of them is made, because they
        // are started from inside this outer Report.
        EpisodeStatistics run = Statistics;
        IStageCompoundConfig? tables = Configs.GetByIdAndVariant(Stage.Id, Stage.Variant);
        // Without tables this is empty, and the reports that need no tables still go out. It is an
        // array because several reports go through it.
        WaveRecord[] waves = [.. tables?.StageConfig.Values.Where(wave => wave.AnalyticalTrackingEnabled) ?? []];
        if (run.BossHpPercent > 0)
        {
            Report(() => ReportBoss(run));
        }

        Report(() => ReportSummary(run, reason));
        Report(() => ReportBuild(run, reason));
        Report(() => ReportWaveDamage("", waves, run.WaveDamageToPlayer, run, reason));
        Report(() => ReportWaveStatus("", RunTexts.WaveStatus(waves, run)));
        // The pattern fails for missing tables, a missing list and an empty one alike, so episodes
        // without summons send no "_sum" events.
        if (tables?.SummonConfig.Values is { Count: > 0 } summons)
        {
            // Keeps the tracked waves whose creep is a summoner. With waves of creeps A, B and C
            // and a summon row for B, only the wave of B stays.
            WaveRecord[] summoners = Array.FindAll(waves, wave => summons.Exists(row => row.SummonerId == wave.CreepId));
            Report(() => ReportWaveDamage("_sum", summoners, run.WaveDamageToPlayerBySummons, run, reason));
            Report(() => ReportWaveStatus("_sum", RunTexts.SummonStatus(summoners, run)));
        }

        Report(() => ReportHalfMinutes(run, reason));
    });

    private void ReportBoss(EpisodeStatistics run)
    {
        // The order of this list matters: it numbers the weapons in the keys below. For an
        // unlisted boss it is empty, and then the damage that isn't the fence's counts as other.
        IReadOnlyList<string> weapons = BossWeapons.Weapons(Stage.Id, run.BossName);
        Dictionary<string, object?> parameters = Describe();
        parameters["boss_id"] = run.BossIndex;
        parameters["boss_phase_sec"] = RunTexts.Joined(run.BossPhaseDurations);
        parameters["boss_hp_remain_percent"] = BossHealth(run);
        parameters["boss_hp_remain"] = (int)run.BossHp;
        parameters["run_in_total_sec"] = (int)run.FullDuration;
        // The three sums overlap if the fence is itself among the boss's weapons: its damage is
        // then in the total and in damage_fence, but never in damage_other.
        parameters["damage_state_total"] = DamageOf(weapons.Contains);
        parameters["damage_fence"] = DamageOf(weapon => weapon == Fence.Name);
        parameters["damage_other"] = DamageOf(weapon => weapon != Fence.Name && !weapons.Contains(weapon));
        foreach ((string weapon, float damage) in run.BossesDamage.Where(entry => weapons.Contains(entry.Key)))
        {
            // The number is the weapon's place in the config, counted from 0, so reordering the
            // config changes what a key means. First can't fail, as the loop takes listed weapons
            // only, and a weapon listed twice gets its first place. Weapons without an entry in
            // BossesDamage get no key.
            parameters[$"damage_weapon_{weapons.Index().First(entry => entry.Item == weapon).Index}"] = (int)damage;
        }

        Send("episode_end_boss", parameters);

        // Sums first and cuts the fraction afterwards, so the single weapons may add up to less
        // than the total: 1.6 and 1.6 give 3 here but 1 and 1 above.
        int DamageOf(Func<string, bool> counts) => (int)run.BossesDamage.Where(entry => counts(entry.Key)).Sum(entry => entry.Value);
    }

    private void ReportSummary(EpisodeStatistics run, StageEndReason reason)
    {
        Dictionary<string, object?> parameters = DescribeEnd(run, reason);
        parameters["run_in_total_sec"] = (int)run.FullDuration;
        parameters["boss_phase_struct_sec"] = RunTexts.Joined(run.BossPhaseDurations);
        parameters["boss_hp_remain_percent"] = BossHealth(run, reason);
        parameters["round_lvl"] = run.PlayerLevel;
        parameters["max_dps"] = (int)run.FullDps;
        parameters["fact_dps"] = (int)run.ActualDps;
        parameters["total_damage_fact"] = (int)run.ActualDamage;
        parameters["total_damage"] = (int)run.FullDamage;
        parameters["dmg_received"] = (int)run.DamageReceived;
        parameters["end_char_hp"] = (int)run.PlayerHp;
        parameters["creeps_count"] = run.KilledCreeps;
        parameters["magnets_amt"] = run.MagnetsAmount;
        parameters["meat_amt"] = run.MeatAmount;
        parameters["bomb_amt"] = run.BombAmount;
        AddRevivals(parameters, run);
        AddHelp(parameters, run);
        Send("episode_end", parameters);
    }

    private void ReportBuild(EpisodeStatistics run, StageEndReason reason)
    {
        Dictionary<string, object?> parameters = DescribeEnd(run, reason);
        AddSkills(parameters, run);
        // Twelve parts of 100 characters hold 1200. A text of 1250 keeps its first 1192 and ends
        // with "###50###", which fills the last part exactly. An empty text adds no key at all.
        RunTexts.SkillBuild(run).SplitAndAddTo(parameters, "skill_build", maxParts: 12);
        RunTexts.WheelBuild(run).SplitAndAddTo(parameters, "slot_build", maxParts: 2);
        Send("episode_end_build", parameters);
    }

    /// <param name="suffix">Tells the waves themselves from those whom they have called.</param>
    private void ReportWaveDamage(
        string suffix, IEnumerable<WaveRecord> waves, IReadOnlyDictionary<int, float> damage, EpisodeStatistics run, StageEndReason reason)
    {
        Dictionary<string, object?> parameters = DescribeEnd(run, reason);
        parameters["run_in_total_sec"] = (int)run.FullDuration;
        parameters["boss_hp_remain_percent"] = BossHealth(run, reason);
        // Entries come from the damage and are filtered by the waves, so a tracked wave without an
        // entry there is missing from the text and not written as zero. The keys read
        // "waves_dmg_p1" or "waves_dmg_sum_p1".
        RunTexts.WaveDamage(waves, damage).SplitAndAddTo(parameters, "waves_dmg" + suffix, maxParts: 16);
        parameters["bomb_pickup_sec"] = RunTexts.Joined(run.BombPickupTimes);
        Send("episode_end_waves" + suffix, parameters);
    }

    private void ReportWaveStatus(string suffix, string status)
    {
        // The one event that leaves out is_grind. It carries no is_win or run_in_sec either.
        Dictionary<string, object?> parameters = Describe(withGrind: false);
        status.SplitAndAddTo(parameters, "waves_end_status" + suffix, maxParts: 22);
        Send("episode_end_waves_status" + suffix, parameters);
    }

    private void ReportHalfMinutes(EpisodeStatistics run, StageEndReason reason)
    {
        Dictionary<string, object?> parameters = DescribeEnd(run, reason);
        AddSkills(parameters, run);
        parameters["total_damage_fact"] = (int)run.ActualDamage;
        // Three parts hold 300 characters. Entries such as "5679E1" take six and a separator one,
        // so 43 of them fit exactly (258 + 42), one for each half minute.
        RunTexts.Damage(run.DamagePerEvery30Sec).SplitAndAddTo(parameters, "damage_fact_per_30_sec", maxParts: 3);
        parameters["total_damage"] = (int)run.FullDamage;
        RunTexts.Damage(run.FullDamagePerEvery30Sec).SplitAndAddTo(parameters, "damage_per_30_sec", maxParts: 3);
        string.Join(';', run.KilledCreepsPerEvery30Sec).SplitAndAddTo(parameters, "creeps_per_30_sec", maxParts: 2);
        parameters["creeps_count"] = run.KilledCreeps;
        parameters["move_sec"] = run.MoveInSec;
        Send("episode_end_by_30_sec", parameters);
    }

    /// <summary>What all events of a run begin with.</summary>
    private Dictionary<string, object?> Describe(bool withGrind = true)
    {
        // Made anew on each call, so callers may add to it without touching another event.
        var parameters = new Dictionary<string, object?>
        {
            ["epi_lvl"] = EpisodeNumber.GetCurrentEpisodeNumber(),
            ["attempt"] = Tries.CurrentEpisodeTries,
        };
        if (withGrind)
        {
            // The flag is raised for an episode that isn't the last one.
            parameters["is_grind"] = (!Episodes.IsCurrentLast).ToZeroOneFlag();
        }

        parameters["epi_ver"] = string.IsNullOrEmpty(Stage.Variant) ? "default" : Stage.Variant;
        return parameters;
    }

    private Dictionary<string, object?> DescribeEnd(EpisodeStatistics run, StageEndReason reason)
    {
        Dictionary<string, object?> parameters = Describe();
        // Reasons other than these three are sent as -2, so a new one doesn't throw but stays
        // apart from the known results.
        parameters["is_win"] = reason switch
        {
            StageEndReason.Win => 1,
            StageEndReason.Lose => 0,
            StageEndReason.Leave => -1,
            _ => -2,
        };
        parameters["run_in_sec"] = (int)run.GameDuration;
        return parameters;
    }

    private Dictionary<string, object?> WithTime(Dictionary<string, object?> parameters)
    {
        // Without a director the event still goes out, only lacking run_in_sec. The dictionary
        // passed in is changed and returned, which lets calls be nested.
        if (Director.Director is { } director)
        {
            parameters["run_in_sec"] = (int)director.Time;
        }
        else
        {
            Log.Error("no director");
        }

        return parameters;
    }

    private void Send(string name, Dictionary<string, object?> parameters)
    {
        // The only way to TrackGameEvent in this class. An event sent past it would ignore the
        // blacklist of the trials.
        if (!Blacklist.ShouldIgnoreInMode(name, Stage.Mode))
        {
            Analytics.TrackGameEvent(name, parameters);
        }
    }

    private static void AddSkills(Dictionary<string, object?> parameters, EpisodeStatistics run)
    {
        parameters["skill_build_amt"] = run.SkillLevelUpsAmount;
        parameters["slot_build_amt"] = run.WheelOfFortuneSkillsAmount;
    }

    private static void AddRevivals(Dictionary<string, object?> parameters, EpisodeStatistics run)
    {
        parameters["revive_amt"] = run.ReviveAmount;
        parameters["revive_p1"] = RunTexts.Joined(run.ReviveTimestamps);
    }

    /// <summary>What the arena and the player's purse still had for the hero.</summary>
    private static void AddHelp(Dictionary<string, object?> parameters, EpisodeStatistics run)
    {
        parameters["is_revive_available"] = run.IsReviveAvailable.ToZeroOneFlag();
        parameters["drop_amt"] = run.TotalBoxesSpawned;
        parameters["drop_picked_amt"] = run.TotalDropPicked;
    }

    /// <summary>Per cent of the boss's health; -1 without a boss.</summary>
    private static int BossHealth(EpisodeStatistics run) => run.BossHp > 0 ? (int)(run.BossHpPercent * 100) : -1;

    /// <summary>
    /// A win is 0 whatever the statistics hold, even in an episode without a boss. Otherwise the
    /// share is turned into per cent: 0.256 gives 25.
    /// </summary>
    private static int BossHealth(EpisodeStatistics run, StageEndReason reason) => reason == StageEndReason.Win ? 0 : BossHealth(run);
}
