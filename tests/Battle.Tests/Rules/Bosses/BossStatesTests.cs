/*
 * Plays single boss states step by step and checks their timing, movement, weapons and clean-up.
 * Add puts a boss into the battle with just the actions a test needs, resting 0.3 seconds before
 * each of them. Until and While then run the battle to the edge of a state, and the step counts
 * that follow are measured from there at 60 steps a second. Signs counts the weapons that belong
 * to a boss's state, which must vanish when their state is over.
 */
using Brightloom.Engine.Physics;
using Brightloom.Vantra.Battle.Content.Bosses;

namespace Brightloom.Vantra.Battle.Tests.Rules.Bosses;

public sealed class BossStatesTests : IDisposable
{
    private readonly TestBattle battle = new();

    public void Dispose() => battle.Dispose();

    /// <summary>Each letter is a tenth of a second: idle, notice, or the action of that name.</summary>
    [Theory]
    [InlineData(StateSwitchingType.Sequence, "aa", "iiiaaiiiaa")]
    [InlineData(StateSwitchingType.Sequence, "aa b", "iiiaaiiibiiiaaiii")]
    [InlineData(StateSwitchingType.Sequence, "aa !b", "iiiaaiiinnbiiiaaiii")]
    [InlineData(StateSwitchingType.Random, "!a", "iiinnaiiinna")]
    [InlineData(StateSwitchingType.Random, "", "iiiiiiiiii")]
    public void Between_its_actions_a_boss_rests(StateSwitchingType switching, string actions, string expected)
    {
        Entity boss = Add(default, [.. actions.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(action =>
        {
            string name = action.TrimStart('!');
            return new ActivateWeaponStateDescription(Weapon(name[..1]), name.Length * 0.1f) { HasNotice = action != name };
        })]);
        battle.Of<BossStates>(boss).StateSwitching = switching;

        string seen = "";
        for (int i = 0; i < expected.Length; i++)
        {
            // In the middle of each tenth: a switch takes a step, too.
            battle.Steps(i == 0 ? 4 : 6);
            // Idle and notice are asked first; only when neither is there does Previous name the
            // action that is running now.
            seen += battle.World.Of<BossIdleState>().Has(boss) ? 'i'
                : battle.World.Of<ShowNoticeState>().Has(boss) ? 'n'
                : battle.Of<BossStates>(boss).Previous!.Id[0];
            // The extra step after every tenth letter makes up for the steps spent on switching,
            // which would otherwise move the samples away from the middle.
            battle.Steps(i % 10 == 9 ? 1 : 0);
        }

        Assert.Equal(expected, seen);
    }

    [Fact]
    public void A_dash_aims_when_it_starts_and_keeps_its_direction()
    {
        var dash = new RunAtPlayerStateDescription { PrepareToRunDuration = 0.5f, Speed = 8, RunDuration = 0.5f, RunTimes = 2, Trail = Weapon("trail") };
        Entity boss = Add(new Vector2(0, 3), dash);
        Entity other = Add(new Vector2(40, 3), dash with { RunTimes = 1 });
        Until(boss, battle.World.Of<RunAtPlayerState>());
        Vector2 start = Place(boss), startOfOther = Place(other);
        // The preparation lasts 30 steps. After 20 nobody has moved and each of the two bosses
        // shows its sign.
        battle.Steps(20);
        Assert.Equal(start, Place(boss));
        Assert.Equal(2, Signs());

        // The hero moves while both still prepare, so they have to aim at his new place: one boss
        // runs right, the other left. He leaves again at step 34, when the run has begun, and that
        // must not bend it. At speed 8 half a second covers 4 units.
        Move(battle.Hero, new Vector2(10, start.Y));
        battle.Steps(14);
        Assert.Equal(0, Signs());
        Move(battle.Hero, default);
        battle.Steps(30);
        Assert.InRange(Vector2.Distance(Place(boss), start + new Vector2(4, 0)), 0, 0.3f);
        Assert.InRange(Vector2.Distance(Place(other), startOfOther - new Vector2(4, 0)), 0, 0.3f);

        While(boss, battle.World.Of<RunAtPlayerState>());
        // The second run aims anew, from about (4, 3) at the hero in the origin. That is 5 units
        // away and the run covers 4, so about 1 is left. Afterwards the boss has his walking speed
        // back.
        Assert.InRange(Place(boss).Length(), 0, 1.3f);
        Assert.Equal(2, battle.Of<MoveSpeed>(boss).BaseValue);
    }

