/*
 * Checks which target a weapon gets for each kind of aim, and when it is chosen. Begin sets up the
 * same scene for every test, with the hero, three creeps and a doubled skill range; AddWeapon puts
 * a weapon in the middle. A battle step then fills the Target component, which holds an entity, a
 * point or a direction. Where only the choice matters, firing is switched off before that step;
 * the test of the moment lets real shots leave instead.
 */
namespace Brightloom.Vantra.Battle.Tests.Rules.Weapons;

public sealed class AimTests
{
    private const float Quarter = MathF.PI / 2;

    /// <summary>
    /// The hero looks up from (1, 0), the weapon stands in the middle and points left; creeps are at (4, 0), (0, 5) and (-9, 0).
    /// </summary>
    [Theory]
    [InlineData(AimKind.NearestEnemy, 0, 0, 0, "4, 0")]
    [InlineData(AimKind.NearestEnemy, 0, 0, 3, "nothing")]
    [InlineData(AimKind.RandomEnemy, 0, 0.1f, 0, "4, 0")]
    [InlineData(AimKind.EnemyInFront, Quarter, 0, 0, "0, 5")]
    [InlineData(AimKind.Hero, 0, 0, 0, "1, 0")]
    [InlineData(AimKind.AroundHero, Quarter, 2, 0, "5, 0")] // The skill range doubles the radius.
    [InlineData(AimKind.NearHero, 0, 0, 0, "1, 0")]
    [InlineData(AimKind.CirclingHero, Quarter, 2, 0, "1, 4")]
    [InlineData(AimKind.AnyDirection, 2 * MathF.PI, 0, 0, "to 0, 1")] // The first of its directions is up.
    [InlineData(AimKind.HeroFacing, 0, 0, 0, "to 0, 1")]
    [InlineData(AimKind.OwnAngle, Quarter, 0, 0, "to 0, -1")]
    [InlineData(AimKind.OwnersRush, 0, 0, 0, "to 0, -1")]
    [InlineData(AimKind.None, 0, 0, 0, "nothing")]
    public void Each_way_to_aim_finds_its_target(AimKind kind, float angle, float radius, float range, string expected)
    {
        using var battle = Begin();
        battle.World.Systems.Get<FireWeaponsSystem>().Enabled = false;
        // Some rows by number: the nearest creep is 4 away, so a range of 3 finds nothing. Around
        // the hero, radius 2 doubles to 4 and leads from (1, 0) to (5, 0). The weapon's own angle,
        // half a turn plus a quarter, points down. In front means where the hero looks, so (0, 5)
        // is found and not the creep to the left.
        Entity weapon = AddWeapon(battle, new Aim { Kind = kind, Angle = angle, FirstAngle = Quarter, Radius = radius }, range);
        Entity owner = battle.World.Create();
        battle.World.Add(owner, LocalTransform.At(default));
        battle.World.Add(owner, new PushInDirection { TargetDirection = -Vector2.UnitY });
        // The rush is read from the owner, so the weapon must be attached before the step.
        battle.World.Attach(weapon, owner);
        battle.Steps(1);

        Target target = battle.Of<Target>(weapon);
        // An entity goes before a point and a point before a direction. Directions get "to" in
        // front, so that they can't pass for a point with the same numbers.
        string found = battle.World.Exists(target.Entity) ? Text(battle.Of<LocalTransform>(target.Entity).Point)
            : target.Point is { } point ? Text(point)
            : target.Direction != Vector2.Zero ? "to " + Text(target.Direction)
            : "nothing";
        Assert.Equal(expected, found);
    }

