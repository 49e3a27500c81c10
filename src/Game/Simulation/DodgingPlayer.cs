/*
 * Steers the hero in simulated battles by scoring possible directions a few times a second. Each
 * look in Get calls Choose, which first gathers dangers into a shared list, then finds the best
 * drop and the nearest prey. It weighs 16 directions and standing still by these pulls, by Fear
 * and by a little chance. The chosen way takes effect only at the following look, which gives the
 * player a reaction delay. The component lookups and queries are set up once in the constructor
 * and reused.
 */
using System.Numerics;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Physics;
using Brightloom.Engine.Transforms;
using Brightloom.Vantra.Battle.Rules.Bosses;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Deaths;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Movement;
using Brightloom.Vantra.Battle.Rules.Player;
using Brightloom.Vantra.Battle.Rules.Run;

namespace Brightloom.Vantra.Simulation;

/// <summary>
/// Steers as an ordinary player does: looks around a few times a second, keeps away from what will hurt in the next moment, and
/// goes for the best of what lies about. What he sees and how fast he reacts decide how hard the nights may be.
/// </summary>
internal sealed class DodgingPlayer : ISteeringSource
{
    /// <summary>Seconds from one look to the next, on average, and from what he sees to what his thumb does about it.</summary>
    private const float Reaction = 0.25f;

    /// <summary>
    /// Compass directions tried per look, 22.5 degrees apart; standing still comes on top of them.
    /// </summary>
    private const int Directions = 16;

    /// <summary>How far he looks for danger, and for what to take.</summary>
    private const float Sight = 7;

    /// <summary>
    /// Drops at this distance or beyond are ignored.
    /// </summary>
    private const float FarSight = 10;

    /// <summary>The gap that he likes to keep.</summary>
    private const float Comfort = 1.2f;

    private readonly World world;
    private readonly Query dealers;
    private readonly Query creeps;
    private readonly Query bosses;
    private readonly Query jumpers;
    private readonly Query drops;
    private readonly Components<TeamMarker> teams;
    private readonly Components<Collider> colliders;
    private readonly Components<WorldTransform> places;
    private readonly Components<Velocity> velocities;
    private readonly Components<MoveInDirection> flights;
    private readonly Components<MoveSpeed> speeds;
    private readonly Components<HitPoints> healths;
    private readonly Components<BossStates> bossStates;
    private readonly Components<JumpAndActivateWeaponState> jumps;
    private readonly Components<Drop> kinds;
    private readonly Components<BoxTag> boxes;
    /// <summary>
    /// Refilled at each look by LookForDanger and then read by Fear for each direction tried.
    /// </summary>
    private readonly List<Danger> dangers = [];
    private Rng rng;
    private double nextLook;
    /// <summary>
    /// The newest choice, not acted on until the next look.
    /// </summary>
    private Vector2 decision;
    /// <summary>
    /// The choice from the look before, which is what Get steers by.
    /// </summary>
    private Vector2 direction;

    public DodgingPlayer(World world, BattleRandom random)
    {
        this.world = world;
        rng = random.Next();
        // Whatever is already marked for destruction is left out, so he doesn't dodge things that
        // are about to vanish.
        dealers = world.With<Items<DamagingCollision>, TeamMarker, Collider>().With<WorldTransform>().Without<DestroyEntityTag>();
        creeps = world.With<EnemyTag, WorldTransform>().Without<DestroyEntityTag>();
        bosses = world.With<BossStates, WorldTransform>().Without<DestroyEntityTag>();
        jumpers = world.With<JumpAndActivateWeaponState>();
        // Drops already being picked up no longer attract him.
        drops = world.With<Drop, WorldTransform>().Without<DropPicking>();
        teams = world.Of<TeamMarker>();
        colliders = world.Of<Collider>();
        places = world.Of<WorldTransform>();
        velocities = world.Of<Velocity>();
        flights = world.Of<MoveInDirection>();
        speeds = world.Of<MoveSpeed>();
        healths = world.Of<HitPoints>();
        bossStates = world.Of<BossStates>();
        jumps = world.Of<JumpAndActivateWeaponState>();
        kinds = world.Of<Drop>();
        boxes = world.Of<BoxTag>();
    }

