/*
 * Checks how WavesHandler turns the rows of a stage table into timed entries and plays them.
 * Tables builds the rows from short strings, and Create hands them to a handler through OneEpisode
 * and calls Setup. After that a test reads GetAllClips and Last, or moves the time with
 * TryStartWave, TryStopWave and Rewind. For the order of starts and stops, Recorder swaps the
 * waves for Recorded entries that write to a shared log.
 */
using Brightloom.Vantra.Battle.Effects;
using Brightloom.Vantra.Tools.Screens.Battle;
using Keystave.Configuration;
using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Tests.Rules.Episodes;

public class TimelineTests
{
    /// <summary>Waves as "name start end"; then what to do, and in "starts" and "-stops" what must happen.</summary>
    [Theory]
    [InlineData("a 1 5, b 2 3, c 0 4", "to 0: c; to 1: a; to 2: b; to 3: -b; to 4: -c; to 5: -a")]
    [InlineData("a 1 9, b 1 9, c 1 9", "to 1: a b c; to 9: -a -b -c")]
    [InlineData("a 3 4, b 1 2, c 2 9", "to 6: b c a -b -a")]
    [InlineData("a 2 2, b 0 9", "to 1: b; to 2: a -a; to 2.5: ")]
    [InlineData("a 1 5, b 3 9, c 7 8", "to 4: a b; back 2: -a -b -c; to 3: b; to 6: -a; to 7: c")]
    [InlineData("a 1 5, b 3 9, c 7 8", "to 4: a b; back 0: -a -b -c; to 1: a")]
    [InlineData("a 1 5, b 3 9, c 7 8", "to 0: ; back 3: -a -b -c; to 6: -a; to 9: c -c -b")]
    public void Waves_start_and_stop_in_their_order(string waves, string steps)
    {
        using var battle = new TestBattle(hasHero: false);
        var log = new List<string>();
        WavesHandler timeline = Create(battle, Tables(waves), new Recorder(log));
        // A step such as "to 2: b" becomes the command "to 2" and the expected log "b". A step in
        // which nothing happens still needs the colon and the space, or step[1] would not exist.
        foreach (string[] step in steps.Split("; ").Select(step => step.Split(": ")))
        {
            float time = float.Parse(step[0].Split(' ')[1]);
            if (step[0].StartsWith("back"))
            {
                // In the cases above this stops a, b and c, whether started or not, and passes
                // over starts at or before the new time. After "back 3", b with its start at 3
                // stays silent at 6, yet its stop is still told at 9.
                timeline.Rewind(time);
            }
            else
            {
                // Starts come before stops, so a wave that lies between two steps does both in one
                // go: from 6 to 9, "c 7 8" gives "c -c". Starts follow the start time and stops
                // the end time, not the order of the rows.
                timeline.TryStartWave(time);
                timeline.TryStopWave(time);
            }

            // The command stands on both sides so that a failure names the step that went wrong.
            Assert.Equal((step[0], step[1]), (step[0], string.Join(' ', log)));
            log.Clear();
        }
    }

    /// <summary>The night is won four seconds after the start of whatever ends last.</summary>
    [Theory]
    [InlineData("a 0 60, b 50 61, c 55 58", 50)]
    [InlineData("a 0 60, b 50 60", 50)]
    [InlineData("b 50 60, a 10 60", 10)]
    public void The_night_ends_with_the_wave_that_ends_last(string waves, float last)
    {
        using var battle = new TestBattle(hasHero: false);
        WavesHandler timeline = Create(battle, Tables(waves));
        // Last is the start of the wave with the latest end: of 60, 61 and 58 that is b, which
        // starts at 50. Where two waves end together the later row counts, so a gives 10 in the
        // last case.
        Assert.Equal(last, timeline.Last);
        Wave victory = Assert.Single(timeline.GetAllClips(), entry => entry.Playable is CompleteStagePlayable);
        Assert.Equal((last + 4, last + 5), (victory.Start, victory.End));
        victory.Playable.Start();
        Assert.True(((SampleFlow)battle.Get<IStageFlow>()).IsWon);
    }

