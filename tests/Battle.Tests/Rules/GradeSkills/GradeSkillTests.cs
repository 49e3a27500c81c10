/*
 * Runs grade skills in a small battle and checks when they start, end and rest, and what they do
 * to the hero. Wear puts a GradeSkillState on an entity of its own, the battle is stepped frame by
 * frame, and the test reads the state or a measured value afterwards. The cases lie in three
 * static dictionaries, and a theory receives just the name and looks up the rest. Their delegates
 * take the test object as an argument, because the battle belongs to the instance and not to the
 * class.
 */
using Brightloom.Engine.Input;
using Brightloom.Engine.Sound;
using Brightloom.Vantra.Battle.Content;

namespace Brightloom.Vantra.Battle.Tests.Rules.GradeSkills;

public sealed class GradeSkillTests : IDisposable
{
    private const float Frame = 1 / 60f;

    /// <summary>
    /// Starts at once and has no end; the cases change it using "with". It has to stand above
    /// Traces, because static fields are set in the order of the text.
    /// </summary>
    private static readonly GradeSkill Plain = new("test", "") { StartConditions = [new Always()] };

    /// <summary>
    /// Deadlines end in half a frame so that rounding can't shift them: work that starts in frame 1
    /// and lasts 2.5 frames ends in frame 4, and a rest of 1.5 frames is over in frame 6. With a
    /// Cooldown of 0 a skill goes from e straight to w. In the case with two kills, the beaten of
    /// frames 2 and 4, 5 and 6, 7 and 10 make the pairs. In the last case the first deadline would
    /// fall in frame 5; the second run starts there and must last until its own, in frame 9.
    /// </summary>
    private static readonly Dictionary<string, (GradeSkill Skill, string Script, string Trace)> Traces = new()
    {
        ["It works for good"] = (Plain, "....", "pppp"),
        ["It ends at once, without a pause"] = (Plain with { EndConditions = [new Always()], Cooldown = 0 }, "......", "ewewew"),
        ["Once in a run"] = (Plain with { EndConditions = [new Always()] }, ".....", "ecccc"),
        ["It works and rests for a time"] =
            (Plain with { EndConditions = [new TimePassed(2.5f * Frame)], Cooldown = 1.5f * Frame }, ".........", "pppecwppp"),
        ["As often as it may"] = (Plain with { EndConditions = [new Always()], Cooldown = 0, MaxIterations = 2 }, ".......", "ewewwww"),
        ["Never without a start"] = (new GradeSkill("test", ""), "....", "wwww"),
        ["Who is beaten during the work counts"] = (
            new GradeSkill("test", "") { StartConditions = [new EnemyKilled(2)], EndConditions = [new Always()], Cooldown = 0 },
            ".k.kkkk..k", "wwwewewwwe"),
        ["Whichever comes first starts and ends it"] = (
            new GradeSkill("test", "")
            {
                StartConditions = [new EnemyKilled(1), new PlayerHpComparison(ComparisonType.Less, 50)],
                EndConditions = [new PlayerHpComparison(ComparisonType.Greater, 50), new TimePassed(1)],
                Cooldown = 0,
            },
            ".h..c...k", "wpppewwwe"),
        ["Not for who lies on the ground"] = (Plain with { EndConditions = [new Always()], Cooldown = 0 }, "hh..c", "ewwwe"),
        ["Another end leaves no old deadline behind"] = (
            Plain with { EndConditions = [new PlayerHpComparison(ComparisonType.Less, 50), new TimePassed(3.5f * Frame)], Cooldown = 0 },
            "..hc......", "ppewppppew"),
    };

    /// <summary>
    /// Each action has to bring about its condition from the state that the test prepares: half the
    /// health, so that one more point is less than 50%, and a spare life called "coat".
    /// </summary>
    private static readonly Dictionary<string, (GradeSkillCondition Condition, Action<GradeSkillTests> Do)> Events = new()
    {
        ["A bite"] = (new DamageReceived(DamageType.Melee), test => test.battle.AddCreep(Vector2.Zero)),
        ["An elite is beaten"] = (new EliteEnemyKilled(), test => test.BeatElite()),
        ["Tea is found"] = (new DropCollected(), test => test.battle.World.Create(test.battle.Get<DropTemplates>().Get(DropBook.Tea))),
        ["Tea is chosen"] = (new BoosterActivated("HealBooster"), test => test.Learn(SkillTypes.HealBooster)),
        ["Any healing"] = (new PlayerHealed(), test => test.Learn(SkillTypes.RestoreHp)),
        ["Not quite half the health"] = (new PlayerHpComparison(ComparisonType.Less, 50), test => test.Health.HitWith(1, DamageType.Melee)),
        ["A run"] = (new PlayerMoving(Seconds: 0.5f), test => test.battle.Loop.Input.KeyDown(Key.D)),
        ["Another life is spent"] = (new Revived("coat"), test => test.Health.HitWith(1000, DamageType.Melee)),
        ["A shield breaks"] = (new ShieldDestroyedCondition("coat"), test => test.BreakShield()),
        ["Thicker cloth"] = (new ReduceDamageToPlayerExists(DamageType.Melee), test => test.Learn(SkillTypes.ReduceEnemyDamage)),
    };

