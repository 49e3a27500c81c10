using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Vantra.Battle.Content;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>
/// Lets a creature show what happens to it: it pops up when it appears, is squashed by blows and crouches before it rushes.
/// </summary>
public struct BodyLanguage
{
    /// <summary>Seconds since it appeared.</summary>
    public float Age;

    /// <summary>How fresh the last blow is, from 1 to 0.</summary>
    public float Pain;

    /// <summary>The colour in which it flashes.</summary>
    public Color Flash;

    /// <summary>From 0 to 1: it gathers itself for an attack, and glows as a warning.</summary>
    public float Tension;

    /// <summary>How fresh the last push is that it gave itself, from 1 to 0.</summary>
    public float Effort;

    /// <summary>Nothing has happened to it since it was last put into shape.</summary>
    internal bool IsCalm;
}

/// <summary>Gives every <see cref="Appearance"/> the shape and colour that its <see cref="BodyLanguage"/> asks for.</summary>
public sealed class BodyLanguageSystem(World world) : EntitySystem(world)
{
    private const float PopSeconds = 0.25f;
    private const float PainSeconds = 0.28f;
    private const float EffortSeconds = 0.12f;
    private const float GreatSize = 1.3f;

    /// <summary>Who burns is hit in every frame, and must neither freeze in white nor tremble.</summary>
    private const float NextFlashBelow = 0.35f;

    private static readonly Color Warning = Color.Hex("#FF3B5C");
    private static readonly Curve Pop = Curve.Of(time => Easing.At(Ease.OutBack, time));
    private static readonly Curve Width = Curve.Through((0, 1.12f), (0.2f, 1.24f), (0.6f, 0.93f), (1, 1));
    private static readonly Curve Height = Curve.Through((0, 0.88f), (0.2f, 0.76f), (0.6f, 1.08f), (1, 1));
    private static readonly Curve Glow = Curve.Through((0, 1), (0.06f / PainSeconds, 1), (0.09f / PainSeconds, 0), (1, 0));

    private readonly DamageOnCollisionSystem damage = world.Systems.Get<DamageOnCollisionSystem>();
    private readonly Query expressive = world.With<BodyLanguage, Appearance>();
    private readonly Components<BodyLanguage> bodies = world.Of<BodyLanguage>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<DamageSource> sources = world.Of<DamageSource>();

    protected override void OnUpdate()
    {
        foreach (ref readonly VisualHit hit in damage.Hits)
        {
            // The hero's wounds are shown by FeelWoundsSystem: the player must always recognize him.
            if (hit.HitTeam != TeamId.Enemy || !bodies.Has(hit.HitEntity))
            {
                continue;
            }

            // A giant in a storm of shots would flicker over half the screen, and hide what he is about to do.
            ref BodyLanguage body = ref bodies[hit.HitEntity];
            if (body.Pain <= (looks[hit.HitEntity].Size > GreatSize ? 0 : NextFlashBelow))
            {
                body.Pain = 1;
                body.Flash = HitColors.Of(sources.TryGet(hit.ShotEntity, out DamageSource source) ? source.Id : null);
            }
        }

        foreach (EntityRow row in expressive)
        {
            ref BodyLanguage body = ref bodies[row];
            bool isCalm = body is { Age: >= PopSeconds, Pain: 0, Tension: 0, Effort: 0 };
            if (isCalm && body.IsCalm)
            {
                continue;
            }

            body.IsCalm = isCalm;
            body.Age += Delta;
            body.Pain = Math.Max(0, body.Pain - (Delta / PainSeconds));
            body.Effort = Math.Max(0, body.Effort - (Delta / EffortSeconds));
            Express(body, ref looks[row]);
        }
    }

    private static void Express(in BodyLanguage body, ref Appearance look)
    {
        float pain = 1 - body.Pain;
        var shape = new Vector2(Width.At(pain), Height.At(pain));

        // A giant hardly gives way, and his face can be read also while he flashes.
        float share = Math.Min(1, GreatSize / look.Size);
        shape = Vector2.Lerp(Vector2.One, shape, share);

        shape *= new Vector2(1 + (0.22f * body.Tension), 1 - (0.28f * body.Tension));
        shape *= new Vector2(1 + (0.1f * body.Effort), 1 - (0.12f * body.Effort));
        look.Stretch = shape * Pop.At(body.Age / PopSeconds);

        // His own colours stay, so that the player knows who it is.
        look.Threat = body.Tension;
        float glow = Glow.At(pain) * MathF.Sqrt(share);
        look.Flash = glow > 0 ? body.Flash.Fade(glow) : Warning.Fade(body.Tension * 0.2f);
    }
}

/// <summary>Who is about to rush at the hero crouches first, so that the player can step aside.</summary>
public sealed class WarnBeforeRushSystem(World world) : EntitySystem(world, world.With<RunAtPlayer, BodyLanguage>())
{
    private readonly Components<RunAtPlayer> runs = world.Of<RunAtPlayer>();
    private readonly Components<BodyLanguage> bodies = world.Of<BodyLanguage>();

    protected override void OnUpdate()
    {
        foreach (EntityRow runner in Entities)
        {
            ref RunAtPlayer run = ref runs[runner];
            bool isPreparing = run is { RunCooldownTimer: <= 0, PrepareToRunDurationTime: > 0 };
            bodies[runner].Tension = isPreparing ? 1 - (run.PrepareToRunDurationTime / run.PrepareToRunDurationValue) : 0;
        }
    }
}

/// <summary>Who calls others strains itself meanwhile, so that the player sees whom to beat.</summary>
public sealed class WarnBeforeSummonsSystem(World world) : EntitySystem(world, world.With<SummonEnemy>())
{
    private readonly Components<SummonEnemy> weapons = world.Of<SummonEnemy>();
    private readonly Components<BodyLanguage> bodies = world.Of<BodyLanguage>();

    protected override void OnUpdate()
    {
        foreach (EntityRow weapon in Entities)
        {
            SummonEnemy summon = weapons[weapon];
            Entity owner = World.ParentOf(weapon);
            if (bodies.Has(owner))
            {
                bodies[owner].Tension = summon.IsSummoning ? 1 - (summon.TimeDelayBeforeSpawn / summon.SpawnDelay) : 0;
            }
        }
    }
}
