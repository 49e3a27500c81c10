using Brightloom.Engine.Drawing;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Transforms;
using Brightloom.Vantra.Battle.Abilities.Activation;
using Brightloom.Vantra.Battle.Abilities.Weapons;
using Brightloom.Vantra.Battle.Core.Characters;
using Brightloom.Vantra.Battle.Core.Damage;
using Brightloom.Vantra.Battle.Core.Deaths;
using Brightloom.Vantra.Battle.Core.Movement;
using Brightloom.Vantra.Battle.Core.Run;

namespace Brightloom.Vantra.Content.Skills;

/// <summary>A weapon that fires shots. Angles are in degrees.</summary>
public sealed record WeaponDesign : SkillDesign
{
    public required ShotDesign Shot { get; init; }

    public AimKind Aim { get; init; } = AimKind.NearestEnemy;

    /// <summary>How far from itself <see cref="AimKind.RandomEnemy"/> looks for the next.</summary>
    public float AimRadius { get; init; }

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

    /// <summary>The angle between two of them.</summary>
    public float Scatter { get; init; }

    /// <summary>The angle within which shots go astray.</summary>
    public float Spread { get; init; }

    /// <summary>How far from the middle of its owner a shot begins.</summary>
    public float Distance { get; init; } = 0.4f;

    /// <summary>Heard with every shot; "weapon." and this is its id in the table of sounds.</summary>
    public required string Sound { get; init; }

    /// <summary>A weapon that appears for a moment after every few salvos.</summary>
    public WeaponDesign? Surprise { get; init; }

    public int SurpriseEvery { get; init; } = 3;

    public override Template Create(string name, IPictures pictures)
    {
        Template weapon = new Template(name).With<MoveWithPlayerTag>();
        Arm(weapon, name, TeamId.Player, pictures);
        if (Surprise is not null)
        {
            Template surprise = Surprise.Create(name, pictures).With(new EntityLifetime(1));
            weapon.WithItems(new SpawnOnCooldown { Template = surprise, Every = SurpriseEvery });
        }

        return weapon;
    }

    /// <summary>Puts the weapon into an enemy's hands. Its damage follows the enemy's own.</summary>
    public void GiveTo(Template enemy, string name, IPictures pictures)
    {
        Template weapon = enemy.Child("weapon").With(new DamageAmount { Multiplier = Shot.Damage, OncePerCollision = true });
        Arm(weapon, name, TeamId.Enemy, pictures);
    }

    private static float Radians(float degrees) => degrees * MathF.PI / 180;

    private void Arm(Template weapon, string name, TeamId team, IPictures pictures) => weapon
        .With(LocalTransform.At(default))
        .With(new TeamMarker { TeamId = team })
        .With<NeedEntityRandom>()
        .With(new Weapon { Range = Range, IsMain = team == TeamId.Player })
        .With(new ShotTimer { Salvo = Salvo, Rate = Rate, Cooldown = Cooldown, Value = FirstDelay })
        .With(new Aim { Kind = Aim, Radius = AimRadius })
        .With<Target>()
        .With(new Muzzle
        {
            Fan = Fan,
            Scatter = Radians(Scatter),
            Distance = Distance,
            Step = Radians(Turn),
            Spread = Radians(Spread),
        })
        .WithItems(Shot.Create(name, "weapon." + Sound, team, pictures))
        .WithItems<WeaponDamageInflicted>();
}
