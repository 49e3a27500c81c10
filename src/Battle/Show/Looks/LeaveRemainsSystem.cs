/*
 * Makes a separate entity from each dying one that has a DeathBurst, because the dying one itself
 * is about to go. The new entity gets copies of the look and both transforms, and a Remains that
 * holds how long it lasts and how it drifts. Thread particles are thrown in the same pass, as long
 * as there are not too many.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Physics;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Lets the beaten unravel: their picture stays for a moment, and threads fly.</summary>
public sealed class LeaveRemainsSystem(World world, Particles particles) : EntitySystem(world)
{
    private const float SecondsPerSize = 0.2f;
    private const float MostDrift = 5;

    // When a whole crowd falls at once, more would hide those who still stand.
    private const int MostThreads = 90;

    private readonly Query dying = world.With<DeathBurst, DestroyEntityTag, Appearance>().With<LocalTransform, WorldTransform>();
    private readonly Components<DeathBurst> bursts = world.Of<DeathBurst>();
    private readonly Components<DestroyEntityTag> tags = world.Of<DestroyEntityTag>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<WorldTransform> places = world.Of<WorldTransform>();
    private readonly Components<Velocity> velocities = world.Of<Velocity>();

    protected override void OnUpdate()
    {
        // Creations are collected here and played after the loop, so that no entities are added
        // while the query is walked through.
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow row in dying)
        {
            if (tags[row].SkipAnimation)
            {
                continue;
            }

            Appearance look = looks[row];
            Entity remains = commands.Create();
            commands.Add(remains, look with { Flash = Color.White, Stretch = Vector2.One });
            commands.Add(remains, transforms[row]);
            commands.Add(remains, places[row]);
            // The square root lets great ones last longer, but not in proportion: size 1 gives 0.2
            // seconds, size 4 gives 0.4.
            commands.Add(remains, new Remains { Length = SecondsPerSize * MathF.Sqrt(look.Size), Drift = DriftOf(row) });
            // Checked before each burst, so the last one let through may pass the limit. The
            // remains are made either way.
            if (particles.Count < MostThreads)
            {
                particles.Burst(bursts[row].Style, transforms[row].Point);
            }
        }

        commands.Play();
    }

    private Vector2 DriftOf(EntityRow row)
    {
        Vector2 velocity = velocities.Has(row) ? velocities[row].Value : Vector2.Zero;
        float speed = velocity.Length();
        // Shortens without turning: (6, 8) has speed 10 and becomes (3, 4). A speed of zero never
        // reaches the division.
        return speed > MostDrift ? velocity * (MostDrift / speed) : velocity;
    }
}
