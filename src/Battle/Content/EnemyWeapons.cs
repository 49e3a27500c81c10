using Brightloom.Vantra.Battle.Content.Skills;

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
}
