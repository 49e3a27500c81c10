/*
 * Checks how creeps, shots and orbiting things move, by stepping a TestBattle and reading
 * velocity, place or direction. Each test puts together entities from the components it is about,
 * so that one behaviour shows by itself. The hero stands at the origin, and 60 steps make one
 * second, from which the expected distances and phases follow.
 */
using Brightloom.Engine.Physics;

namespace Brightloom.Vantra.Battle.Tests.Rules.Movement;

public sealed class MovementTests
{
    [Theory]
    [InlineData(0.5f, 0)] // It stands still to warn.
    [InlineData(2, 7)]
    [InlineData(4, 1.7f)]
    [InlineData(6.5f, 0)]
    [InlineData(8, 7)]
    public void A_creep_that_rushes_stops_runs_and_rests(float seconds, float speed)
    {
        using var battle = new TestBattle();
        Entity creep = battle.AddCreep(new Vector2(40, 0));
        battle.World.Add(creep, default(ChasePlayer));
        battle.World.Add(creep, new RunAtPlayer(cooldown: 3, prepare: 1, duration: 2, speed: 7));
        // One round takes 1 + 2 + 3 = 6 seconds: warning until 1, running until 3, then walking at
        // 1.7 until 6, where the next warning begins. So 6.5 is a pause again and 8 lies in the
        // second run. At 8 seconds it has covered about 26 of the 40 units, so it still moves
        // towards negative X.
        battle.Steps((int)(seconds * 60));
        Assert.Equal(-speed, battle.Of<Velocity>(creep).Value.X, 3);
    }

    [Theory]
    [InlineData(5, 0)]
    [InlineData(2, 3)]
    public void A_strong_blow_throws_a_creep_away_from_the_hero(float withstands, float speed)
    {
        using var battle = new TestBattle();
        Entity creep = battle.AddCreep(new Vector2(0, 5));
        battle.World.Add(creep, default(ChasePlayer));
        // Without a pace of its own, the creep's velocity shows nothing but the blow.
        battle.Of<MoveSpeed>(creep).BaseValue = 0;
        // What the creep withstands is taken off the blow: 5 - 2 leaves a speed of 3, and 5 - 5
        // leaves none.
        battle.Of<ImpulseTaker>(creep).Value = withstands;
        Entity shot = battle.AddShot(new Vector2(0.3f, 5), oncePerCollision: true);
        battle.World.Add(shot, new ImpulseDealer { Value = 5 });

        battle.Steps(20);
        Assert.Equal(speed, battle.Of<Velocity>(creep).Value.Length(), 3);
        // The creep stands at Y 5 above the hero, so away from him means positive Y; the equal
        // sign is for the creep that doesn't move.
        Assert.True(battle.Of<Velocity>(creep).Value.Y >= 0);
        battle.Steps(20);
        Assert.Equal(0, battle.Of<Velocity>(creep).Value.Length(), 3);
    }

    [Fact]
    public void Flying_things_turn_back_at_their_limits()
    {
        using var battle = new TestBattle();
        Entity inRect = Fly(new Vector2(1, 0.3f));
        battle.World.Add<Items<BounceRect>>(inRect);
        // Each rectangle limits one axis and is far too wide on the other, so both must work
        // together: half of 8 keeps X within 4, half of 4 keeps Y within 2.
        battle.Of<Items<BounceRect>>(inRect).Add(new BounceRect(new Vector2(8, 100), Vector2.Zero));
        battle.Of<Items<BounceRect>>(inRect).Add(new BounceRect(new Vector2(100, 4), Vector2.Zero));
        Entity inCircle = Fly(new Vector2(1, 0.3f));
        battle.World.Add<Items<BounceCircle>>(inCircle);
        battle.Of<Items<BounceCircle>>(inCircle).Add(new BounceCircle(3, Vector2.Zero));

        for (int i = 0; i < 300; i++)
        {
            battle.Steps(1);
            Vector2 rect = Place(inRect);
            // At speed 10 a frame covers about 0.17, so a thing may be slightly past its limit
            // before it turns; 0.3 allows for that.
            Assert.True(Math.Abs(rect.X) < 4.3f && Math.Abs(rect.Y) < 2.3f && Place(inCircle).Length() < 3.3f);
        }

        Entity Fly(Vector2 direction)
        {
            Entity entity = battle.World.Create();
            battle.World.Add(entity, LocalTransform.AtPoint(Vector2.Zero));
            battle.World.Add(entity, new MoveSpeed(10));
            battle.World.Add(entity, new MoveInDirection { TargetDirection = direction });
            return entity;
        }

        Vector2 Place(Entity entity) => battle.Of<LocalTransform>(entity).Point;
    }

