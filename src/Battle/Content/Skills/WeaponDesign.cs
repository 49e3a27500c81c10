using Brightloom.Engine.Drawing;
using Brightloom.Vantra.Battle.Show.Looks;

namespace Brightloom.Vantra.Battle.Content.Skills;

/// <summary>A weapon that fires shots. Angles are in degrees.</summary>
public sealed record WeaponDesign : SkillDesign
{
    public required ShotDesign Shot { get; init; }

    public AimKind Aim { get; init; } = AimKind.NearestEnemy;

    /// <summary>How far from itself <see cref="AimKind.RandomEnemy"/> looks for the next.</summary>
    public float AimRadius { get; init; }

    /// <summary>The angle that the aim uses, if it uses one.</summary>
    public float AimAngle { get; init; }

    /// <summary>Degrees a second in which <see cref="AimKind.CirclingHero"/> goes round.</summary>
    public float AimTurn { get; init; }

    /// <summary>Strikes where the target stands instead of flying there.</summary>
    public bool IsAtTarget { get; init; }

    /// <summary>How far it finds targets; 0 for any distance.</summary>
    public float Range { get; init; }

    /// <summary>Seconds between two salvos; infinite for a single one.</summary>
    public required float Cooldown { get; init; }

    /// <summary>Seconds before the first shot.</summary>
    public float FirstDelay { get; init; }

    /// <summary>Shots that follow each other.</summary>
    public int Salvo { get; init; } = 1;

    /// <summary>Seconds between them.</summary>
    public float Rate { get; init; } = 0.1f;

    /// <summary>By so much each of them is turned against the one before.</summary>
    public float Turn { get; init; }

    /// <summary>Shots side by side.</summary>
    public int Fan { get; init; } = 1;

    /// <summary>Set: sometimes only the middle ones fly, at least so many.</summary>
    public int? LeastOfFan { get; init; }

    /// <summary>The angle between two of them.</summary>
    public float Scatter { get; init; }

    /// <summary>The angle within which shots go astray.</summary>
    public float Spread { get; init; }

    /// <summary>How far from the middle of its owner a shot begins.</summary>
    public float Distance { get; init; } = 0.4f;

    /// <summary>Turns a second that it makes with all that hangs on it.</summary>
    public float Spin { get; init; }

    /// <summary>The weapon is a bird that keeps to a place near the hero.</summary>
    public BirdDesign? Bird { get; init; }

    /// <summary>Its shots bounce in a room of this size around the place where they are released, as many as the fan has.</summary>
    public Vector2? Room { get; init; }

    /// <summary>Percent of the hero's health won back for a hit.</summary>
    public float Heal { get; init; }

    /// <summary>How often a salvo may heal.</summary>
    public int HealsPerSalvo { get; init; } = 1;

    /// <summary>Heard with every shot; what follows "weapon." in SoundTable.json.</summary>
    public required string Sound { get; init; }

    /// <summary>A weapon that appears for a moment after every few salvos.</summary>
    public WeaponDesign? Surprise { get; init; }

    public int SurpriseEvery { get; init; } = 3;

    public override Template Create(SkillType type, IPictures pictures)
    {
        Template weapon = new Template(type.Id).With(Bird?.Follow ?? default);
        Bird?.Dress(weapon, pictures);
        Arm(weapon, type.Id, TeamId.Player, type.IsWeapon, pictures);
        if (Surprise is not null)
        {
            Template surprise = Surprise.Create(type, pictures).With(new EntityLifetime(1));
            weapon.WithItems(new SpawnOnCooldown { Template = surprise, Every = SurpriseEvery });
        }

        return weapon;
    }

    /// <summary>Puts the weapon into the hands of an enemy, or lets a shot take it along.</summary>
    public void GiveTo(Template owner, string name, TeamId team, IPictures pictures) =>
        Arm(owner.Child("weapon"), name, team, isMain: false, pictures);

    /// <summary>A weapon by itself, which an enemy takes up when he needs it.</summary>
    public Template CreateForEnemy(string name, IPictures pictures)
    {
        var weapon = new Template(name);
        Arm(weapon, name, TeamId.Enemy, isMain: false, pictures);
        return weapon;
    }

    /// <summary>Then the fan has no middle, and its first shot goes to the target.</summary>
    private bool IsAllAround => Fan * Scatter == 360;

    private void Arm(Template weapon, string name, TeamId team, bool isMain, IPictures pictures)
    {
        weapon.With(LocalTransform.At(new Vector3(0, 0, Bird is null ? 0 : BirdDesign.Depth)))
            .With(new TeamMarker { TeamId = team })
            .With<NeedEntityRandom>()
            .With(new Weapon { Range = Range, IsMain = isMain })
            .With(new ShotTimer { Salvo = Salvo, Rate = Rate, Cooldown = Cooldown, Value = FirstDelay })
            .With<Target>()
            .WithItems(Shot.Create(name, Sound, team, isMain, pictures))
            .WithItems<WeaponDamageInflicted>();
        if (Room is { } room)
        {
            weapon.With(new Shuttles { Count = Fan, Room = room, Padding = room.Y / 6, Radius = Shot.Size * Shot.Girth });
        }
        else
        {
            AddAim(weapon);
        }

        if (Spin != 0)
        {
            weapon.With(new Rotate(Spin * MathF.Tau)).With<TurnsWithSkillSpeed>();
        }

        if (Heal > 0)
        {
            weapon.With(new HealAfterDealingDamage { Percent = Heal, MostPerSalvo = HealsPerSalvo });
        }
    }

    private void AddAim(Template weapon) => weapon
        .With(new Aim
        {
            Kind = Aim,
            Radius = AimRadius,
            Angle = float.DegreesToRadians(AimAngle),
            Turn = float.DegreesToRadians(AimTurn),
        })
        .With(new Muzzle
        {
            Fan = Fan,
            LeastOfFan = LeastOfFan,
            Scatter = float.DegreesToRadians(Scatter),
            Distance = Distance,
            IsAtTarget = IsAtTarget,
            FirstStep = IsAllAround ? float.DegreesToRadians(Scatter * (Fan - 1) / 2) : 0,
            Step = float.DegreesToRadians(Turn),
            Spread = float.DegreesToRadians(Spread),
        });
}

/// <summary>A bird of the workshop that flutters after the hero and carries a weapon.</summary>
/// <param name="Size">Width of the picture in world units.</param>
/// <param name="Place">Where it would like to be, seen from the hero.</param>
public sealed record BirdDesign(string Picture, float Size, Vector2 Place)
{
    /// <summary>In front of the crowd.</summary>
    internal const float Depth = -25;

    internal MoveWithPlayerTag Follow => new() { Offset = Place, Speed = 4 };

    internal void Dress(Template bird, IPictures pictures)
    {
        Picture[] frames = pictures.Frames(Picture);
        bird.With(Appearance.Of(frames, Size) with { Shadow = Size * 0.5f, Lift = 0.5f })
            .With(new FrameAnimation { Count = frames.Length, Period = 0.08f })
            .With<FlipWithPlayerTag>();
    }
}