    [Theory]
    [InlineData("a 0 9, b 3 50", 10, false)]
    [InlineData("a 0 9, boss1 10 20, boss2 30 50", 10, false)]
    [InlineData("a 0 9, boss1 10 20, boss2 30 50, boss2again 30 50", 29, false)]
    [InlineData("a 0 9, boss1 10 20, boss2 30 50, boss2again 30 50, c 40 60", 30, true)]
    public void The_last_boss_is_known(string waves, float time, bool isLast)
    {
        using var battle = new TestBattle(hasHero: false);
        var director = new GameStageDirector(Create(battle, Tables(waves)), new GameStageDirectorHandler(), []);
        director.Start(new StageData("episode.test", BattleMode.Default, 1));
        // At 10 boss2 is still to come, so the answer is no. At 30 the two last bosses have begun
        // together and it is yes, although the ordinary wave c follows at 40.
        director.RewindTo(time);
        Assert.Equal(isLast, director.IsLastBoss);
    }

    [Fact]
    public void What_comes_with_a_wave_has_a_place_of_its_own_before_it()
    {
        using var battle = new TestBattle(hasHero: false);
        var tables = new StageCompoundConfig();
        tables.StageConfig.Values.Add(new WaveRecord { Id = "a", Start = 10, End = 90, AnnounceId = "hello", CameraId = "far", SpawnQuantityType = 0 });
        tables.StageConfig.Values.Add(new WaveRecord { Id = "b", Start = 40, End = 80, AnnounceId = "hello", BoundaryId = "unknown", SpawnQuantityType = 0 });
        tables.AnnouncementWavesConfig.Values.Add(new() { Id = "hello", TimeBeforeWave = 3, Duration = 2 });
        tables.CameraWavesConfig.Values.Add(new() { Id = "far", TimeBeforeWave = 20, Duration = 5 });

        // A companion starts TimeBeforeWave ahead of its wave and lasts for its Duration: the
        // camera from 10 - 20 = -10 to -5, the announcements from 7 to 9 and from 37 to 39. The
        // win lies at 14, four after the start of a, which ends last. The BoundaryId has no row in
        // the tables and yields no entry.
        Assert.Equal(
            ["-10--5 CameraConfigurationAssetBehaviour", "7-9 WaveAnnouncementAssetBehaviour", "10-90 a", "14-15 CompleteStagePlayable", "37-39 WaveAnnouncementAssetBehaviour", "40-80 b"],
            Create(battle, tables).GetAllClips().Select(entry => $"{entry.Start}-{entry.End} {entry.Config?.Id ?? entry.Playable.GetType().Name}"));
    }

    [Fact]
    public void A_boss_is_announced_by_his_name_and_the_next_announcement_takes_the_place_of_the_last()
    {
        using var battle = new TestBattle(hasHero: false);
        StageCompoundConfig tables = Tables("boss 10 20, elite 11 20");
        (tables.StageConfig.Values[0].AnnounceId, tables.StageConfig.Values[0].CreepId) = ("boss_arrival", "boss_bear");
        tables.StageConfig.Values[1].AnnounceId = "elite";
        tables.AnnouncementWavesConfig.Values.Add(new() { Id = "boss_arrival", TimeBeforeWave = 5, Duration = 3 });
        tables.AnnouncementWavesConfig.Values.Add(new() { Id = "elite", TimeBeforeWave = 4, Duration = 3, MessageKey = "hello" });
        WavesHandler timeline = Create(battle, tables);
        var announcements = battle.Get<WaveAnnouncements>();

        // The announcements overlap, one from 5 to 8 and the other from 7 to 10, and the end of
        // the first at 8 must not take away the second. The boss has no MessageKey, so his CreepId
        // is told. The times have to rise, since reading this sequence is what moves the timeline.
        Assert.Equal(
            ["", "boss_bear True", "hello False", "hello False", ""],
            new[] { 4, 5, 7, 8, 10 }.Select(time =>
            {
                timeline.TryStartWave(time);
                timeline.TryStopWave(time);
                return announcements.Current is { } told ? $"{told.MessageKey} {told.IsBoss}" : "";
            }));
    }