    /// <summary>What it does, how that is measured, and the values during its work and long after.</summary>
    private static readonly Dictionary<string, (GradeSkillProcess Process, Func<GradeSkillTests, float> Measure, float During, float After)> Effects = new()
    {
        ["He runs faster"] = (new ChangeModifier(ModifierType.MoveSpeed, 15), test => test.battle.Of<MoveSpeed>(test.battle.Hero).Modifier, 0.15f, 0),
        ["He replaces a value"] = (new ChangeModifier(ModifierType.Cooldown, -8, ModifyingType.Replace), test => test.Stat(ModifierType.Cooldown), -0.08f, 0),
        ["He stays stronger"] = (new ChangeModifier(ModifierType.SkillRange, 10, Revert: false), test => test.Stat(ModifierType.SkillRange), 0.1f, 0.1f),
        ["Healed once"] = (new HealPlayer(10), test => test.Health.Value, 60, 60),
        ["Healed all the time"] = (new HealConstantly(20), test => test.Health.Value, 60, 70),
        ["Healed at times"] = (new HealPercentPeriodically(10, Period: 0.4f), test => test.Health.Value, 60, 70),
        ["A shield"] = (new AddShield(Shield.Against(2)), test => test.battle.World.Of<Shield>().Count, 1, 1),
        ["Another life"] = (new AddRevive(50, 1), test => test.battle.Of<Items<AdditionalLife>>(test.battle.Hero).Count, 1, 1),
        ["A better weapon"] = (new LvlUpWeapon(), test => test.battle.Get<PlayerSkills>().LevelOf(SkillTypes.Dart), 2, 2),
        ["Two tangles while it works"] = (new SpawnOnce([GearObject.LooseThreads, GearObject.LooseThreads], Revert: RevertType.WhenProcessEnds), test => test.battle.World.Of<SlowField>().Count, 2, 0),
        ["A tangle again and again"] = (new SpawnPeriodically([GearObject.LooseThreads], Period: 0.4f), test => test.battle.World.Of<SlowField>().Count, 1, 2),
    };

    /// <summary>
    /// xUnit creates the class anew for each case, so no battle is shared between them.
    /// </summary>
    private readonly TestBattle battle = new(speaker: new SilentSound());

    /// <summary>
    /// The lists of names must stay below the dictionaries, which would still be null if read
    /// earlier.
    /// </summary>
    public static TheoryData<string> EffectNames { get; } = [.. Effects.Keys];

    public static TheoryData<string> TraceNames { get; } = [.. Traces.Keys];

    public static TheoryData<string> EventNames { get; } = [.. Events.Keys];

    /// <summary>
    /// Returns a reference, so that HitWith and AddHp change the hero's own component and not a
    /// copy.
    /// </summary>
    private ref HitPoints Health => ref battle.Of<HitPoints>(battle.Hero);

    /// <summary>
    /// A letter stands for a frame. In the script: k an enemy is beaten, h the hero is hurt, c he is cured. In the trace, as the
    /// frame leaves the skill: w waits, p works, e ends, c cools down.
    /// </summary>
    [Theory]
    [MemberData(nameof(TraceNames))]
    public void A_skill_waits_works_ends_and_rests(string name)
    {
        (GradeSkill design, string script, string expected) = Traces[name];
        Entity skill = Wear(design);
        string trace = "";
        foreach (char letter in script)
        {
            switch (letter)
            {
                case 'k':
                    battle.Get<KilledEnemies>().Register(Vector2.Zero);
                    break;
                case 'h':
                    Health.HitWith(60, DamageType.Melee);
                    break;
                case 'c':
                    Health.AddHp(100);
                    break;
            }

            // The event of a letter comes before its frame, so the trace shows in the same place
            // how the skill answered it.
            battle.Steps(1);
            // The state serves as an index into the text. No expected trace contains a blank or an
            // s, so a skill that is left in one of those states after a frame fails the test.
            trace += " wspec"[(int)battle.Of<GradeSkillState>(skill).Value];
        }

        Assert.Equal(expected, trace);
    }

