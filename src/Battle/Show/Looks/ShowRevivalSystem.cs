/*
 * Follows the reviving flag of the hero and acts on its changes. When he goes down, a gathering
 * light is created once; while he is down, he is kept flat and glowing; when he gets up, sparks
 * and a spreading light mark the spot. The lights are recorded in a command buffer and created
 * after the loop. The state of the last update is one field of the system, so it serves one hero
 * only.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Vantra.Battle.Content;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Shows a fallen hero on the ground while light gathers around him, and lets him jump up again.</summary>
public sealed class ShowRevivalSystem(World world, Particles particles, IPictures pictures) : EntitySystem(world)
{
    private static readonly Color Glow = Color.Hex("#FFE9A8A0");
    /// <summary>
    /// Used with a minus sign, as a depth of -32.
    /// </summary>
    private const float InFront = 32;
    private static readonly Vector2 Lying = new(1.15f, 0.5f);

    private readonly Template gathering = Lights.Gathering(pictures);
    private readonly Template spreading = Lights.Spreading(pictures);
    private readonly BurstStyle sparks = Lights.Sparks(pictures);
    private readonly Query heroes = world.With<PlayerTag, Revive, Appearance>().With<LocalTransform, BodyLanguage>();
    private readonly Components<Revive> revives = world.Of<Revive>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<BodyLanguage> bodies = world.Of<BodyLanguage>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private bool isDown;

    protected override void OnUpdate()
    {
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow hero in heroes)
        {
            Vector2 place = transforms[hero].Point;
            // Must be read before isDown is overwritten, as the change between the two is what
            // starts the effects.
            bool wasDown = isDown;
            isDown = revives[hero].IsReviving;
            if (isDown)
            {
                // Stretch and flash are set again in each update while he lies, not just when he
                // falls.
                looks[hero].Stretch = Lying;
                looks[hero].Flash = Glow;
                if (!wasDown)
                {
                    commands.Add(commands.Create(gathering), LocalTransform.At(new Vector3(place, -InFront)));
                }
            }
            else if (wasDown)
            {
                // Clears all of his body language at once, so that nothing from before the fall
                // goes on when he stands.
                bodies[hero] = default;
                particles.Burst(sparks, place);
                commands.Add(commands.Create(spreading), LocalTransform.AtPoint(place));
            }
        }

        commands.Play();
    }
}
