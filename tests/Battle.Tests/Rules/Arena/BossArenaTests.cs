/*
 * Checks the ring that closes round a boss fight, first its geometry and then its life in a
 * running battle. The geometry test needs no battle, because a boundary record works out the
 * places of its pieces by itself. The other test requests a ring, lets a bouncing ball and a
 * walking hero press against it, and then kills a boss to see the way open again. Its phases share
 * one battle and one held key, so their order matters.
 */
using Brightloom.Engine.Input;
using Brightloom.Vantra.Battle.Content;

namespace Brightloom.Vantra.Battle.Tests.Rules.Arena;

public sealed class BossArenaTests
{
    private static readonly BoundariesWavesConfig.Record Ring = new() { BoundaryType = "fence", Radius = 6, Offset = 10, SyncX = 1, SyncY = 1 };

    /// <summary>
    /// A circle with a radius of 8 and an offset of 90 gets 360 / 90 = 4 pieces, starting at the
    /// top and going counterclockwise. A rectangle takes the offset as a distance: 10 / 2 + 1 = 6
    /// pieces along the top, then three on each side below it, and none between the bottom corners
    /// because HideBottom is 1.
    /// </summary>
    [Theory]
    [InlineData(0, "0,8 -8,0 0,-8 8,0")]
    [InlineData(1, "-5,3 -3,3 -1,3 1,3 3,3 -5,-3 -5,-1 -5,1 5,-3 5,-1 5,1")]
    public void Pieces_stand_along_the_wall(int shape, string places)
    {
        var wall = new BoundariesWavesConfig.Record
        {
            ShapeType = (BoundariesWavesConfig.Shape)shape,
            Radius = 8,
            Width = 10,
            Height = 6,
            HideBottom = 1,
            Offset = shape == 0 ? 90 : 2,
        };

        // Adding 0 turns a negative zero left by rounding into a plain one, which would otherwise
        // print as "-0" and not match.
        Assert.Equal(places, string.Join(' ', wall.PlacePieces().Select(place => $"{MathF.Round(place.X) + 0},{MathF.Round(place.Y) + 0}")));
        // An offset of zero has to yield no pieces at all, rather than an endless row of them.
        wall.Offset = 0;
        Assert.Empty(wall.PlacePieces());
    }

    [Fact]
    public void The_arena_holds_the_hero_and_all_that_flies_until_the_fight_is_over()
    {
        using var battle = new TestBattle();
        battle.Of<LocalTransform>(battle.Hero).Point = new Vector2(20, 5);
        battle.Steps(1);
        var arenas = battle.World.Systems.Get<InstantiateBoundariesSystem>();
        arenas.Request(new BoundariesSpawnData(Ring, "boss_spindle", AttackModifier: 1));
        battle.Get<CreepTemplates>().Get("fat").With(new BoundaryParameters(DamagePeriod: 2, DamageMultiplier: null));
        arenas.Request(new BoundariesSpawnData(Ring, "fat", AttackModifier: 2));
        battle.Steps(2);
        // Single also proves that the two requests leave one arena. It stands where the hero was,
        // and an offset of 10 gives 360 / 10 = 36 pieces, not 72.
        BoundariesBounce arena = battle.World.Of<BoundariesBounce>().Single();
        Assert.Equal((new Vector2(20, 5), 5), (arena.Position, arena.Radius));
        Assert.Equal(36, battle.World.Of<BossBoundariesTag>().Count);
        foreach (EntityRow piece in battle.World.With<BossBoundariesTag>())
        {
            Assert.Equal((2, 1), (battle.Of<SkipDamageWeapon>(piece).Delay, battle.Of<DamageAmount>(piece).Multiplier));
        }


        // At a speed of 10 the ball would fly about 30 units in these 180 steps. The greatest
        // distance is kept from each step, since the last position alone could hide an escape.
        Entity ball = battle.AddShot(new Vector2(20, 5));
        battle.World.Add(ball, new MoveInDirection { TargetDirection = new Vector2(1, 0.3f) });
        battle.World.Add(ball, new MoveSpeed(10));
        battle.World.Add<BounceFromBossBoundariesTag>(ball);
        float farthest = 0;
        battle.Loop.Input.KeyDown(Key.D);
        for (int i = 0; i < 180; i++)
        {
            battle.Steps(1);
            farthest = Math.Max(farthest, Vector2.Distance(battle.Of<LocalTransform>(ball).Point, arena.Position));
        }

        Assert.InRange(farthest, 5, 5.5f);
        Assert.InRange(battle.Of<LocalTransform>(battle.Hero).Point.X, 23, 26);
        Assert.True(battle.Of<HitPoints>(battle.Hero).Value < 100);

        Entity boss = battle.AddCreep(new Vector2(18, 5));
        battle.World.Add<BossTag>(boss);
        battle.World.Add<DestroyEntityTag>(boss);
        battle.Steps(60);
        Assert.Equal((0, 0), (battle.World.Of<BoundariesBounce>().Count, battle.World.Of<BossBoundariesTag>().Count));
        // The key is still held down from before, so the hero walks on by himself once the ring is
        // gone.
        battle.Steps(120);
        Assert.True(battle.Of<LocalTransform>(battle.Hero).Point.X > 30);
    }
}