    [Fact]
    public void Boxes_of_gold_stay_away_from_a_run_without_gold()
    {
        using var battle = new TestBattle(hasHero: false);
        StageCompoundConfig tables = Tables("a 0 90");
        tables.DropWaveConfig.Values.AddRange(
        [
            new() { StartWave = 10, EndWave = 20, Drop = [BoxDropType.Heal, BoxDropType.GoldCoin], Chance = [0.5f, 0.5f] },
            new() { StartWave = 30, EndWave = 40, Drop = [BoxDropType.GoldCoin, BoxDropType.GoldBag], Chance = [0.5f, 0.5f] },
        ]);
        Assert.Equal([0, 10, 30, 4], Starts());
        // The first box loses its gold but keeps its place at 10 for the healing; the second held
        // nothing but gold and drops out.
        battle.Get<BoxSpawner>().Register(new RemoveGoldDrop());
        Assert.Equal([0, 10, 4], Starts());

        // Builds a new timeline at each call, so that it takes in what was registered since. The
        // win at 4 would stand between 0 and 10; sorting by a truth value puts it last and leaves
        // the rest in order.
        float[] Starts() => [.. Create(battle, tables).GetAllClips().OrderBy(entry => entry.Playable is CompleteStagePlayable).Select(entry => entry.Start)];
    }

    /// <summary>
    /// A name that begins with "boss" makes its row a boss wave, so names are not free to choose.
    /// </summary>
    private static StageCompoundConfig Tables(string waves)
    {
        var tables = new StageCompoundConfig();
        tables.StageConfig.Values.AddRange(waves.Split(", ").Select(wave => wave.Split(' ')).Select(cells => new WaveRecord
        {
            Id = cells[0],
            Start = float.Parse(cells[1]),
            End = float.Parse(cells[2]),
            Type = cells[0].StartsWith("boss") ? WaveAssetType.BossWaveAsset : WaveAssetType.GenericWaveAsset,
            SpawnQuantityType = SpawnQuantityType.FromMinToMaxByChunks,
        }));
        return tables;
    }

    /// <summary>
    /// The additional provider has to be registered before Setup for its entries to count.
    /// </summary>
    private static WavesHandler Create(TestBattle battle, StageCompoundConfig tables, IAdditionalWaveProvider? additional = null)
    {
        var registry = new AdditionalWaveRegistry();
        if (additional is not null)
        {
            registry.Register(additional);
        }

        var timeline = new WavesHandler(
            new OneEpisode(tables),
            battle.Get<Container>(),
            battle.Get<OverallMaxCreepsProvider>(),
            battle.Get<StageDifficulty>(),
            battle.Get<ISpawnDropService>(),
            battle.Get<ISummonOverridesRegistry>(),
            battle.Get<IBoxSpawner>(),
            registry);
        timeline.Setup(new StageData("episode.test", BattleMode.Default, 1));
        return timeline;
    }

    /// <summary>Puts entries that only say what happens to them in the place of all waves.</summary>
    private sealed class Recorder(List<string> log) : IAdditionalWaveProvider
    {
        public IEnumerable<Wave> GetWaves(IStageCompoundConfig config, List<Wave> currentWaves)
        {
            // This empties the caller's own list, and so takes out the waves built so far; the new
            // entries keep the times of the rows.
            currentWaves.Clear();
            return config.StageConfig.Values.Select(row => new Wave(row.Start, row.End, new Recorded(row.Id, log)));
        }
    }

    private sealed class Recorded(string name, List<string> log) : BasePlayable
    {
        public override void Start() => log.Add(name);

        public override void Stop() => log.Add("-" + name);
    }

    /// <summary>
    /// Answers to "test", while the stage is called "episode.test". The lookup with keys throws, so
    /// that a test fails if the timeline comes to use it.
    /// </summary>
    private sealed class OneEpisode(IStageCompoundConfig tables) : IMultiConfig<IStageCompoundConfig>
    {
        public IStageCompoundConfig? GetById(string id) => id == "test" ? tables : null;

        public IReadOnlyCollection<IStageCompoundConfig> GetAll() => [tables];

        public IReadOnlyDictionary<string, IStageCompoundConfig> GetAllWithKeys() => throw new NotSupportedException();
    }
}
