using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Vantra.Battle.Content.Bosses;
using Brightloom.Vantra.Battle.Content.Skills;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Battle.Show.Sounds;

namespace Brightloom.Vantra.Battle.Content;

/// <summary>What creeps shoot with. Every shot is slower than the hero, so that whoever sees it can step aside.</summary>
internal static class EnemyWeapons
{
    /// <summary>One ball that rolls along for long.</summary>
    public static WeaponDesign Ball { get; } = new()
    {
        Shot = new() { Picture = "Battle/enemy-ball", Size = 0.95f, Girth = 0.25f, Damage = 1, Speed = 3.4f, Life = 3 },
        Aim = AimKind.Hero,
        Range = 6.5f,
        Cooldown = 5,
        FirstDelay = 1,
        Sound = "enemy",
    };

    /// <summary>Three needles with gaps wide enough to slip through.</summary>
    public static WeaponDesign Needles { get; } = Ball with
    {
        Shot = new() { Picture = "Battle/enemy-needle", Size = 1.2f, Girth = 0.15f, Damage = 0.7f, Speed = 4.2f, Life = 2.2f },
        Cooldown = 5.5f,
        Fan = 3,
        Scatter = 24,
    };

    public static WeaponDesign NeedlesAllAround { get; } = Needles with { Fan = 10, Scatter = 36, Cooldown = 3.5f };

    /// <summary>Comes down where the hero stood a moment ago.</summary>
    public static WeaponDesign Bobbin { get; } = new()
    {
        Shot = new()
        {
            Picture = "Battle/enemy-bobbin",
            Size = 1,
            Damage = 0,
            Hits = 0,
            Life = 1.2f,
            Spin = 0.8f,
            IsLob = true,
            Ends = [new(BossShots.Slam with { Size = 3, Damage = 1 }, Sound: "blast")],
        },
        Aim = AimKind.NearHero,
        AimRadius = 0.8f,
        Range = 7.5f,
        Cooldown = 4.5f,
        FirstDelay = 1,
        Sound = "mortar",
    };
}

/// <summary>Red on the ground: here something will strike.</summary>
internal static class DangerSigns
{
    public static Color Color { get; } = Color.Hex("#FF3B5C");

    /// <summary>How much of the ground a full circle covers.</summary>
    private const float Full = 0.75f;

    /// <summary>A circle that fills until the blow.</summary>
    public static Template AddCircle(Template sign, float size, float seconds, IPictures pictures)
    {
        sign.With(LocalTransform.At(default))
            .With(Appearance.Of(pictures.Frames("Battle/warn-circle"), size) with { IsFlat = true, Tint = Color })
            .With(new LookChange(0.15f) { FromSize = 0.6f, Growth = Ease.OutBack, FromTint = Color, ToTint = Color });
        sign.Child("filling")
            .With(LocalTransform.At(default))
            .With(Appearance.Of(pictures.Frames("Battle/warn-disc"), size) with { IsFlat = true, Tint = Color })
            .With(new LookChange(seconds) { FromSize = 0, Growth = Ease.Linear, FromTint = Color.Fade(0.4f), ToTint = Color.Fade(Full) });
        return sign;
    }

    /// <summary>A full circle under somebody who already strikes, but isn't seen there yet.</summary>
    public static void AddFullCircle(Template owner, float size, float seconds, IPictures pictures)
    {
        Add("ring", "Battle/warn-circle", Color);
        Add("filling", "Battle/warn-disc", Color.Fade(Full));

        void Add(string name, string picture, Color tint) => owner.Child(name)
            .With(LocalTransform.At(default))
            .With(Appearance.Of(pictures.Frames(picture), size) with { IsFlat = true, Tint = tint })
            .With(new EntityLifetime(seconds));
    }
}

/// <summary>Which creeps another one calls, and how; see <see cref="SummonEnemy"/>.</summary>
/// <param name="Creep">One of <see cref="Creeps"/>.</param>
/// <param name="Radius">How far from the summoner they appear at most.</param>
/// <param name="Delay">Seconds for which the ground warns of them.</param>
/// <param name="Cooldown">Seconds from their arrival to the next warning.</param>
public sealed record SummonWeaponDesign(string Creep, int Amount, float Radius, float Delay, float Cooldown)
{
    /// <summary>Degrees from one to the next, if they stand close around the summoner instead.</summary>
    public float AngularOffset { get; init; }

    /// <param name="name">The summoner's id in the tables.</param>
    public void GiveTo(Template summoner, string name, Template summon, IPictures pictures) =>
        Arm(summoner.Child("summoning weapon"), name, summon, pictures);

    /// <summary>Makes it a weapon that calls others.</summary>
    public Template Arm(Template weapon, string name, Template summon, IPictures pictures) => weapon
        .With(LocalTransform.At(default))
        .With<NeedEntityRandom>()
        .WithItems<MarkerPosition>()
        .With(new SummonEnemy
        {
            Summoner = name,
            Name = Creep,
            Summon = summon,
            Marker = CreateMarker(pictures),
            Amount = Amount,
            SpawnRadius = Radius,
            AngularOffset = float.DegreesToRadians(AngularOffset),
            SpawnCooldown = Cooldown,
            SpawnDelay = Delay,
        });

    /// <summary>A ring on the ground in which a hole opens: when it fills the ring, somebody jumps out.</summary>
    private Template CreateMarker(IPictures pictures)
    {
        const float size = 1.25f;
        Template marker = new Template("summon marker")
            .With(LocalTransform.At(default))
            .With(Appearance.Of(pictures.Frames("Battle/warn-circle"), size) with { IsFlat = true, Tint = DangerSigns.Color })
            .With(new LookChange(0.2f) { FromSize = 0.3f, Growth = Ease.OutBack, FromTint = DangerSigns.Color, ToTint = DangerSigns.Color })
            .With(new EntitySounds { Start = "summon", End = "summon_end" });
        marker.Child("hole")
            .With(LocalTransform.At(default))
            .With(Appearance.Of(pictures.Frames("Battle/hole"), size * 0.9f) with { IsFlat = true })
            .With(new LookChange(Delay) { FromSize = 0, Growth = Ease.InQuad });
        return marker;
    }
}
