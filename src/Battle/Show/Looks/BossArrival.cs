using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Vantra.Battle.Show.Arena;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>On a boss who has just come: he drops into the arena. Only his picture does; he himself stands where his mark was.</summary>
public struct BossArrival
{
    /// <summary>Until he lands.</summary>
    public const float FallSeconds = 0.3f;

    public float Age;
}

/// <summary>Lets a boss come down with all his weight, while the night holds its breath around him.</summary>
public sealed class ShowBossArrivalSystem(World world, Particles particles, CameraShake shake, Spotlight spotlight, IPictures pictures)
    : EntitySystem(world)
{
    private const float FallHeight = 13;
    private const float SquashSeconds = 0.4f;

    /// <summary>In all, for the dark around him.</summary>
    private const float Seconds = 0.8f;

    /// <summary>Degrees by which the dust is turned for the other side.</summary>
    private const float DustToTheLeft = -110;

    private static readonly Vector2 Falling = new(0.86f, 1.16f);
    private static readonly Curve Width = Curve.Through((0, 1.3f), (0.15f, 1.34f), (0.5f, 0.92f), (0.75f, 1.04f), (1, 1));
    private static readonly Curve Height = Curve.Through((0, 0.68f), (0.15f, 0.62f), (0.5f, 1.1f), (0.75f, 0.97f), (1, 1));
    private static readonly Curve Dusk = Curve.Through((0, 0), (0.12f, 1), (0.7f, 1), (1, 0));

    private readonly BurstStyle dust = new()
    {
        Pictures = pictures.Frames("Effects/puff"),
        Tints = [Color.Hex("#B9A8E0").Fade(0.75f), Color.Hex("#8D7CC4").Fade(0.75f)],
        Count = 13,

        // To the right and towards the player, so that it never covers the boss's face.
        Direction = new(-90, 20),
        Distance = new(1.3f, 2.1f),
        Speed = new(4, 9),
        Drag = 0.985f,
        Gravity = 0.6f,
        Life = new(0.45f, 0.8f),
        Size = new(0.7f, 1.5f),
        Growth = Curve.Through((0, 0.5f), (0.25f, 1), (1, 0.6f)),
        Opacity = Curve.Through((0, 1), (0.4f, 0.8f), (1, 0)),
    };

    private readonly Query newcomers = world.With<BossArrival, Appearance, LocalTransform>().Without<DestroyEntityTag>();
    private readonly Components<BossArrival> arrivals = world.Of<BossArrival>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        spotlight.Strength = 0;
        if (newcomers.IsEmpty)
        {
            return;
        }

        Vector2 places = default;
        int count = 0;
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow boss in newcomers)
        {
            ref float age = ref arrivals[boss].Age;
            bool hasLanded = age >= BossArrival.FallSeconds;
            age += Delta;
            Vector2 place = transforms[boss].Point;
            Pose(ref looks[boss], age);
            places += place + new Vector2(0, looks[boss].Raise);
            count++;
            spotlight.Strength = Dusk.At(age / Seconds);
            if (!hasLanded && age >= BossArrival.FallSeconds)
            {
                Vector2 feet = place - new Vector2(0, looks[boss].Size * 0.2f);
                particles.Burst(dust, feet);
                particles.Burst(dust, feet, DustToTheLeft);
                shake.Start(width: 0.3f, seconds: 0.35f);
            }

            if (age >= Seconds)
            {
                commands.Remove<BossArrival>(boss);
            }
        }

        // Twins stand in one light.
        spotlight.Place = places / count;
        commands.Play();
    }

    private static void Pose(ref Appearance look, float age)
    {
        float fallen = Math.Min(1, age / BossArrival.FallSeconds);
        look.Lift = FallHeight * (1 - (fallen * fallen));
        float settled = Math.Min(1, (age - BossArrival.FallSeconds) / SquashSeconds);
        look.Stretch = fallen < 1 ? Falling : new Vector2(Width.At(settled), Height.At(settled));
    }
}
