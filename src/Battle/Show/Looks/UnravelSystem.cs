/*
 * Ages each of the Remains and derives its whole look from the share of its length that has
 * passed: shape, flash and drift. Those whose time is up are destroyed through a command buffer,
 * played after the loop so that the query isn't changed while it is walked.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Lets <see cref="Remains"/> swell for a blink and collapse.</summary>
public sealed class UnravelSystem(World world) : EntitySystem(world)
{
    private static readonly Curve Width = Curve.Through((0, 1), (0.25f, 1.28f), (1, 0.5f));
    private static readonly Curve Height = Curve.Through((0, 1), (0.25f, 0.8f), (0.5f, 0.7f), (1, 0.05f));

    private readonly Query all = world.With<Remains, Appearance, LocalTransform>();
    private readonly Components<Remains> remains = world.Of<Remains>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow row in all)
        {
            ref Remains body = ref remains[row];
            body.Age += Delta;
            float share = body.Age / body.Length;
            // Tested before anything is drawn from the share, so the curves are only asked below
            // 1.
            if (share >= 1)
            {
                commands.Destroy(row);
                continue;
            }

            ref Appearance look = ref looks[row];
            look.Stretch = new Vector2(Width.At(share), Height.At(share));
            // The flash starts near 0.75 and has faded to 0 when three quarters of the time are
            // over.
            look.Flash = Color.White.Fade(0.75f - share);
            // The drift slows evenly to a halt, so the way covered is about half of Drift times
            // Length.
            transforms[row].Point += body.Drift * ((1 - share) * Delta);
        }

        commands.Play();
    }
}
