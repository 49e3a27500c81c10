using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Physics;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Battle.Show.Sounds;

namespace Brightloom.Vantra.Battle.Content.Skills;

/// <summary>What a weapon sends into the arena.</summary>
public sealed record ShotDesign
{
    /// <summary>In front of the crowd, and those of enemies in front of everything.</summary>
    private const float HerosDepth = -20, EnemysDepth = -40;

    /// <summary>Behind all else that lies on the ground: what is to be collected, and where a blow will fall.</summary>
    private const float GroundDepth = 50;

    /// <summary>Wider than this a blast or a swing lies below the crowd, so that nobody in it is lost from sight.</summary>
    private const float Great = 4;

    /// <summary>The ground shines through a great swing.</summary>
    private const float GreatSwingOpacity = 0.65f;

    /// <summary>Through what flies and is wider than this shines the face of the boss behind it.</summary>
    private const float Large = 2.5f;

    private const float LargeOpacity = 0.6f;

    /// <summary>The share of the main weapon's hits that are critical. All else has only the luck that the hero's stats give it.</summary>
    private const float MainWeaponLuck = 0.05f;

    private static readonly Color Warmth = Color.Hex("#FF8A3D").Fade(0.15f);

    public required string Picture { get; init; }

    /// <summary>Width of the picture in world units.</summary>
    public required float Size { get; init; }

    /// <summary>Seconds between two frames of the picture, if it goes round.</summary>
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

    /// <summary>Until it has its full size; 0 for at once.</summary>
    public float GrowSeconds { get; init; }

    /// <summary>Turns a second.</summary>
    public float Spin { get; init; }

    /// <summary>
    /// A blow with something in the hero's hand, swept over the half circle before him; the picture is played once. It also
    /// beats away what enemies shoot.
    /// </summary>
    public bool IsSwing { get; init; }

    /// <summary>Hurts only in its first moment, the picture is played once in its whole life.</summary>
    public bool IsBlast { get; init; }

    /// <summary>Keeps the way it was drawn.</summary>
    public bool IsUpright { get; init; }

    /// <summary>Lies below the creatures.</summary>
    public bool IsFlat { get; init; }

    /// <summary>Share of its size by which the picture is raised over the place where it hits.</summary>
    public float Lift { get; init; }

    /// <summary>Degrees by which the picture is turned against the flight.</summary>
    public float Turn { get; init; }

    /// <summary>Hangs on the weapon and turns with it.</summary>
    public bool StaysWithWeapon { get; init; }

    /// <summary>Speed that it gains downwards in a second.</summary>
    public float Gravity { get; init; }

    /// <summary>Turns back at the edges of the picture.</summary>
    public bool BouncesAtEdge { get; init; }

    /// <summary>Turns back from everybody it hits.</summary>
    public bool BouncesOffEnemies { get; init; }

    /// <summary>How eagerly it turns towards its target.</summary>
    public float Homing { get; init; }

    /// <summary>Degrees a second in which it turns, clockwise, from one enemy to the next.</summary>
    public float Hunting { get; init; }

    /// <summary>Circles the place where the hero stood, further and further out. In turns a second.</summary>
    public float Spiral { get; init; }

    /// <summary>Creeps after the hero.</summary>
    public bool FollowsHero { get; init; }

    /// <summary>The share of their speed that it takes from those inside.</summary>
    public float Slowing { get; init; }

    /// <summary>Is thrown at a place in a high arc and ends there.</summary>
    public bool EndsAtTarget { get; init; }

    /// <summary>Is thrown high at a place that is marked meanwhile, and lands there when its life ends.</summary>
    public bool IsLob { get; init; }

    /// <summary>What it leaves where it ends.</summary>
    public EndDesign[] Ends { get; init; } = [];

    /// <summary>A weapon that it takes along.</summary>
    public WeaponDesign? Weapon { get; init; }

