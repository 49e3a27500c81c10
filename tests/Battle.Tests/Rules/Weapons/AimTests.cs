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
        Entity weapon = AddWeapon(battle, new Aim { Kind = kind, Angle = angle, FirstAngle = Quarter, Radius = radius }, range);
        Entity owner = battle.World.Create();
        battle.World.Add(owner, LocalTransform.At(default));
        battle.World.Add(owner, new PushInDirection { TargetDirection = -Vector2.UnitY });
        battle.World.Attach(weapon, owner);
        battle.Steps(1);

        Target target = battle.Of<Target>(weapon);
        string found = battle.World.Exists(target.Entity) ? Text(battle.Of<LocalTransform>(target.Entity).Point)
            : target.Point is { } point ? Text(point)
            : target.Direction != Vector2.Zero ? "to " + Text(target.Direction)
            : "nothing";
        Assert.Equal(expected, found);
    }

    [Fact]
    public void A_target_is_kept_until_it_dies_or_another_comes_nearer_than_it_was()
    {
        using var battle = Begin();
        Entity weapon = AddWeapon(battle, new Aim { Kind = AimKind.NearestEnemy }, range: 0);
        battle.Steps(1);
        Entity first = battle.Of<Target>(weapon).Entity;
        battle.Of<LocalTransform>(first).Point = new Vector2(8, 0);
        battle.Steps(1);
        Assert.Equal(first, battle.Of<Target>(weapon).Entity);

        Entity near = battle.AddCreep(new Vector2(3, 0));
        battle.Steps(1);
        Assert.Equal(near, battle.Of<Target>(weapon).Entity);

        battle.World.Add(near, default(DestroyEntityTag));
        battle.Steps(2);
        Assert.Equal(new Vector2(0, 5), battle.Of<LocalTransform>(battle.Of<Target>(weapon).Entity).Point);
    }

    [Fact]
    public void A_follower_shoots_where_its_leader_does()
    {
        using var battle = Begin();
        Entity leader = AddWeapon(battle, new Aim { Kind = AimKind.NearestEnemy }, range: 0);
        Entity follower = AddWeapon(battle, default, range: 0);
        battle.World.Add(follower, new SyncTarget { Leader = leader });
        battle.Steps(1);
        Assert.True(battle.World.Exists(battle.Of<Target>(follower).Entity));
        Assert.Equal(battle.Of<Target>(leader).Entity, battle.Of<Target>(follower).Entity);
    }

    private static TestBattle Begin()
    {
        var battle = new TestBattle();
        battle.Get<StatModifiers>().Modify(new StatChange(ModifierType.SkillRange, 1, "test"));
        battle.Of<LocalTransform>(battle.Hero).Point = new Vector2(1, 0);
        battle.Of<PlayerData>(battle.Hero).Orientation = new Vector2(0, 1);
        Array.ForEach([new Vector2(-9, 0), new(4, 0), new(0, 5)], point => battle.AddCreep(point));
        return battle;
    }

    private static Entity AddWeapon(TestBattle battle, Aim aim, float range)
    {
        Entity weapon = battle.World.Create(TestWeapon.Create().With(aim).With(new Muzzle { Fan = 1 }).With(new ShotTimer { Value = 100 }));
        battle.Of<LocalTransform>(weapon).Angle = MathF.PI;
        battle.Of<Weapon>(weapon).Range = range;
        return weapon;
    }

    private static string Text(Vector2 point) => $"{MathF.Round(point.X) + 0}, {MathF.Round(point.Y) + 0}";
}
