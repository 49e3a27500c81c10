/*
 * Feeds hits, skill gains and boss fights into the statistics of a battle and checks the sums that
 * come back. Amounts go in through Process, with a time and a list of hits, or through the steps
 * of the battle, 60 of which make a second. Two clocks are in play: the stage time, handed in or
 * ticked by the director, and the time of the steps, which runs on while the other stands still.
 * Each test builds its own providers, so no totals pass from one to the next.
 */
namespace Brightloom.Vantra.Battle.Tests.Rules.Statistics;

public sealed class StatisticsTests
{
    [Fact]
    public void Damage_is_known_by_time_source_and_wave()
    {
        using var battle = new TestBattle();
        var dealt = battle.Get<PlayerDamageProvider>();
        foreach ((float time, float damage, string source, int wave, bool isSummon) in new[]
        {
            (10f, 5f, "Dart", 1, false),
            (29.9f, 7, "Iron", 1, false),
            (30, 11, "Dart", -1, false),
            (95, 2, "Dart", 3, true),
        })
        {
            // Every hit has a full damage of 100 beside its actual one, so Full ends at 4 * 100 =
            // 400 and Actual at 5 + 7 + 11 + 2 = 25. The hit on the hero that goes along must not
            // show in either.
            dealt.Process(time, [new(damage, 100, TeamId.Enemy, source, wave, isSummon, IsDeadly: false), OnPlayer("Ball", 1000)]);
        }

        PlayerDamageRegistry actual = dealt.Actual;
        // A slot takes its start but not its end: 29.9 still joins the first (5 + 7), 30 opens the
        // second, 95 falls into the fourth, and the empty third stays as a 0.
        Assert.Equal([12, 11, 0, 2], actual.By30Seconds);
        Assert.Equal((25, 400), (actual.Total, dealt.Full.Total));
        Assert.Equal(["Dart", "Iron"], actual.Sources);

        Assert.Equal((12, 5, 5 / 12f), (actual.GetFromStart(29.9f), actual.GetFromStart(29.9f, "Dart"), actual.GetShare(29.9f, "Dart")));
        // Nothing was dealt by second 9, so the share has no total to divide by and must come out
        // as 0, not NaN.
        Assert.Equal(0, actual.GetShare(9, "Dart"));

        // Wave -1 gets no entry, and the hit of the summon is kept apart from what wave 3 did
        // itself.
        Assert.Equal([new(1, 12)], dealt.ByWave.Own);
        Assert.Equal([new(3, 2)], dealt.ByWave.Summons);
    }

    [Fact]
    public void What_a_boss_has_taken_counts_although_the_timeline_stands_still()
    {
        using var battle = new TestBattle();
        var dealt = battle.Get<PlayerDamageProvider>();
        foreach (float damage in new[] { 5f, 7 })
        {
            battle.Steps(120);
            dealt.Process(60, [new(damage, damage, TeamId.Enemy, "Dart", 1, IsSummon: false, IsDeadly: false)]);
        }

        // Both hits bear stage time 60, yet 120 steps lie between them. The last second holds just
        // the 7, so the rate must go by the steps, while the sum from the start goes by the stage
        // time.
        Assert.Equal((12, 7), (dealt.Actual.GetFromStart(60), dealt.Actual.GetPerSecond(1)));
    }

    [Fact]
    public void Each_boss_has_his_own_account_of_what_he_did_to_the_hero()
    {
        var taken = new DamageToPlayerProvider();
        taken.Process(0, [OnPlayer("Ball", 1)]);
        taken.OnStartFight();
        taken.Process(0, [OnPlayer("Paw", 2), OnPlayer("Paw", 3), OnPlayer("Stuffing", 4)]);
        taken.OnEndFight();
        taken.Process(0, [OnPlayer("Ball", 1)]);
        Assert.Equal([new("Paw", 5), new("Stuffing", 4)], taken.ByBossWeapon);

        taken.OnStartFight();
        taken.Process(0, [OnPlayer("Wing", 6)]);
        // A new fight starts the account by weapon from nothing, but the total runs on through
        // fights and pauses: 1 + 9 + 1 + 6 = 17.
        Assert.Equal([new("Wing", 6)], taken.ByBossWeapon);
        Assert.Equal(17, taken.Total);
    }