    /// <param name="source">The skill or enemy that fires it, to whom its damage is counted.</param>
    /// <param name="sound">What follows "weapon." in SoundTable.json.</param>
    internal Projectile Create(string source, string? sound, TeamId team, bool isMain, IPictures pictures)
    {
        bool isHeros = team == TeamId.Player, isGreat = isHeros && Size > Great && (IsBlast || IsSwing);
        bool liesOnGround = IsFlat || isGreat;
        bool isLarge = isHeros && !liesOnGround && !IsBlast && Size > Large;
        Color tint = Color.White.Fade(isGreat && IsSwing ? GreatSwingOpacity : isLarge ? LargeOpacity : 1);
        Picture[] frames = pictures.Frames(Picture);
        Template shot = new Template(source + " shot")
            .With(LocalTransform.At(default))
            .With(Appearance.Of(frames, Size) with
            {
                Lift = Lift * Size,
                IsFlat = liesOnGround,
                Shadow = EndsAtTarget || IsLob ? Size / 2 : 0,
                Halo = isHeros && !liesOnGround ? Warmth : default,
                Tint = tint,
            })
            .With(new EntityLifetime(Life));
        if (sound is not null)
        {
            shot.With(new EntitySounds { Start = "weapon." + sound, Bounce = BouncesAtEdge ? "weapon.bounce" : null });
        }

        if (isHeros && Life > 1 && !EndsAtTarget)
        {
            // What stays for longer comes and goes softly. Not so the enemies': danger is as large as it looks.
            shot.With(new LookChange(0.15f) { FromSize = 0.3f, Growth = Ease.OutBack, FromTint = tint, ToTint = tint }).With<ShrinksAtEnd>();
        }

        if (isGreat && IsBlast)
        {
            // What would blind the player begins as a glow, and lets the ground shine through.
            shot.With(new LookChange(Life / 6) { Delay = Life / 3, FromTint = Color.White.Fade(0.45f), ToTint = Color.White.Fade(0.7f) });
        }

        AddFlight(shot);
        AddTricks(shot, isHeros);
        AddEnds(shot, source, team, pictures);
        if (Damage > 0 || Hits > 0)
        {
            AddHits(shot, source, isHeros, isMain);
        }
        else if (!isHeros)
        {
            // It hurts nobody itself, but what it leaves is as strong as its owner.
            shot.With<DamageAmount>();
        }

        if (frames.Length > 1)
        {
            shot.With(IsSwing || IsBlast
                ? new FrameAnimation { Count = frames.Length, Period = Life / frames.Length, PlaysOnce = true }
                : new FrameAnimation { Count = frames.Length, Period = Step, Fade = Step / 2 });
        }

        return new Projectile
        {
            Shot = shot,
            Scale = 1,
            Depth = !isHeros ? EnemysDepth : liesOnGround ? GroundDepth : HerosDepth,
            Flies = Speed > 0 || IsLob,
            IsUpright = IsUpright,
            Turn = float.DegreesToRadians(Turn),
            StaysWithWeapon = StaysWithWeapon,
            EndsWithWeapon = float.IsPositiveInfinity(Life),
            PullBack = PullBack,
            Reach = Speed * Life,
            FlightSeconds = IsLob ? Life : 0,
            Mark = IsLob ? DangerSigns.AddCircle(new Template(source + " mark"), Ends.Max(end => end.Shot.Size), Life, pictures) : null,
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

        if (PullBack > 0 || Gravity > 0 || Spiral != 0 || (Speed > 0 && Ends.Length > 0))
        {
            shot.With<KeepsPath>();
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

    private void AddTricks(Template shot, bool isHeros)
    {
        if (GrowSeconds > 0)
        {
            shot.With(new GrowIn { Duration = GrowSeconds });
        }

        if (Gravity > 0)
        {
            shot.With(new GravityFactor { Value = new(0, -Gravity) });
        }

        if (BouncesAtEdge)
        {
            shot.WithItems(default(BounceRect)).With<BounceFromLevelBoundariesTag>().With<BounceFromBossBoundariesTag>();
        }

        if (BouncesOffEnemies)
        {
            shot.With<BounceOnHit>().With(new HitSound { Id = "weapon.bounce" });
        }

        if (Homing > 0)
        {
            shot.With(new TargetFactor { Value = Homing });
        }

        if (Hunting > 0)
        {
            shot.With(new Hunt { TurnSpeed = float.DegreesToRadians(-Hunting), Modifier = 1, Range = 6 });
        }

        if (Spiral != 0)
        {
            shot.With(new RotateAroundPlayerPosition { Speed = Spiral * MathF.Tau });
        }

        if (FollowsHero)
        {
            shot.With<MoveToPlayer>();
        }

        if (isHeros && float.IsPositiveInfinity(Life))
        {
            shot.With(new GrowsWithSkillRange { InitialScale = 1 });
            if (BouncesAtEdge)
            {
                // So the hero never leaves it behind.
                shot.With<AddPlayerMoveDelta>();
            }
        }

        if (Speed > 0 && Spin == 0 && !IsUpright)
        {
            shot.With<LookAtMovingDirection>();
        }
    }

    private void AddEnds(Template shot, string source, TeamId team, IPictures pictures)
    {
        if (EndsAtTarget)
        {
            shot.With<DestroyWhenNearTarget>().With<FlyInArc>();
        }

        if (IsLob)
        {
            shot.With<FlyInArc>();
        }

        if (Ends.Length > 0)
        {
            shot.WithItems(Array.ConvertAll(Ends, end => end.Create(source, team, pictures)));
        }

        Weapon?.GiveTo(shot, source, team, pictures);
    }

    private void AddHits(Template shot, string source, bool isHeros, bool isMain)
    {
        shot.With(new Collider
        {
            Kind = ColliderKind.Sensor,
            Category = isHeros ? CollisionLayers.PlayerShot : CollisionLayers.EnemyShot,
            Mask = Reacts(isHeros),
            Shape = IsSwing ? HalfCircle(Size * 0.45f) : Shape.Circle(Size * Girth),
        })
            .With(new DamageAmount { Multiplier = isHeros ? 1 : Damage, OncePerCollision = HitPeriod == 0 })
            .With(new DamageMarker { Type = IsSwing ? DamageType.Melee : DamageType.Projectile })
            .With(new DamageSource { Id = source })
            .WithItems<DamagingCollision>();
        if (isHeros)
        {
            shot.With(new AdjustDamage { Multiplier = Damage })
                .With(new CriticalHitChance { Chance = isMain ? MainWeaponLuck : 0 })
                .With<NeedEntityRandom>();
        }
        else
        {
            shot.With<DamageDestroyableTag>();
        }

        if (isMain)
        {
            shot.With<MainWeaponShotTag>();
        }

        if (IsBlast)
        {
            shot.With(new HurtsAtFirst { Seconds = HurtsAtFirst.BlastSeconds }).With<IgnoresSkillDuration>();
        }

        if (Slowing > 0)
        {
            shot.With(new SlowField { Radius = Size * Girth, Slowing = Slowing });
        }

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
