namespace Brightloom.Vantra.Battle.Content.Skills;

/// <summary>
/// What the hero fights with. Each weapon has a rhythm, a shape and a reach of its own; each level changes something that
/// is seen.
/// </summary>
internal static class Weapons
{
    public static SkillTable[] All { get; } =
    [
        // The Throwing Needle: one line, straight through the nearest.
        SkillTable.Of(
            SkillTypes.Dart,
            new WeaponDesign
            {
                Shot = new() { Picture = "Shots/Dart", Size = 1.3f, Damage = 1.3f, Hits = 2, Speed = 15, Life = 0.6f },
                Range = 8,
                Cooldown = 0.7f,
                Sound = "needle",
            },
            two => two with { Salvo = 2 },
            three => three with { Shot = three.Shot with { Size = 1.7f, Damage = 1.8f, Hits = 4 } },
            four => four with { Salvo = 3 },
            five => five with { Cooldown = 0.45f, Shot = five.Shot with { Damage = 2.2f, Hits = 6 } }),

        // The Comet Needle: a whole volley, and nothing stops it.
        SkillTable.Of(SkillTypes.DartEvo, new WeaponDesign
        {
            Shot = new() { Picture = "Shots/DartEvo", Size = 2.8f, Damage = 4, Hits = 0, Knock = 4, Speed = 19, Life = 0.7f, Step = 0.06f },
            Range = 10,
            Cooldown = 0.45f,
            Salvo = 4,
            Rate = 0.12f,
            Sound = "comet",
        }),

        // The Thimble Popper: a stream of corks all over the place.
        SkillTable.Of(
            SkillTypes.Pistol,
            new WeaponDesign
            {
                Shot = new() { Picture = "Shots/Pistol", Size = 0.8f, Damage = 0.65f, Speed = 12, Life = 0.65f },
                Aim = AimKind.RandomEnemy,
                AimRadius = 4,
                Range = 7,
                Cooldown = 0.55f,
                Salvo = 4,
                Spread = 8,
                Sound = "pop",
            },
            two => two with { Salvo = 7 },
            three => three with { Shot = three.Shot with { Size = 1.05f, Damage = 0.95f, Knock = 3 } },
            four => four with { Fan = 2, Scatter = 12 },
            five => five with { Salvo = 11, Rate = 0.07f }),

        // The Thimble Organ: all pipes at once.
        SkillTable.Of(SkillTypes.PistolEvo, new WeaponDesign
        {
            Shot = new() { Picture = "Shots/PistolEvo", Size = 1.5f, Damage = 1.5f, Hits = 2, Knock = 4, Speed = 13, Life = 0.7f },
            Aim = AimKind.RandomEnemy,
            AimRadius = 5,
            Range = 8,
            Cooldown = 0.5f,
            Salvo = 12,
            Rate = 0.08f,
            Fan = 3,
            Scatter = 14,
            Spread = 6,
            Sound = "organ",
        }),

        // The Pin Bellows: a wide gust that clears the space before the hero, and then takes breath.
        SkillTable.Of(
            SkillTypes.Shotgun,
            new WeaponDesign
            {
                Shot = new() { Picture = "Shots/Shotgun", Size = 0.9f, Damage = 1.5f, Knock = 7, Speed = 14, Life = 0.3f },
                Range = 6,
                Cooldown = 1.2f,
                Fan = 5,
                Scatter = 9,
                Spread = 4,
                Sound = "bellows",
            },
            two => two with { Fan = 7 },
            three => three with { Shot = three.Shot with { Life = 0.38f, Knock = 9, Hits = 2 } },
            four => four with { Fan = 10, Scatter = 8 },
            five => five with { Cooldown = 0.8f, Shot = five.Shot with { Damage = 1.7f, Size = 1.1f } }),

        // The Dragon Bellows: the gust is on fire, and flickers.
        SkillTable.Of(SkillTypes.ShotgunEvo, new WeaponDesign
        {
            Shot = DragonFire,
            Range = 7,
            Cooldown = 0.75f,
            Distance = 1,
            Fan = 13,
            LeastOfFan = 9,
            Scatter = 8,
            Spread = 5,
            Sound = "dragon",

            // Every third breath goes all around.
            Surprise = new() { Shot = DragonFire, Cooldown = float.PositiveInfinity, Fan = 24, Scatter = 15, Sound = "dragon" },
        }),

        // The Seam Ripper: quick cuts before and behind the one who runs.
        SkillTable.Of(
            SkillTypes.Machete,
            new WeaponDesign
            {
                Shot = new() { Picture = "Shots/Machete", Size = 5.5f, Damage = 1, Hits = 0, Life = 0.2f, IsSwing = true },
                Aim = AimKind.HeroFacing,
                Cooldown = 0.75f,
                Salvo = 2,
                Rate = 0.16f,
                Turn = 180,
                Distance = 0,
                Sound = "cut",
            },
            two => two with { Shot = two.Shot with { Size = 6.5f } },
            three => three with { Salvo = 3, Turn = 120, Shot = three.Shot with { Damage = 1.2f } },
            four => four with { Shot = four.Shot with { Size = 7.5f, Damage = 1.5f } },
            five => five with { Salvo = 4, Turn = 90, Cooldown = 0.5f, Rate = 0.12f }),

        // The Heartstring Ripper: what it cuts mends the hero.
        SkillTable.Of(SkillTypes.MacheteEvo, new WeaponDesign
        {
            Shot = new() { Picture = "Shots/MacheteEvo", Size = 9, Damage = 2.8f, Hits = 0, Life = 0.2f, IsSwing = true },
            Aim = AimKind.HeroFacing,
            Cooldown = 0.35f,
            Salvo = 4,
            Rate = 0.12f,
            Turn = 90,
            Distance = 0,
            Heal = 1,
            HealsPerSalvo = 2,
            Sound = "heartstring",
        }),

        // The Carpet Beater: slow, and whoever it meets flies.
        SkillTable.Of(
            SkillTypes.Bat,
            new WeaponDesign
            {
                Shot = new() { Picture = "Shots/Bat", Size = 7, Damage = 1.6f, Hits = 0, Knock = 12, Life = 0.28f, IsSwing = true },
                Cooldown = 1.4f,
                Distance = 0,
                Sound = "beater",
            },
            two => two with { Shot = two.Shot with { Size = 8.5f } },
            three => three with { Cooldown = 1.05f, Shot = three.Shot with { Damage = 2.1f } },
            four => four with { Fan = 2, Scatter = 180 },
            five => five with { Shot = five.Shot with { Size = 10, Damage = 2.6f, Knock = 15 } }),

        // Grandmother's Beater: three at once, and nobody is left standing near.
        SkillTable.Of(SkillTypes.BatEvo, new WeaponDesign
        {
            Shot = new() { Picture = "Shots/BatEvo", Size = 13, Damage = 4.5f, Hits = 0, Knock = 18, Life = 0.32f, IsSwing = true },
            Cooldown = 0.95f,
            Fan = 3,
            Scatter = 120,
            Distance = 0,
            Sound = "grandmother",
        }),

        // The Folding Rule: flies out, stays spinning in the crowd and starts back.
        SkillTable.Of(
            SkillTypes.GradedBlade,
            new WeaponDesign
            {
                Shot = new()
                {
                    Picture = "Shots/GradedBlade", Size = 2.2f, Girth = 0.4f, Damage = 1.35f, HitPeriod = 0.25f, Hits = 0,
                    Speed = 9, PullBack = 9, Life = 1.6f, Spin = -2,
                },
                Range = 7,
                Cooldown = 1.5f,
                Sound = "rule",
            },
            two => two with { Fan = 2, Scatter = 180 },
            three => three with { Shot = three.Shot with { Size = 2.8f } },
            four => four with { Fan = 3, Scatter = 120, Shot = four.Shot with { Damage = 1.45f } },
            five => five with { Cooldown = 1.2f, Shot = five.Shot with { Damage = 1.5f, HitPeriod = 0.15f, Spin = -3.5f } }),

        // The Golden Rule: four of them, all around.
        SkillTable.Of(SkillTypes.GradedBladeEvo, new WeaponDesign
        {
            Shot = new()
            {
                Picture = "Shots/GradedBladeEvo", Size = 3.8f, Girth = 0.42f, Damage = 2, Knock = 4, HitPeriod = 0.15f, Hits = 0,
                Speed = 10, PullBack = 9, Life = 2.2f, Spin = -3,
            },
            Cooldown = 1.6f,
            Fan = 4,
            Scatter = 90,
            Sound = "golden-rule",
        }),
    ];

    private static ShotDesign DragonFire => new()
    {
        Picture = "Shots/ShotgunEvo",
        Size = 1.7f,
        Girth = 0.3f,
        Damage = 1.8f,
        Hits = 0,
        Knock = 9,
        Speed = 13,
        Life = 0.42f,
        Step = 0.08f,
    };
}