    [Fact]
    public void The_run_remembers_when_each_skill_reached_which_level()
    {
        using var battle = new TestBattle();
        var timeline = battle.Get<StageSkillLevelsTimeline>();
        var activator = battle.Get<SkillsActivator>();
        activator.Activate(new Skill(SkillTypes.Dart, 1));
        StartNight(battle).Tick(10);
        battle.Get<PlayerDamageProvider>().Process(5, [new(50, 50, TeamId.Enemy, "Dart", 1, IsSummon: false, IsDeadly: false)]);
        activator.Activate(new Skill(SkillTypes.Dart, 3), fromWheelOfFortune: true);
        activator.Activate(new Skill(SkillTypes.Brick, 2));

        // Going from Dart 1 to 3 writes down level 2 as well, with the same time and damage;
        // Brick, new at level 2, gets a single entry.
        Assert.Equal(
            ["Dart 1 at 0 after 0", "Dart 2 at 10 after 50 (wheel)", "Dart 3 at 10 after 50 (wheel)", "Brick 2 at 10 after 50"],
            timeline.LevelUps.Select(up =>
                $"{up.Skill} {up.Point.Level} at {up.Point.Time} after {up.Point.Damage}{(up.Point.FromWheelOfFortune ? " (wheel)" : "")}"));
        // Two entries share time 10, and the later one, level 3, wins. A skill not yet gained has
        // level 0.
        Assert.Equal((1, 3, 0), (timeline.GetSkillLevel(9, SkillTypes.Dart), timeline.GetSkillLevel(10, SkillTypes.Dart), timeline.GetSkillLevel(9, SkillTypes.Brick)));
        Assert.Equal([SkillTypes.Dart], timeline.GetAllActivatedSkills(9));
        Assert.Equal(1, timeline.GetOverallExpLevel(0));
    }

    [Fact]
    public void A_boss_fight_lasts_until_its_end_also_while_it_stands_still()
    {
        using var battle = new TestBattle();
        var fights = battle.Get<StageBossFightTimeline>();
        fights.OnStartFight();
        battle.Run.Pause();
        battle.Steps(60);
        fights.OnEndFight();
        battle.Steps(60);
        fights.OnStartFight();
        battle.Steps(30);

        // The first fight lasts 60 steps although the run is paused, the 60 steps between the
        // fights belong to neither, and the second counts its 30 while still open. Rounding takes
        // out the error of summing up frames.
        Assert.Equal([1, 0.5f], fights.Durations.Select(seconds => MathF.Round(seconds, 3)));
    }

    [Fact]
    public void The_crowd_presses_harder_the_faster_it_comes_and_the_more_it_can_take()
    {
        using var battle = new TestBattle();
        var required = battle.Get<RequiredDpsProvider>();
        Assert.Equal(0, required.GetCurrentRequiredDps());

        // Two creeps are 10 units away at speed 2, thus 5 seconds off. The third stands on the
        // hero, at distance zero, and must not make the sum infinite.
        foreach (Vector2 place in new[] { new Vector2(10, 0), new(0, -10), battle.Of<LocalTransform>(battle.Hero).Point })
        {
            Entity creep = battle.AddCreep(place);
            battle.World.Add(creep, default(ChasePlayer));
            battle.Of<MoveSpeed>(creep).BaseValue = 2;
        }

        Assert.Equal(40, required.GetCurrentRequiredDps());
    }

    private static GameStageDirector StartNight(TestBattle battle)
    {
        var director = battle.Get<GameStageDirector>();
        director.Start(new StageData("episode.workshop", BattleMode.Default, 1));
        return director;
    }

    private static DamageStat OnPlayer(string source, float damage) => new(damage, damage, TeamId.Player, source, 1, IsSummon: false, IsDeadly: false);
}
