/*
 * Plays short battles frame by frame and checks when weapons fire, which way their shots go and
 * whom they hurt. The tests of plain weapons start from TestWeapon.Create and replace its
 * ShotTimer and Muzzle, while the tests of enemies take ready templates from CreepTemplates and
 * change their place, damage or wave. Components are set before the battle steps, because the
 * systems act on them only within a step. Results are read back from ShotTimer.Shots, from
 * ShotAngles, from the hero's health or from the number of entities left.
 */
using Brightloom.Vantra.Battle.Content;

namespace Brightloom.Vantra.Battle.Tests.Rules.Weapons;

public sealed class FiringTests
{
    /// <summary>
    /// 45 degrees in radians, an eighth of a full turn, so that the expected angles come out as
    /// whole degrees.
    /// </summary>
    private const float Eighth = MathF.PI / 4;

    /// <summary>Gaps are whole frames of a sixtieth; the last column lists the frames in which shots are fired.</summary>
    [Theory]
    [InlineData(1, 0.1f, 0.25f, 0, 0, new[] { 0, 15, 30, 45 })]
    [InlineData(3, 0.1f, 0.25f, 0, 0, new[] { 0, 6, 12, 27, 33, 39 })]
    [InlineData(3, 0.1f, 0.25f, 0.5f, -0.2f, new[] { 0, 9, 18, 30, 39, 48 })]
    [InlineData(2, 0.1f, float.PositiveInfinity, 0, 0, new[] { 0, 6 })]
    public void Salvos_keep_their_rhythm(int salvo, float rate, float cooldown, float rateModifier, float cooldownModifier, int[] frames)
    {
        using var battle = new TestBattle();
        // The modifiers are shares added to one. In the third row 0.5 stretches the gap of 0.1 s
        // to 0.15 s, which is 9 frames, and -0.2 cuts the cooldown of 0.25 s to 0.2 s, which is 12
        // frames; hence 0, 9, 18 and then 30. An infinite cooldown leaves a single salvo.
        battle.Get<StatModifiers>().Modify(new StatChange(ModifierType.Rate, rateModifier, "test"));
        battle.Get<StatModifiers>().Modify(new StatChange(ModifierType.Cooldown, cooldownModifier, "test"));
        Entity weapon = battle.World.Create(TestWeapon.Create()
            .With(new ShotTimer { Salvo = salvo, Rate = rate, Cooldown = cooldown })
            .With(new Muzzle { Fan = 1 }));

        var fired = new List<int>();
        for (int frame = 0; frame < 49; frame++)
        {
            // The shot counter is compared around a single step, so the index noted is the step in
            // which the shot left. The loop runs to 49 because the latest expected shot falls in
            // frame 48.
            int before = battle.Of<ShotTimer>(weapon).Shots;
            battle.Steps(1);
            if (battle.Of<ShotTimer>(weapon).Shots > before)
            {
                fired.Add(frame);
            }
        }

        Assert.Equal(frames, fired);
    }

    [Theory]
    [InlineData(false, 2, 3)]
    [InlineData(true, 5, 2)]
    public void Something_appears_after_every_few_salvos_or_shots(bool countsShots, int every, int expected)
    {
        using var battle = new TestBattle();
        // Rate and cooldown stay at zero, so the shots follow each other step by step. A dozen
        // shots make six salvos of two, which gives three gifts at every second salvo, or two
        // gifts at every fifth shot.
        battle.World.Create(TestWeapon.Create()
            .With(new ShotTimer { Salvo = 2 })
            .With(new Muzzle { Fan = 1 })
            .WithItems(new SpawnOnCooldown { Template = new Template("gift").With<CollectDropField>(), Every = every, CountsShots = countsShots }));
        // Counted before the first step, so that fields which the battle holds anyway don't add to
        // the result.
        int others = battle.World.Of<CollectDropField>().Count;
        battle.Steps(13);
        Assert.Equal(expected, battle.World.Of<CollectDropField>().Count - others);
    }