    /// <summary>
    /// With RandomJump the way is measured from the start and has to equal the radius of 3.
    /// Otherwise it is the distance of the mark from the hero in the origin: 0 when the boss jumps
    /// at him, up to 6 when he jumps on the spot.
    /// </summary>
    [Theory]
    [InlineData(false, false, 0, 0)]
    [InlineData(false, true, 0, 6)]
    [InlineData(true, false, 3, 3)]
    public void A_jump_ends_where_it_was_announced(bool isRandom, bool isOnSpot, float least, float most)
    {
        Entity boss = Add(new Vector2(0, 6), new JumpAndActivateWeaponDescription
        {
            Jumps = [new JumpData(Speed: 10, PauseBefore: 0.5f, PauseAfter: 0.3f, Radius: 3)],
            Weapon = Weapon("slam"),
            BeforeJumpWeapon = Weapon("mark"),
            RandomJump = isRandom,
            JumpOnSpot = isOnSpot,
        });
        Until(boss, battle.World.Of<JumpAndActivateWeaponState>());
        Vector2 start = Place(boss);
        battle.Steps(2);
        Vector2 mark = Place(battle.World.Of<BossStateWeapon>().Only());
        // The mark is down by now, so moving the hero away shows that the landing place is no
        // longer changed. At step 27 of the 30 before the jump the boss still stands.
        Move(battle.Hero, new Vector2(20, 20));
        battle.Steps(25);
        Assert.Equal(start, Place(boss));
        While(boss, battle.World.Of<JumpAndActivateWeaponState>());
        Assert.InRange(Vector2.Distance(Place(boss), mark), 0, 0.01f);
        float way = isRandom ? Vector2.Distance(start, mark) : mark.Length();
        Assert.InRange(way, least - 0.01f, most + 0.01f);
        battle.Steps(1);
        Assert.Equal(0, Signs());
    }

    [Fact]
    public void Under_the_ground_nothing_touches_a_boss_until_he_is_up_again()
    {
        Entity boss = Add(new Vector2(0, 8), new DiveStateDescription(Weapon("blow"), DiveTime: 1, EmergeDelay: 0.5f, IdleDelay: 0.2f) { Speed = 6 });
        Until(boss, battle.World.Of<DiveState>());
        battle.Steps(2);
        float health = battle.Of<HitPoints>(boss).Value;
        Entity shot = battle.AddShot(default, damage: 5);
        // A circle of 20 covers the whole scene, so this shot touches the boss wherever he goes,
        // and only his state can keep him from harm.
        battle.Of<Collider>(shot).Shape = Shape.Circle(20);
        // Under the ground he covers 6 of the 8 units to the hero in one second, which leaves
        // about 2.
        battle.Steps(60);
        Assert.InRange(Place(boss).Length(), 0, 2.5f);
        Assert.Equal(BossPose.Hidden, battle.Of<BossStates>(boss).Pose);
        Assert.Equal(1, Signs());
        // Step 97 lies after the dive and the delay of 0.5 (90 steps) but before the 0.2 that
        // follow (102 steps): he is up and attacking, yet still cannot be hurt. Step 109 lies
        // after both.
        battle.Steps(35);
        Assert.Equal(BossPose.Attacking, battle.Of<BossStates>(boss).Pose);
        Assert.Equal(health, battle.Of<HitPoints>(boss).Value);
        battle.Steps(12);
        Assert.Equal(CollisionLayers.WalkingEnemy, battle.Of<Collider>(boss).Category);
        Assert.True(battle.Of<HitPoints>(boss).Value < health);
    }