    [Fact]
    public void Side_walls_of_a_stage_turn_flying_things_back()
    {
        using var battle = new TestBattle();
        // Only X gets limits, and Y stays open.
        battle.World.Add(battle.World.Create(), StageBoundariesData.Unrestricted with { MinX = 10, MaxX = 20 });
        Entity shot = battle.World.Create();
        battle.World.Add(shot, LocalTransform.AtPoint(new Vector2(15, 0)));
        battle.World.Add(shot, new MoveSpeed(6));
        battle.World.Add(shot, new MoveInDirection { TargetDirection = new Vector2(1, 1) });
        battle.World.Add(shot, default(BounceFromLevelBoundariesTag));
        for (int i = 0; i < 300; i++)
        {
            battle.Steps(1);
            Assert.InRange(battle.Of<LocalTransform>(shot).Point.X, 9.9f, 20.1f);
        }

        // Five seconds at speed 6 make 30 units, about 21 of them along Y on this diagonal. A wall
        // that also turned Y round would keep the shot below 20.
        Assert.True(battle.Of<LocalTransform>(shot).Point.Y > 20);
    }

    [Theory]
    [InlineData(0, -1, 1, 1)]
    [InlineData(-1, 0, 1, -1)] // Its way already leads away from there.
    public void A_shot_jumps_off_whom_it_hits(float targetX, float targetY, float x, float y)
    {
        using var battle = new TestBattle();
        battle.AddCreep(new Vector2(5 + (targetX * 0.6f), targetY * 0.6f));
        Entity shot = battle.AddShot(new Vector2(5, 0), oncePerCollision: true);
        battle.World.Add(shot, default(BounceOnHit));
        battle.World.Add(shot, new MoveInDirection { TargetDirection = new Vector2(1, -1) });
        battle.Steps(3);
        // For directions of length 1 the product with (1, 1) can reach 1.414, so 1.4 leaves room
        // for about eight degrees. The creep below turns (1, -1) into (1, 1); the one behind
        // leaves it as it was.
        Assert.True(Vector2.Dot(new Vector2(x, y), battle.Of<MoveInDirection>(shot).TargetDirection) > 1.4f);
    }

    [Fact]
    public void Homing_shots_find_their_target_and_orbits_close()
    {
        using var battle = new TestBattle();
        Entity shot = battle.World.Create();
        battle.World.Add(shot, LocalTransform.AtPoint(Vector2.Zero));
        battle.World.Add(shot, new MoveSpeed(6));
        // Both shots set out at a right angle to their target, so they can't reach it without
        // turning.
        battle.World.Add(shot, new MoveInDirection { TargetDirection = new Vector2(0, 1) });
        battle.World.Add(shot, new TargetFactor { Value = 4 });
        battle.World.Add(shot, new MovingTarget { Position = new Vector2(8, 0) });
        Entity late = battle.World.Create();
        battle.World.Add(late, LocalTransform.AtPoint(Vector2.Zero));
        battle.World.Add(late, new MoveSpeed(6));
        battle.World.Add(late, new MoveInDirection { TargetDirection = new Vector2(0, 1) });
        battle.World.Add(late, new TimeBasedRotateToTargetFactor { MinDelay = 0.1f, MaxDelay = 0.2f });
        battle.World.Add(late, new MovingTarget { Position = new Vector2(8, 0) });
        Entity moon = battle.World.Create();
        battle.World.Add(moon, LocalTransform.AtPoint(new Vector2(2, 0)));
        battle.World.Add(moon, default(MoveInDirection));
        // Half a turn per second brings the moon back to (2, 0) after the 120 frames. Its
        // direction then points from the centre outwards, not along the orbit.
        battle.World.Add(moon, new RotateAroundPoint { Speed = MathF.PI });

        float nearest = float.MaxValue, nearestLate = float.MaxValue;
        for (int i = 0; i < 120; i++)
        {
            battle.Steps(1);
            // The closest approach counts, because a shot may fly past its target before the loop
            // ends.
            nearest = Math.Min(nearest, Vector2.Distance(battle.Of<LocalTransform>(shot).Point, new Vector2(8, 0)));
            nearestLate = Math.Min(nearestLate, Vector2.Distance(battle.Of<LocalTransform>(late).Point, new Vector2(8, 0)));
        }

        Assert.True(nearest < 0.2f && nearestLate < 0.2f, $"they came only within {nearest} and {nearestLate}");
        Assert.True(Vector2.Distance(new Vector2(2, 0), battle.Of<LocalTransform>(moon).Point) < 0.01f);
        Assert.True(Vector2.Distance(new Vector2(1, 0), battle.Of<MoveInDirection>(moon).TargetDirection) < 0.01f);
    }
}
