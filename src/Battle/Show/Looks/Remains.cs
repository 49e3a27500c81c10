using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Physics;
using Brightloom.Vantra.Battle.Show.Arena;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>
/// What is still seen of one that was beaten. It is a picture only, an entity of its own: nobody aims at it, and with
/// nobody looking there is none.
/// </summary>
public struct Remains
{
    /// <summary>Seconds until nothing is left.</summary>
    public float Length;

    public float Age;

    /// <summary>The blow carries it on, in world units a second.</summary>
    public Vector2 Drift;

    /// <summary>The threads that keep flying out of a great one, who resists for a while.</summary>
    public BurstStyle? Threads;

    public float NextThreads;
}

/// <summary>What is left of an entity for a moment when it ends.</summary>
public struct DeathBurst
{
    public BurstStyle Style;

    /// <summary>How long a great one resists before he collapses; 0 for not at all.</summary>
    public float Resists;
}

/// <summary>Lets the beaten unravel: their picture stays for a moment, and threads fly.</summary>
public sealed class LeaveRemainsSystem(World world, Particles particles)
    : EntitySystem(world, world.With<DeathBurst, DestroyEntityTag, Appearance>().With<LocalTransform, WorldTransform>())
{
    private const float SecondsPerSize = 0.2f;
    private const float MostDrift = 5;

    // When a whole crowd falls at once, more would hide those who still stand.
    private const int MostThreads = 130;

    private readonly Components<DeathBurst> bursts = world.Of<DeathBurst>();
    private readonly Components<DestroyEntityTag> tags = world.Of<DestroyEntityTag>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<WorldTransform> places = world.Of<WorldTransform>();
    private readonly Components<Velocity> velocities = world.Of<Velocity>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = World.CreateBuffer();
        Vector2 hero = players.Count > 0 ? players.Single().Position : default;
        foreach (EntityRow row in Entities)
        {
            if (tags[row].SkipAnimation)
            {
                continue;
            }

            Appearance look = looks[row];
            Entity remains = commands.Create();
            commands.Add(remains, look with { Flash = Color.White, Threat = 0, Stretch = Vector2.One });
            commands.Add(remains, transforms[row]);
            commands.Add(remains, places[row]);
            float resists = bursts[row].Resists;
            commands.Add(remains, new Remains
            {
                Length = SecondsPerSize * MathF.Sqrt(look.Size),
                Age = -resists,
                Drift = resists > 0 ? default : DriftOf(row),
                Threads = resists > 0 ? bursts[row].Style : null,
            });
            if (particles.Count < MostThreads)
            {
                // Away from the hero, so that they never fly over his face.
                Vector2 place = transforms[row].Point;
                particles.Burst(bursts[row].Style, place, float.RadiansToDegrees((place - hero).Angle()));
            }
        }

        commands.Play();
    }

    private Vector2 DriftOf(EntityRow row)
    {
        Vector2 velocity = velocities.Has(row) ? velocities[row].Value : Vector2.Zero;
        float speed = velocity.Length();
        return speed > MostDrift ? velocity * (MostDrift / speed) : velocity;
    }
}

/// <summary>Lets <see cref="Remains"/> swell for a blink and collapse. The great tremble first, and lose their threads.</summary>
public sealed class UnravelSystem(World world, Particles particles, CameraShake shake, IPictures pictures)
    : EntitySystem(world, world.With<Remains, Appearance, LocalTransform>())
{
    private const float FlashSeconds = 0.06f;
    private const float SecondsPerThreads = 0.07f;

    /// <summary>Throws of threads with which a great one bursts, one in each direction.</summary>
    private const int LastThreads = 8;

    private static readonly Curve Width = Curve.Through((0, 1), (0.25f, 1.28f), (1, 0.5f));
    private static readonly Curve Height = Curve.Through((0, 1), (0.25f, 0.8f), (0.5f, 0.7f), (1, 0.05f));

    private readonly Template ring = Lights.Spreading(pictures);
    private readonly Template flare = Lights.Flare(pictures);
    private readonly BurstStyle sparks = Lights.Sparks(pictures) with { Count = 40, Speed = new(4, 15), Life = new(0.5f, 1.1f), Size = new(0.4f, 0.9f) };
    private readonly Components<Remains> remains = world.Of<Remains>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow row in Entities)
        {
            ref Remains body = ref remains[row];
            body.Age += Delta;
            if (body.Age < 0)
            {
                Resist(ref body, ref looks[row], transforms[row].Point);
                continue;
            }

            if (body.Threads is { } threads)
            {
                body.Threads = null;
                Burst(commands, threads, transforms[row].Point + new Vector2(0, looks[row].Raise));
            }

            float share = body.Age / body.Length;
            if (share >= 1)
            {
                commands.Destroy(row);
                continue;
            }

            ref Appearance look = ref looks[row];
            look.Stretch = new Vector2(Width.At(share), Height.At(share));
            look.Flash = Color.White.Fade(body.Age < FlashSeconds ? 0.9f : 0.4f * (1 - share));
            transforms[row].Point += body.Drift * ((1 - share) * Delta);
        }

        commands.Play();
    }

    /// <summary>The player has worked for this.</summary>
    private void Burst(CommandBuffer commands, BurstStyle threads, Vector2 place)
    {
        for (int i = 0; i < LastThreads; i++)
        {
            particles.Burst(threads, place, i * 360f / LastThreads);
        }

        particles.Burst(sparks, place);
        commands.Add(commands.Create(ring), LocalTransform.AtPoint(place));
        commands.Add(commands.Create(flare), LocalTransform.AtPoint(place));
        shake.Start(width: 0.22f, seconds: 0.4f);
    }

    private void Resist(ref Remains body, ref Appearance look, Vector2 place)
    {
        float tremble = MathF.Sin(body.Age * 55) * 0.07f;
        look.Stretch = new Vector2(1 + tremble, 1 - tremble);
        look.Flash = Color.White.Fade(0.35f + (4 * tremble));
        body.NextThreads -= Delta;
        if (body.NextThreads <= 0)
        {
            // Round and round, as a ball of yarn unwinds.
            body.NextThreads = SecondsPerThreads;
            particles.Burst(body.Threads!, place + new Vector2(0, look.Raise), body.Age * 700);
        }
    }
}
