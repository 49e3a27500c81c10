using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Vantra.Battle.Show.Sounds;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>On a precious drop: it stands upright, and bobs while it waits.</summary>
public struct Bob;

/// <summary>Lets drops hop out of the fallen, bob, and rise to the hero above everybody's heads.</summary>
public sealed class ShowDropsSystem(World world) : EntitySystem(world)
{
    private const float HopHeight = 0.9f;
    private const float BobHeight = 0.07f;
    private const float BobSeconds = 1.2f;

    /// <summary>In front of creeps and shots, behind what enemies shoot.</summary>
    private const float InFront = -30;

    /// <summary>Nearer to the hero than this they shrink, so that a rain of beads never covers his face.</summary>
    private const float FullSizeFrom = 2;
    private const float LeastSize = 0.4f;

    private static readonly Curve Hop = Curve.Of(time => time < 0.75f ? Arc(time / 0.75f) : 0.22f * Arc((time - 0.75f) / 0.25f));
    private static readonly Curve Width = Curve.Through((0, 0.4f), (0.3f, 0.9f), (0.7f, 0.9f), (0.78f, 1.2f), (1, 1));
    private static readonly Curve Height = Curve.Through((0, 0.4f), (0.3f, 1.15f), (0.7f, 1.1f), (0.78f, 0.8f), (1, 1));

    private readonly Query hopping = world.With<AnimatedSpawn, Appearance>();
    private readonly Query bobbing = world.With<Bob, Appearance, LocalTransform>().Without<AnimatedSpawn, DropPicking>();
    private readonly Query called = world.With<DropPicking, Appearance, LocalTransform>();
    private readonly Components<AnimatedSpawn> hops = world.Of<AnimatedSpawn>();
    private readonly Components<DropPicking> flights = world.Of<DropPicking>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private readonly Components<Bob> precious = world.Of<Bob>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        foreach (EntityRow drop in hopping)
        {
            float share = hops[drop].Share;
            ref Appearance look = ref looks[drop];
            look.Lift = HopHeight * Hop.At(share);
            look.Stretch = new Vector2(Width.At(share), Height.At(share));
            look.IsFlat = share >= 1 && !precious.Has(drop);
        }

        foreach (EntityRow drop in bobbing)
        {
            // Not all in step.
            float turn = (float)(World.Now / BobSeconds) + transforms[drop].Position.X;
            looks[drop].Lift = BobHeight * (1 + MathF.Sin(turn * MathF.Tau));
        }

        Vector2 hero = players.Count > 0 ? players.Single().Position : default;
        foreach (EntityRow drop in called)
        {
            if (flights[drop].Age > 0)
            {
                transforms[drop].Position.Z = InFront;
                ref Appearance look = ref looks[drop];
                (look.IsFlat, look.IsInNight, look.Tint, look.Shadow) = (false, false, Color.White, 0);
                float distance = Vector2.Distance(transforms[drop].Point, hero);
                look.Stretch = new Vector2(Math.Clamp(distance / FullSizeFrom, LeastSize, 1));
            }
        }
    }

    private static float Arc(float time) => 4 * time * (1 - time);
}

/// <summary>Lets what the hero picks up glitter and sound. Beads that come in a row climb a scale together.</summary>
public sealed class ShowPickUpsSystem(World world, BattleSounds sounds, Particles particles, IPictures pictures) : EntitySystem(world)
{
    /// <summary>Half tones above the first note: five to the octave, so that no two of them clash.</summary>
    private static readonly int[] Scale = [0, 2, 4, 7, 9, 12, 14, 16, 19, 21, 24];

    /// <summary>Seconds between two notes; more beads than that sound as one.</summary>
    private const double NoteLength = 0.075;

    /// <summary>Seconds without a bead after which the scale begins anew.</summary>
    private const double Breath = 0.7;

    private readonly PickUpDropsSystem pickUps = world.Systems.Get<PickUpDropsSystem>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private readonly BurstStyle glitter = Lights.Sparks(pictures) with { Count = 3, Speed = new(1, 2.5f), Life = new(0.2f, 0.35f), Size = new(0.15f, 0.3f) };
    private readonly BurstStyle sparks = Lights.Sparks(pictures) with { Count = 10, Speed = new(2, 5), Life = new(0.3f, 0.5f), Size = new(0.2f, 0.45f) };
    private double lastNote = double.MinValue;
    private int note;

    protected override void OnUpdate()
    {
        if (pickUps.Taken.IsEmpty || players.Count == 0)
        {
            return;
        }

        Vector2 hero = players.Single().Position;
        foreach ((IDrop kind, _) in pickUps.Taken)
        {
            if (kind is ExperienceDroppable)
            {
                PlayNote(hero);
            }
            else
            {
                sounds.Play(SoundOf(kind), hero);
                particles.Burst(sparks, hero);
            }
        }
    }

    private static string SoundOf(IDrop kind) => kind switch
    {
        GoldDroppable => "gold",
        HealDroppable => "tea",
        MagnetDroppable => "magnet",
        BombDroppable => "bomb",
        _ => "eqp_reward_collect",
    };

    private void PlayNote(Vector2 hero)
    {
        double rest = World.Now - lastNote;
        if (rest < NoteLength)
        {
            return;
        }

        // At the top it stays between the last two, as long as more come.
        note = rest > Breath ? 0 : note + 1 < Scale.Length ? note + 1 : Scale.Length - 2;
        lastNote = World.Now;
        sounds.Play("experience", hero, Scale[note]);
        particles.Burst(glitter, hero);
    }
}