    public Steering Get()
    {
        if (world.Now >= nextLook)
        {
            // The gap between looks varies from 0.15 to 0.35 seconds (0.25 times 0.6 to 1.4).
            nextLook = world.Now + (Reaction * rng.NextFloat(0.6f, 1.4f));
            // The order matters: the old decision moves into use before the new one replaces it.
            // On the first look the old one is still zero, so he stands until the second.
            direction = decision;
            decision = Choose(world.Of<PlayerTag>().Only());
        }

        return direction == Vector2.Zero ? default : Steering.Towards(direction);
    }

    private Vector2 Choose(Entity hero)
    {
        Vector2 at = places[hero].Point;
        float speed = speeds[hero].CurrentValue;
        // Has to run before the loop, as Fear reads the list filled here.
        LookForDanger(at);
        Vector2 goal = FindGoal(at, hurt: 1 - healths[hero].Share);
        Vector2 prey = FindPrey(at);
        (Vector2 Way, float Score) best = (default, float.NegativeInfinity);
        for (int i = 0; i <= Directions; i++)
        {
            // The extra last step, i equal to Directions, stands for not moving. Its pulls are all
            // zero, so it wins only by chance and by having less to fear.
            Vector2 way = i == Directions ? Vector2.Zero : Engine.Maths.Directions.At(MathF.Tau * i / Directions);
            // The previous decision adds up to 0.3 for keeping course, which damps jitter, and the
            // random part of up to 1 makes him imperfect. Fear takes the full step at his current
            // speed.
            float score = Vector2.Dot(way, goal) + (0.3f * Vector2.Dot(way, decision)) + rng.NextFloat(0, 1) - Fear(at, way * speed, out bool isSafe);
            // Prey counts only on ways that keep clear of danger, so he doesn't run into a crowd
            // to attack it.
            score += isSafe ? Vector2.Dot(way, prey) : 0;
            best = score > best.Score ? (way, score) : best;
        }

        return best.Way;
    }

    /// <summary>How much it would hurt to go on like this for the next three quarters of a second.</summary>
    private float Fear(Vector2 at, Vector2 velocity, out bool isSafe)
    {
        // With no dangers the nearest gap stays at its huge start value, and the way counts as
        // safe.
        float fear = 0, nearest = float.MaxValue;
        for (int moment = 1; moment <= 3; moment++)
        {
            float seconds = moment * 0.25f;
            Vector2 me = at + (velocity * seconds);
            foreach (Danger danger in dangers)
            {
                float gap = Vector2.Distance(danger.Place + (danger.Velocity * seconds), me) - danger.Radius;
                nearest = Math.Min(nearest, gap);
                // Sooner moments weigh more. A gap below 0.15 counts as a hit worth 5; above that,
                // fear falls evenly to 0 at the comfort gap. A danger of weight 2 with a gap of
                // 0.6 at the second moment adds 2 / 2 * 0.3 = 0.3, while a hit at the first adds
                // 10.
                fear += danger.Weight / moment * (gap < 0.15f ? 5 : Math.Max(0, 0.6f * (Comfort - gap) / Comfort));
            }
        }

        isSafe = nearest > 2;
        return fear;
    }