    [Fact]
    public void A_hero_who_comes_back_to_life_holds_his_fire()
    {
        using var battle = new TestBattle();
        Entity weapon = battle.World.Create(TestWeapon.Create()
            .With(new Muzzle { Fan = 1 })
            .With(new ShotTimer { Salvo = 1, Cooldown = 1 }));
        // The shot leaves in the first of these 15 steps, and the other 14 run down the cooldown
        // of 60 frames: 46 / 60 is 0.77. Progress is thus the share still to wait.
        battle.Steps(15);
        // The revival takes 10 seconds and the next 100 steps cover less than two, so he is still
        // reviving at the end. The cooldown must stand still meanwhile, otherwise a second shot
        // would have left.
        battle.Of<Revive>(battle.Hero) = new Revive { IsReviving = true, Timer = 10 };
        battle.Steps(100);
        Assert.Equal(1, battle.Of<ShotTimer>(weapon).Shots);
        Assert.Equal(0.77f, battle.Of<ShotTimer>(weapon).Progress, 2);
    }

    [Theory]
    [MemberData(nameof(Muzzles))]
    public void Shots_leave_the_muzzle_side_by_side_and_step_by_step(Muzzle muzzle, int salvo, int[] angles)
    {
        using var battle = new TestBattle();
        battle.World.Create(TestWeapon.Create().With(muzzle).With(new ShotTimer { Salvo = salvo, Cooldown = float.PositiveInfinity }));
        // One step more than there are shots in the salvo, and the infinite cooldown keeps a
        // second salvo from mixing in.
        battle.Steps(salvo + 1);
        Assert.Equal(angles, battle.ShotAngles());
    }

    /// <summary>
    /// ShotAngles counts from 0 to 359, so 45 degrees to the one side reads 315. Scatter is the
    /// angle between neighbours: three shots at 45 give 315, 0 and 45, two at 90 give 315 and 45,
    /// and the extra shot follows in the middle. Over a salvo the first shot is turned by FirstStep
    /// and later ones by a further Step: 45, 90, 135.
    /// </summary>
    public static TheoryData<Muzzle, int, int[]> Muzzles => new()
    {
        { new Muzzle { Fan = 1 }, 1, [0] },
        { new Muzzle { Fan = 3, Scatter = Eighth }, 1, [315, 0, 45] },
        { new Muzzle { Fan = 2, Scatter = Eighth * 2, HasExtraShot = true }, 1, [315, 45, 0] },
        { new Muzzle { Fan = 1, Step = Eighth, FirstStep = Eighth }, 3, [45, 90, 135] },
    };

    [Fact]
    public void A_fan_of_any_size_keeps_to_the_middle()
    {
        using var battle = new TestBattle();
        battle.World.Create(TestWeapon.Create()
            .With(new Muzzle { Fan = 5, LeastOfFan = 1, Scatter = Eighth })
            .With(new ShotTimer { Salvo = 40, Cooldown = float.PositiveInfinity }));
        battle.Steps(41);

        int[] angles = battle.ShotAngles();
        // Forty fans must yield forty shots straight ahead, and a centred fan has a middle shot
        // only if its size is odd. An angle of 90 is two gaps of 45 from the middle and so needs
        // the full five; as the size is random, only a range can be asked for.
        Assert.Equal(40, angles.Count(angle => angle == 0));
        Assert.InRange(angles.Count(angle => angle == 90), 1, 20);
    }