    [Theory]
    [MemberData(nameof(EventNames))]
    public void What_happens_to_the_hero_starts_a_skill_once(string name)
    {
        (GradeSkillCondition condition, Action<GradeSkillTests> happen) = Events[name];
        Health.HitWith(50, DamageType.Melee);
        battle.Of<Items<AdditionalLife>>(battle.Hero).Add(new AdditionalLife { Id = "coat", HpToRestore = 1 });
        Entity skill = Wear(new GradeSkill(name, "") { StartConditions = [condition], EndConditions = [new Always()] });
        battle.Steps(20);
        // Guards against conditions that already hold before the event; without it, a skill that
        // started by itself would pass as well.
        Assert.Equal(0, battle.Of<GradeSkillState>(skill).Iterations);
        happen(this);
        // The Cooldown keeps its default, which in "Once in a run" doesn't end, so even a lasting
        // condition such as running counts once.
        battle.Steps(100);
        Assert.Equal(1, battle.Of<GradeSkillState>(skill).Iterations);
    }

    [Theory]
    [MemberData(nameof(EffectNames))]
    public void What_a_skill_does_ends_with_it_unless_it_is_given_for_good(string name)
    {
        (GradeSkillProcess process, Func<GradeSkillTests, float> measure, float during, float after) = Effects[name];
        // LvlUpWeapon needs a weapon at level 1 to raise to 2, and the healing needs a wound: the
        // hero goes from 100 to 50.
        Learn(SkillTypes.Dart);
        Health.HitWith(50, DamageType.Melee);
        battle.Steps(1);
        Wear(Plain with { Processes = [process], EndConditions = [new TimePassed(1)] });
        // About half of the one second of work. HealConstantly(20) has given 10 by now and 20 at
        // the end, hence 60 and 70; a Period of 0.4 has come round once by now and twice by the
        // end.
        battle.Steps(31);
        // Modifiers are small fractions and need a narrow tolerance; health and counts may be off
        // by up to a half, since constant healing doesn't hit a round number in a given frame.
        Assert.Equal(during, measure(this), during < 1 ? 0.001 : 0.5);
        battle.Steps(100);
        Assert.Equal(after, measure(this), after < 1 ? 0.001 : 0.5);
    }

    [Fact]
    public void Skills_that_come_and_go_allocate_nothing()
    {
        GradeSkill quick = Plain with { EndConditions = [new TimePassed(0.3f)], Cooldown = 0.2f };
        Wear(quick with { Processes = [new ChangeModifier(ModifierType.MoveSpeed, 15), new AddShield(Shield.For(0.1f))] });
        Wear(quick with { Processes = [new HealConstantly(1), new SpawnOnce([GearObject.LooseThreads], Revert: RevertType.WhenProcessEnds)] });
        Wear(quick with { StartConditions = [.. Events.Values.Select(some => some.Condition)], Processes = [new ChangeModifier(ModifierType.MoveSpeed, 5)] });
        // Lets the skills run through many rounds first, so that what is set up once is in place.
        // A round takes about half a second, so the 600 measured frames hold some twenty more.
        battle.Steps(1500);
        long before = GC.GetAllocatedBytesForCurrentThread();
        battle.Steps(600);
        // The counter covers the current thread alone, so work that a step gave to another thread
        // would not show here.
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    public void Dispose() => battle.Dispose();

    private Entity Wear(GradeSkill skill)
    {
        Entity entity = battle.World.Create();
        battle.World.Add(entity, new GradeSkillState(skill));
        return entity;
    }

    private void Learn(SkillType type) => battle.Get<SkillsActivator>().Activate(new Skill(type, 1));

    /// <summary>
    /// Designs give modifiers in percent, but they are read as fractions: -8 comes back as -0.08.
    /// </summary>
    private float Stat(ModifierType type) => battle.Get<StatModifiers>().Get(type);

    private void BreakShield()
    {
        // The shield takes one hit, and the creep set down on the hero deals it. The name has to
        // match the one in ShieldDestroyedCondition.
        battle.World.Add(battle.Hero, Shield.Against(1) with { Name = "coat" });
        battle.AddCreep(Vector2.Zero);
    }

    private void BeatElite()
    {
        Entity elite = battle.World.Create(battle.Get<CreepTemplates>().Get("crowned-needles"));
        battle.Of<LocalTransform>(elite).Point = new Vector2(5, 0);
        // The shot lies on the very place of the elite, with damage far beyond a normal hit, so
        // that it falls without a chase.
        battle.AddShot(new Vector2(5, 0), damage: 10_000);
    }
}