    private void LookForDanger(Vector2 at)
    {
        dangers.Clear();
        foreach (EntityRow dealer in dealers)
        {
            Vector2 place = places[dealer].Point;
            if (teams[dealer].TeamId == TeamId.Enemy && Vector2.DistanceSquared(place, at) < Sight * Sight)
            {
                // A dealer without hit points is taken for a shot and weighs twice as much as a
                // body.
                bool isShot = !healths.Has(dealer);
                Shape shape = colliders[dealer].Shape;
                // The absolute value keeps a negative horizontal scale from shrinking the radius.
                float radius = 0.42f + ((shape.Radius + shape.HalfCore.X) * Math.Abs(places[dealer].Scale.X));
                dangers.Add(new Danger(place, VelocityOf(dealer), radius, isShot ? 2 : 1));
            }
        }

        // What a boss announces is meant for where the hero stands now.
        foreach (EntityRow boss in bosses)
        {
            if (bossStates[boss].Pose is BossPose.Warning or BossPose.Hidden)
            {
                Vector2 way = at - places[boss].Point;
                for (int i = 0; i <= 8; i++)
                {
                    // Lays nine resting dangers along the line from boss to hero. Step 7 falls on
                    // the hero and step 8 a seventh of the way beyond, so backing straight off
                    // doesn't clear the line at once.
                    dangers.Add(new Danger(places[boss].Point + (way * i / 7), default, 1.3f, 1.5f));
                }
            }
        }

        foreach (EntityRow jumper in jumpers)
        {
            // The danger is placed where the jump ends, not where the jumper is now.
            dangers.Add(new Danger(jumps[jumper].To, default, 3, 2));
        }
    }

    /// <summary>
    /// Directed movers get their speed along the target direction; others use their plain velocity,
    /// and those with neither count as standing still.
    /// </summary>
    private Vector2 VelocityOf(EntityRow dealer) =>
        flights.Has(dealer) && speeds.Has(dealer) ? flights[dealer].TargetDirection.Direction() * speeds[dealer].CurrentValue
        : velocities.Has(dealer) ? velocities[dealer].Value
        : Vector2.Zero;

    /// <summary>The way to the best that lies about, the longer the more it is worth.</summary>
    private Vector2 FindGoal(Vector2 at, float hurt)
    {
        (Vector2 Way, float Worth) best = default;
        foreach (EntityRow drop in drops)
        {
            Vector2 way = places[drop].Point - at;
            // Distance lowers the worth, and the added 1.5 keeps the division finite for a drop
            // right underfoot. A box worth 30 at distance 4.5 scores 30 / 6 = 5.
            float worth = WorthOf(kinds[drop].Kind, hurt) / (way.Length() + 1.5f);
            if (worth > best.Worth && way.LengthSquared() < FarSight * FarSight)
            {
                best = (way, worth);
            }
        }

        // Worth is capped at 3 before scaling, so the factor never exceeds 6.6. A hit soon ahead
        // can therefore still outweigh even the best drop.
        return best.Way.Direction() * Math.Min(best.Worth, 3) * 2.2f;
    }

    /// <summary>
    /// Healing gains value with missing health: a PercentToAdd of 30 is worth 3 at full health and
    /// 3 + 15 = 18 at half.
    /// </summary>
    private static float WorthOf(IDrop drop, float hurt) => drop switch
    {
        ExperienceDroppable bead => bead.Experience,
        HealDroppable tea => 3 + (tea.PercentToAdd * hurt),
        SkillBoxDroppable or GoldBoxDroppable => 30,
        MagnetDroppable => 10,
        _ => 6,
    };

    /// <summary>Weapons only reach what is near; boxes are broken in passing.</summary>
    private Vector2 FindPrey(Vector2 at)
    {
        // So large that its squared length overflows to infinity, so the first creep at a finite
        // distance replaces it.
        Vector2 nearest = new(float.MaxValue / 4);
        foreach (EntityRow creep in creeps)
        {
            // Halving the way makes a box seem nearer without turning its direction: a box 4 away
            // counts as 2 and beats a creep 3 away.
            Vector2 way = (places[creep].Point - at) * (boxes.Has(creep) ? 0.5f : 1);
            nearest = way.LengthSquared() < nearest.LengthSquared() ? way : nearest;
        }

        // With no creeps the huge start value fails this test, and there is no pull at all.
        return nearest.X < FarSight * 2 ? nearest.Direction() : Vector2.Zero;
    }

    /// <summary>
    /// A circle that moves in a straight line at constant velocity, which is how Fear projects it
    /// ahead. Weight scales the fear it causes.
    /// </summary>
    private readonly record struct Danger(Vector2 Place, Vector2 Velocity, float Radius, float Weight);
}
