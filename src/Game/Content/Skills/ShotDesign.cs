using Brightloom.Engine.Drawing;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Physics;
using Brightloom.Engine.Transforms;
using Brightloom.Vantra.Battle.Abilities.Passives;
using Brightloom.Vantra.Battle.Abilities.Shots;
using Brightloom.Vantra.Battle.Abilities.Weapons;
using Brightloom.Vantra.Battle.Core.Characters;
using Brightloom.Vantra.Battle.Core.Damage;
using Brightloom.Vantra.Battle.Core.Deaths;
using Brightloom.Vantra.Battle.Core.Looks;
using Brightloom.Vantra.Battle.Core.Movement;
using Brightloom.Vantra.Battle.Core.Rotation;
using Brightloom.Vantra.Battle.Core.Run;
using Brightloom.Vantra.Battle.Core.Sounds;

namespace Brightloom.Vantra.Content.Skills;

/// <summary>What a weapon sends into the arena.</summary>
public sealed record ShotDesign
{
    /// <summary>In front of the crowd, and those of enemies in front of everything.</summary>
    private const float HerosDepth = -20, EnemysDepth = -40;

    public required string Picture { get; init; }

    /// <summary>Width of the picture in world units.</summary>
    public required float Size { get; init; }

    /// <summary>Seconds between two frames of the picture.</summary>
    public float Step { get; init; } = 0.1f;

    /// <summary>Radius within which it hits, as a share of its size.</summary>
    public float Girth { get; init; } = 0.2f;

    /// <summary>As many times the hero's attack, or the bite of the enemy who fires it.</summary>
    public required float Damage { get; init; }

    /// <summary>Seconds until it hurts the same one again; 0 for never while the touch lasts.</summary>
    public float HitPeriod { get; init; }

    /// <summary>How many it hits before it ends; 0 for any number.</summary>
    public int Hits { get; init; } = 1;

    /// <summary>How hard it throws back.</summary>
    public float Knock { get; init; }

    /// <summary>World units a second.</summary>
    public float Speed { get; init; }

    /// <summary>Speed lost in a second, until it comes back.</summary>
    public float PullBack { get; init; }

    /// <summary>Seconds.</summary>
    public required float Life { get; init; }

    /// <summary>Turns a second.</summary>
    public float Spin { get; init; }

    /// <summary>
    /// A blow with something in the hero's hand, swept over the half circle before him; the picture is played once. It also
    /// beats away what enemies shoot.
    /// </summary>
    public bool IsSwing { get; init; }

    internal Projectile Create(string source, string sound, TeamId team, IPictures pictures)
    {
        bool isHeros = team == TeamId.Player;
        Picture[] frames = pictures.Frames(Picture);
        Template shot = new Template(source + " shot")
            .With(LocalTransform.At(default))
            .With(Appearance.Of(frames, Size))
            .With(new Collider
            {
                Kind = ColliderKind.Sensor,
                Category = isHeros ? CollisionLayers.PlayerShot : CollisionLayers.EnemyShot,
                Mask = Reacts(isHeros),
                Shape = IsSwing ? HalfCircle(Size * 0.45f) : Shape.Circle(Size * Girth),
            })
            .With(new DamageAmount { Multiplier = isHeros ? 1 : Damage, OncePerCollision = HitPeriod == 0 })
            .With(new DamageMarker { Type = IsSwing ? DamageType.Melee : DamageType.Projectile })
            .With(new DamageSource { Id = source })
            .WithItems<DamagingCollision>()
            .With(new EntitySounds { Start = sound })
            .With(new EntityLifetime(Life));
        AddFlight(shot);
        AddHits(shot);
        if (frames.Length > 1)
        {
            shot.With(new FrameAnimation { Count = frames.Length, Period = IsSwing ? Life / frames.Length : Step });
        }

        if (isHeros)
        {
            shot.With(new AdjustDamage { Multiplier = Damage })
                .With<CriticalHitChance>()
                .With<AdjustCriticalHitChance>()
                .With<MainWeaponShotTag>()
                .With<NeedEntityRandom>();
        }
        else
        {
            shot.With<DamageDestroyableTag>();
        }

        return new Projectile
        {
            Shot = shot,
            Scale = 1,
            Depth = isHeros ? HerosDepth : EnemysDepth,
            Flies = Speed > 0,
            PullBack = PullBack,
            Reach = Speed * Life,
        };
    }

    private uint Reacts(bool isHeros) => !isHeros ? CollisionLayers.Player
        : CollisionLayers.Enemy | CollisionLayers.Box | (IsSwing ? CollisionLayers.EnemyShot : 0);

    private static Shape HalfCircle(float reach) =>
        new() { HalfCore = new(0, reach * 0.45f), Radius = reach * 0.5f, Offset = new(reach * 0.45f, 0) };

    private void AddFlight(Template shot)
    {
        if (Speed > 0)
        {
            shot.With(new MoveSpeed(Speed));
        }

        if (Spin != 0)
        {
            shot.With(new Rotate(Spin * MathF.Tau));
        }

        if (IsSwing)
        {
            shot.With<AddPlayerMoveDelta>().With<IgnoresSkillDuration>().With<DamageDestroyerTag>();
        }
    }

    private void AddHits(Template shot)
    {
        if (Hits == 1)
        {
            shot.With<DestroyOnCollision>();
        }
        else if (Hits > 1)
        {
            shot.With(new CollisionHitsToDestroy(Hits));
        }

        if (HitPeriod > 0)
        {
            shot.With(new SkipDamageWeapon { Delay = HitPeriod });
        }

        if (Knock > 0)
        {
            shot.With(new ImpulseDealer { Value = Knock });
        }
    }
}
