/*
 * Keeps the number of living creeps near a wanted value while some die at random. Each update
 * first ages the dying, then marks new deaths, applies both through one command buffer, and last
 * creates replacements outside the arena. The sliders change the two public properties between
 * updates. Dying creeps keep their entity until their time runs out, but they no longer count as
 * alive.
 */
using System.Numerics;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Entities.Systems;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Physics;
using Brightloom.Engine.Transforms;

namespace Brightloom.Vantra.Tools.Screens.Crowd;

/// <summary>Lets creeps die here and there and brings new ones from outside, so that their number stays as wanted.</summary>
internal sealed class Turnover(World world) : EntitySystem(world)
{
    public const uint CreepBits = 1, HeroBits = 2;
    /// <summary>
    /// Limits births in one update, so a big jump of the wanted number is spread out: 3,000 missing
    /// creeps take at least 50 updates.
    /// </summary>
    private const int MostBirths = 60;

    private readonly Query alive = world.With<Creep>().Without<Dying>();
    private readonly Query dying = world.With<Dying, LocalTransform>();
    private readonly Components<Dying> deaths = world.Of<Dying>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<Velocity> velocities = world.Of<Velocity>();
    private readonly Components<Hero> heroes = world.Of<Hero>();
    private Rng rng = new(11);

    public int Creeps { get; set; } = 3000;

    public int DeathsPerSecond { get; set; } = 100;

    private Vector3 HeroPosition => transforms[heroes.Only()].Position;

    /// <summary>Fills the arena around the hero at once.</summary>
    public void Populate()
    {
        // Distances run from 3 to 28, so nobody starts on top of the hero, and the square root
        // keeps the creeps from crowding the middle.
        for (int i = 0; i < Creeps; i++)
        {
            Bear(3 + (MathF.Sqrt(rng.NextFloat()) * 25));
        }
    }

    protected override void OnUpdate()
    {
        // Components and entities may not change under a running query, so both loops only record,
        // and Play applies it all afterwards.
        CommandBuffer changes = World.CreateBuffer();
        Bury(changes);
        int count = alive.Count();
        Kill(count, changes);
        changes.Play();
        // The count is from before the kills, so those who die now are replaced in the next
        // update. With too many creeps the limit is negative and nobody is born.
        for (int i = 0; i < Math.Min(Creeps - count, MostBirths); i++)
        {
            Bear(rng.NextFloat(26, 30));
        }
    }

    private void Kill(int count, CommandBuffer changes)
    {
        int tooMany = count - Creeps;
        // Shares the wanted deaths among the living: 100 a second, a delta of 0.02 and 3,000
        // creeps give about 0.00067 each, or 2 deaths an update.
        float chance = DeathsPerSecond * Delta / Math.Max(count, 1);
        foreach (EntityRow creep in alive)
        {
            // The surplus dies first, whatever the draw: with 3,100 alive and 3,000 wanted, the
            // first 100 go.
            if (tooMany-- > 0 || rng.NextFloat() < chance)
            {
                changes.Add(creep, new Dying { Left = Dying.Duration });
                // Without a collider the body no longer pushes others. The chase skips the dying,
                // so the reversed, tripled velocity lasts.
                changes.Remove<Collider>(creep);
                velocities[creep].Value *= -3;
            }
        }
    }

    private void Bury(CommandBuffer changes)
    {
        foreach (EntityRow creep in dying)
        {
            ref float left = ref deaths[creep].Left;
            left -= Delta;
            // The scale falls from 1 to 0 with the time left; 0.175 of 0.35 seconds gives 0.5. The
            // clamp stops a negative scale in the last step.
            transforms[creep].Scale = Math.Max(left / Dying.Duration, 0);
            if (left <= 0)
            {
                changes.Destroy(creep);
            }
        }
    }

    /// <summary>
    /// Creates the entity at once and not through a buffer, so call it only outside the loops over
    /// queries.
    /// </summary>
    private void Bear(float distance)
    {
        Entity creep = World.Create();
        (float sin, float cos) = MathF.SinCos(rng.NextFloat(0, MathF.Tau));

        // Mostly small ones, and now and then a giant.
        float radius = 0.2f + (0.22f * rng.NextFloat()) + (rng.NextFloat() < 0.01f ? 0.7f : 0);
        World.Add(creep, LocalTransform.At(HeroPosition + (new Vector3(cos, sin, 0) * distance)));
        World.Add(creep, new Velocity());
        World.Add(creep, new Collider
        {
            Kind = ColliderKind.Body,
            Category = CreepBits,
            Mask = CreepBits | HeroBits,
            Shape = Shape.Circle(radius),
        });
        World.Add(creep, new Creep { Kind = rng.NextInt(0, CrowdArena.Kinds.Length), Speed = rng.NextFloat(2, 4), Phase = rng.NextFloat(0, 2) });
    }
}