    [Fact]
    public void An_enemy_waits_until_the_hero_is_near_and_its_shot_hurts_as_much_as_its_bite()
    {
        using var battle = new TestBattle();
        CreepKind kind = Creeps.All.First(kind => kind.Weapon?.Fan == 1);
        Entity creep = battle.World.Create(battle.Get<CreepTemplates>().Get(kind.Name));
        // The hero stands at the origin, so the creep begins one unit out of range and must hold
        // its fire for all of the 150 steps.
        battle.Of<LocalTransform>(creep).Point = new Vector2(kind.Weapon!.Range + 1, 0);
        battle.Of<DamageAmount>(creep).BaseValue = 13;
        battle.Of<WaveId>(creep).Number = 7;
        var waves = new List<int>();
        // Each damage event notes the wave of its first hit. The single 7 expected below shows
        // that the shot took over the creep's wave number and struck once.
        battle.World.Systems.Get<DamageOnCollisionSystem>().Damaged += hits => waves.Add(hits[0].WaveNumber);
        battle.Steps(150);
        Assert.Empty(battle.ShotAngles());

        battle.Of<LocalTransform>(creep).Point = new Vector2(kind.Weapon.Range - 1, 0);
        battle.Steps(3);
        // The creep stands on the positive X side, so a shot at the hero flies towards negative X,
        // at 180 degrees.
        Assert.Equal([180], battle.ShotAngles());

        battle.Steps(150);
        Assert.Equal(100 - 13, battle.Of<HitPoints>(battle.Hero).Value);
        Assert.Equal([7], waves);
        Assert.Empty(battle.ShotAngles());
    }

    [Theory]
    [InlineData(1, false, true)]
    [InlineData(7, false, true)]
    [InlineData(7, true, false)]
    [InlineData(9, false, false)]
    public void A_lob_comes_down_on_its_mark_as_long_as_it_is_announced(float distance, bool stepsAside, bool hurts)
    {
        using var battle = new TestBattle();
        Entity mortar = battle.World.Create(battle.Get<CreepTemplates>().Get("bobbin-mortar"));
        battle.Of<LocalTransform>(mortar).Point = new Vector2(distance, 0);
        battle.Of<DamageAmount>(mortar).BaseValue = 13;
        // After 125 steps nothing may have landed, and 30 steps later the lob must be down. The
        // same window holds for distances 1 and 7, so the time in the air doesn't depend on the
        // way; 9 is out of reach.
        battle.Steps(125);
        Assert.Equal(100, battle.Of<HitPoints>(battle.Hero).Value);

        // He moves while the lob is on its way. Three units aside are enough to be missed, since
        // it falls on the spot marked before and doesn't follow him.
        battle.Of<LocalTransform>(battle.Hero).Point = new Vector2(0, stepsAside ? 3 : 0);
        battle.Steps(30);
        Assert.Equal(hurts ? 87 : 100, battle.Of<HitPoints>(battle.Hero).Value);
    }

    [Fact]
    public void What_hangs_on_a_weapon_turns_and_ends_with_it()
    {
        using var battle = new TestBattle();
        Template mark = new("mark");
        Entity weapon = battle.World.Create(new Template("weapon")
            .With(LocalTransform.AtPoint(new Vector2(3, 0), angle: Eighth * 2))
            .With(new TeamMarker { TeamId = TeamId.Player })
            .With(default(NeedEntityRandom))
            .With<Weapon>()
            .With<Target>()
            .With(new ShotTimer { Salvo = 1, Cooldown = float.PositiveInfinity })
            .With(new Muzzle { Fan = 1, Distance = 1 })
            .WithItems(new Projectile { Shot = new Template("aura"), Scale = 2, StaysWithWeapon = true, Mark = mark }));
        battle.Steps(2);

        Entity shot = battle.World.Of<LaunchedFromWeapon>().Only();
        WorldTransform place = battle.Of<WorldTransform>(shot);
        // The weapon stands at (3, 0) with a quarter turn and the muzzle lies 1 ahead, so the shot
        // belongs at (4, 0) with a world angle of 0: the weapon's own turn must not show in the
        // place or angle of what hangs on it.
        Assert.True(Vector2.Distance(new Vector2(4, 0), place.Point) < 0.001f);
        Assert.Equal(0, place.Angle, 4);

        // The three taken off are the weapon, its shot and the mark. Only the weapon is destroyed
        // by hand, so the count is right only if the other two go with it.
        int others = battle.World.Count - 3;
        battle.World.Destroy(weapon);
        battle.Steps(3);
        Assert.Equal(others, battle.World.Count);
    }
}