    [Fact]
    public void A_run_with_a_weapon_goes_where_the_hero_was_and_the_weapon_ends_with_it()
    {
        RunData run = new(Duration: 0.5f, Speed: 6, PauseAfter: 0.5f, RunDirection.Player);
        Entity boss = Add(new Vector2(0, 4), new ActivateWeaponAndRunStateDescription(Weapon("blades"), 0.4f, [run, run]));
        Until(boss, battle.World.Of<ActivateWeaponAndRunState>());
        Vector2 start = Place(boss);
        battle.Steps(22);
        Assert.InRange(Vector2.Distance(start, Place(boss)), 0, 0.01f);
        // At step 60 the wait of 24 steps and the first run of 30 are over and the pause has
        // begun, so he has gone 0.5 * 6 = 3 units. The weapon stays through the pause.
        battle.Steps(38);
        Assert.InRange(Vector2.Distance(start - new Vector2(0, 3), Place(boss)), 0, 0.3f);
        Assert.Equal(1, Signs());
        While(boss, battle.World.Of<ActivateWeaponAndRunState>());
        battle.Steps(1);
        Assert.Equal(0, Signs());
    }

    [Fact]
    public void What_guards_a_resting_boss_is_gone_when_he_acts()
    {
        Entity boss = Add(new Vector2(0, 4), new RunAtPlayerStateDescription { PrepareToRunDuration = 0.3f, Speed = 8, RunDuration = 0.3f });
        ref BossStates own = ref battle.Of<BossStates>(boss);
        // Add has already put the plain idle into Next, so both fields need the guarded one;
        // otherwise the first rest would pass without a guard.
        own.Next = own.Idle = own.Idle with { Weapon = Weapon("guard") };
        // The second round shows that every rest brings its guard anew, not just the first.
        for (int i = 0; i < 2; i++)
        {
            Until(boss, battle.World.Of<BossIdleState>());
            battle.Steps(3);
            Assert.Equal(1, Signs());
            Until(boss, battle.World.Of<RunAtPlayerState>());
            battle.Steps(1);
            Assert.Equal(0, Signs());
        }
    }

    [Fact]
    public void Weapons_hurt_by_the_strength_of_their_boss_and_die_with_him()
    {
        Entity boss = Add(new Vector2(0, 4), BossOf("boss_pincushion").Actions[0]);
        // The strength is set before the first shot, because the shots take it over from the boss.
        battle.Of<DamageAmount>(boss).BaseValue = 50;
        while (battle.World.Of<LaunchedFromWeapon>().Count == 0)
        {
            battle.Steps(1);
        }

        foreach (EntityRow shot in battle.World.With<LaunchedFromWeapon>())
        {
            Assert.Equal(50, battle.World.Of<DamageAmount>()[shot].BaseValue);
        }

        battle.World.Add(boss, default(DestroyEntityTag));
        battle.Steps(3);
        Assert.Equal((0, 0), (Signs(), battle.World.Of<LaunchedFromWeapon>().Count));
    }

    /// <summary>
    /// The transform gives a weapon a place, which the jump test reads from its mark.
    /// </summary>
    private static Template Weapon(string name) => new Template(name).With(LocalTransform.At(default));

    private BossStates BossOf(string name) => battle.Get<BossTemplates>().Find(name)!.TryGet(out BossStates states) ? states : default;

    /// <summary>One who rests for 0.3 seconds, with a notice of 0.2.</summary>
    private Entity Add(Vector2 place, params BossStateDescription[] actions)
    {
        Entity boss = battle.World.Create(battle.Get<BossTemplates>().Find("boss_spindle")!);
        battle.Of<LocalTransform>(boss).Point = place;
        var idle = new BossIdleStateDescription(0.3f, 0.3f);
        battle.Of<BossStates>(boss) = new BossStates { Actions = actions, Idle = idle, Next = idle, Notice = new ShowNoticeStateDescription(null, 0.2f) };
        return boss;
    }

    private void While<T>(Entity boss, Components<T> state)
    {
        while (state.Has(boss))
        {
            battle.Steps(1);
        }
    }

    /// <summary>
    /// Stops at the first step in which the boss is in the state; While stops at the first in which
    /// he no longer is.
    /// </summary>
    private void Until<T>(Entity boss, Components<T> state)
    {
        while (!state.Has(boss))
        {
            battle.Steps(1);
        }
    }

    private Vector2 Place(Entity entity) => battle.Of<LocalTransform>(entity).Point;

    private void Move(Entity entity, Vector2 point) => battle.Of<LocalTransform>(entity).Point = point;

    private int Signs() => battle.World.Of<BossStateWeapon>().Count;
}