    /// <summary>The hero runs away from (1, 0) with his weapon, which needs two seconds to load.</summary>
    [Theory]
    [InlineData(AimKind.NearestEnemy)]
    [InlineData(AimKind.RandomEnemy)]
    [InlineData(AimKind.EnemyInFront)]
    [InlineData(AimKind.AroundHero)]
    [InlineData(AimKind.NearHero)]
    [InlineData(AimKind.CirclingHero)]
    public void A_target_is_chosen_when_the_shot_leaves(AimKind kind)
    {
        using TestBattle battle = Begin();
        Template slow = TestWeapon.Create().With(new Aim { Kind = kind, Angle = Quarter, Radius = 1 }).With(new Muzzle { Fan = 1 })
            .With(new ShotTimer { Salvo = 1, Cooldown = 2 }).With<MoveWithPlayerTag>();
        Entity weapon = battle.World.Create(slow);
        // 110 steps are short of the two seconds of loading, so only the first shot has left. It
        // is removed because Only expects a single one later.
        battle.Steps(110);
        Entity first = battle.World.Of<LaunchedFromWeapon>().Only();
        battle.World.Destroy(first);

        var away = new Vector2(100, 0);
        // The hero moves while the weapon is still loading. Fifteen steps later, past step 120,
        // the second shot leaves.
        battle.Of<LocalTransform>(battle.Hero).Point = away;
        battle.AddCreep(away + new Vector2(0, 3));
        battle.Steps(15);
        Entity shot = battle.World.Of<LaunchedFromWeapon>().Only();
        // Depending on the aim, the shot heads for a fixed place or for an entity.
        Vector2 target = battle.World.Of<MovingTarget>().TryGet(shot, out MovingTarget place) ? place.Position
            : battle.Of<LocalTransform>(battle.Of<MovingTargetEntity>(shot).Entity).Point;
        // The new creep is 3 away and the doubled radius is 2, so 4 covers every kind. A target
        // chosen before the move would be almost 100 away.
        Assert.InRange(Vector2.Distance(target, away), 0, 4);
    }

    [Fact]
    public void A_follower_shoots_where_its_leader_does()
    {
        using var battle = Begin();
        battle.World.Systems.Get<FireWeaponsSystem>().Enabled = false;
        Entity leader = AddWeapon(battle, new Aim { Kind = AimKind.NearestEnemy }, range: 0);
        battle.Of<ShotTimer>(leader).Value = 1;
        Entity follower = AddWeapon(battle, default, range: 0);
        // The follower gets an empty aim, so a target can only come from its leader.
        battle.World.Add(follower, new SyncTarget { Leader = leader });
        battle.Steps(1);
        // Two empty targets would be equal as well, so it must first be certain that there is one.
        Assert.True(battle.World.Exists(battle.Of<Target>(follower).Entity));
        Assert.Equal(battle.Of<Target>(leader).Entity, battle.Of<Target>(follower).Entity);
    }

    private static TestBattle Begin()
    {
        var battle = new TestBattle();
        // A change of 1 adds the whole value once more, which doubles ranges and radii.
        battle.Get<StatModifiers>().Modify(new StatChange(ModifierType.SkillRange, 1, "test"));
        battle.Of<LocalTransform>(battle.Hero).Point = new Vector2(1, 0);
        battle.Of<PlayerData>(battle.Hero).Orientation = new Vector2(0, 1);
        Array.ForEach([new Vector2(-9, 0), new(4, 0), new(0, 5)], point => battle.AddCreep(point));
        return battle;
    }

    private static Entity AddWeapon(TestBattle battle, Aim aim, float range)
    {
        Entity weapon = battle.World.Create(TestWeapon.Create().With(aim).With(new Muzzle { Fan = 1 }).With<ShotTimer>());
        // Half a turn makes the weapon point left, unlike the hero, who looks up; so it shows
        // whose direction an aim uses.
        battle.Of<LocalTransform>(weapon).Angle = MathF.PI;
        battle.Of<Weapon>(weapon).Range = range;
        return weapon;
    }

    /// <summary>
    /// Rounding a small negative number gives -0, which would be printed with its sign; adding 0
    /// makes it a plain 0.
    /// </summary>
    private static string Text(Vector2 point) => $"{MathF.Round(point.X) + 0}, {MathF.Round(point.Y) + 0}";
}
