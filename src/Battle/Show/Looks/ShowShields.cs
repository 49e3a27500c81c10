/*
 * Keeps one bubble entity for each owner of a shield and ties the two together with a ShieldBubble
 * on the owner. An owner without that component gets a bubble; as long as the shield exists, Show
 * updates its look; once the shield is gone, the bubble bursts and the tie is removed. Creating,
 * attaching and destroying are recorded in a command buffer and happen at the end of the update.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>On the owner of a shield: the bubble around it, an entity that is only seen.</summary>
internal struct ShieldBubble
{
    public Entity Bubble;

    /// <summary>How many hits of the shield it has already shown.</summary>
    public int Shown;
}

/// <summary>
/// Draws a bubble around everybody with a <see cref="Shield"/>: it gives way to blows, cracks with the first and bursts. One
/// that only lasts for a time blinks before it ends.
/// </summary>
public sealed class ShowShieldsSystem(World world, Particles particles, IPictures pictures) : EntitySystem(world)
{
    private const float Width = 1.35f;
    private const float LastSeconds = 0.8f;
    private const float Blink = 0.1f;

    private readonly BurstStyle splinters = new()
    {
        Pictures = pictures.Frames("Effects/spark"),
        Tints = [Color.Hex("#8FC7FF"), Color.White],
        Count = 9,
        Distance = new(0.6f, 0.8f),
        Speed = new(1.5f, 4),
        Drag = 0.96f,
        Life = new(0.3f, 0.5f),
        Size = new(0.2f, 0.4f),
    };

    private readonly Picture[] frames = pictures.Frames("Battle/shield");
    /// <summary>
    /// Leaving out those with a ShieldBubble is what keeps an owner from getting a second one.
    /// </summary>
    private readonly Query bare = world.With<Shield, Appearance, LocalTransform>().Without<ShieldBubble>();
    /// <summary>
    /// Doesn't ask for a Shield, because the second loop must still find owners who have just lost
    /// theirs.
    /// </summary>
    private readonly Query shown = world.With<ShieldBubble, LocalTransform>();
    private readonly Components<Shield> shields = world.Of<Shield>();
    private readonly Components<ShieldBubble> bubbles = world.Of<ShieldBubble>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<BodyLanguage> bodies = world.Of<BodyLanguage>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow owner in bare)
        {
            Entity bubble = commands.Create();
            // Attached to the owner, it sits at his place and is moved in depth by his size.
            commands.Add(bubble, LocalTransform.At(new Vector3(0, 0, -looks[owner].Size)));
            commands.Add(bubble, Appearance.Of(frames, looks[owner].Size * Width));
            commands.Add(bubble, default(BodyLanguage));
            commands.Attach(bubble, owner);
            // The owner enters the second loop only after the buffer is played, so Show first
            // meets the bubble when it has its components.
            commands.Add(owner, new ShieldBubble { Bubble = bubble });
        }

        foreach (EntityRow owner in shown)
        {
            Entity bubble = bubbles[owner].Bubble;
            if (shields.Has(owner))
            {
                Show(shields[owner], ref bubbles[owner]);
            }
            else
            {
                particles.Burst(splinters, transforms[owner].Point);
                commands.Destroy(bubble);
                // With the tie gone, a later shield makes the owner bare again and brings a new
                // bubble.
                commands.Remove<ShieldBubble>(owner);
            }
        }

        commands.Play();
    }

    private void Show(in Shield shield, ref ShieldBubble own)
    {
        ref Appearance look = ref looks[own.Bubble];
        // Cracked only if blows can destroy the shield, at least one has landed and it isn't
        // spent.
        look.Frame = shield is { CanBeDestroyed: true, IsSpent: false, Taken: > 0 } ? 1 : 0;
        // Hidden for the lower half of each 0.2 seconds: with 0.65 left the remainder is 0.05 and
        // it is hidden, with 0.75 left it is 0.15 and it is seen.
        look.IsHidden = shield.IsSpent && shield.TimeBeforeDestruction < LastSeconds && shield.TimeBeforeDestruction % (2 * Blink) < Blink;
        ref BodyLanguage body = ref bodies[own.Bubble];
        // Waits until the last jolt has died down. Hits that land meanwhile are shown as one,
        // since Shown then jumps straight to Taken.
        if (shield.Taken > own.Shown && body.Pain == 0)
        {
            own.Shown = shield.Taken;
            body.Pain = 1;
            body.Flash = Color.White.Fade(0.4f);
        }
    }
}
