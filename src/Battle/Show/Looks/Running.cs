/*
 * Turns the hero's movement into two effects: a jolt of effort in his body language when he starts
 * or turns sharply, and puffs of dust at a steady pace. OnUpdate compares the way he faces with a
 * smoothed heading that it carries from frame to frame. Standing still clears heading and dust
 * timer, so the first frame of a new run gives both effects at once. Both fields belong to the
 * system and not to the entity, so the code counts on a single hero.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Gives the hero's steps weight: dust flies behind him, and he is squashed when he starts or turns round.</summary>
public sealed class RunningSystem(World world, Particles particles, IPictures pictures)
    : EntitySystem(world, world.With<PlayerData, BodyLanguage>())
{
    private const float DustPeriod = 0.21f;
    private const float Feet = 0.75f;

    private readonly BurstStyle dust = new()
    {
        Pictures = pictures.Frames("Effects/puff"),
        Tints = [Color.Hex("#B9A8E0").Fade(0.4f)],
        Count = 3,
        Distance = new(0.1f, 0.25f),
        Speed = new(0.4f, 1.4f),
        Direction = new(-45, 45),
        Drag = 0.9f,
        Gravity = 0.8f,
        Life = new(0.3f, 0.45f),
        Size = new(0.2f, 0.42f),
        Growth = Curve.Through((0, 0.4f), (0.4f, 1), (1, 0.7f)),
        Opacity = Curve.Through((0, 1), (1, 0)),
    };

    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private readonly Components<BodyLanguage> bodies = world.Of<BodyLanguage>();
    private float untilDust;

    /// <summary>Where he ran of late; zero while he stands.</summary>
    private Vector2 heading;

    protected override void OnUpdate()
    {
        foreach (EntityRow hero in Entities)
        {
            PlayerData player = players[hero];
            if (!player.MovedInThisFrame)
            {
                heading = Vector2.Zero;
                untilDust = 0;
                continue;
            }

            Vector2 way = player.Orientation.Direction();
            // After a stand heading is zero and the dot is 0, below 0.3, so starting counts as a
            // turn.
            if (Vector2.Dot(way, heading) < 0.3f)
            {
                bodies[hero].Effort = 1;
                // Without this jump the test would hold for several frames and set the effort
                // again in each.
                heading = way;
            }

            // Heading trails behind, about 13 percent of the way per frame at 60 frames a second,
            // so a slow curve stays above the limit. The cap at 1 keeps a long frame from
            // overshooting.
            heading = Vector2.Lerp(heading, way, Math.Min(1, 8 * Delta));
            untilDust -= Delta;
            if (untilDust <= 0)
            {
                untilDust = DustPeriod;
                // The style spreads 45 degrees to either side of this angle, which points against
                // his run.
                particles.Burst(dust, player.Position - new Vector2(0, Feet), float.RadiansToDegrees((-way).Angle()));
            }
        }
    }
}
