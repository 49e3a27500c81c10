namespace Brightloom.Vantra.Battle.Content.Skills;

/// <summary>What flies through the arena on its own: out and back, up and down, from edge to edge, from head to head.</summary>
internal static class ThrownSkills
{
    public static SkillTable[] All { get; } =
    [
        // The Homing Hanger: out, through everybody, and back past the hero.
        SkillTable.Of(
            SkillTypes.Boomerang,
            new WeaponDesign
            {
                Shot = new()
                {
                    Picture = "Shots/Boomerang", Size = 1.5f, Girth = 0.36f, Damage = 1.6f, Hits = 0, HitPeriod = 0.4f,
                    Speed = 10, PullBack = 11, Life = 2.2f, Spin = 2.5f,
                },
                Range = 8,
                Cooldown = 2.4f,
                Sound = "hanger",
            },
            two => two with { Fan = 2, Scatter = 40 },
            three => three with { Shot = three.Shot with { Size = 2.1f, Damage = 1.9f } },
            four => four with { Fan = 3 },
            five => five with { Cooldown = 1.8f, Shot = five.Shot with { Damage = 2.3f } }),

        // The Whirling Wardrobe doesn't come back: it sweeps the arena in a growing spiral.
        SkillTable.Of(SkillTypes.BoomerangEvo, new WeaponDesign
        {
            Shot = new()
            {
                Picture = "Shots/BoomerangEvo", Size = 3.2f, Girth = 0.4f, Damage = 2.6f, Hits = 0, HitPeriod = 0.3f, Knock = 4,
                Speed = 2.4f, Life = 3, Spin = 2, Spiral = 0.7f,
            },
            Aim = AimKind.AnyDirection,
            Distance = 1.2f,
            Cooldown = 1.6f,
            Fan = 3,
            Scatter = 120,
            Sound = "wardrobe",
        }),

        // The Flying Flatiron: tossed up, and whoever stands below when it comes down is flat.
        SkillTable.Of(
            SkillTypes.Brick,
            new WeaponDesign
            {
                Shot = new()
                {
                    Picture = "Shots/Brick", Size = 1.4f, Girth = 0.38f, Damage = 2.5f, Hits = 0, Knock = 6,
                    Speed = 9, Gravity = 14, Life = 2, IsUpright = true,
                },
                Aim = AimKind.OwnAngle,
                AimAngle = 90,
                Spread = 30,
                Cooldown = 2,
                Rate = 0.25f,
                Sound = "iron",
            },
            two => two with { Salvo = 2 },
            three => three with { Shot = three.Shot with { Size = 2, Damage = 3.2f } },
            four => four with { Salvo = 3, Spread = 40 },
            five => five with { Salvo = 5, Spread = 50, Rate = 0.18f }),

        // The Royal Steam Press lands beside the hero, in a cloud of steam.
        SkillTable.Of(SkillTypes.BrickEvo, new WeaponDesign
        {
            Shot = new()
            {
                Picture = "Shots/BrickEvo", Size = 3, Girth = 0.38f, Damage = 8, Hits = 0, Knock = 8,
                Speed = 9, Gravity = 14, Life = 1.35f, IsUpright = true,
                Ends = [new(ShotBursts.Blast(size: 5, damage: 7, knock: 14) with { Picture = "Shots/BrickEvo-steam" }, Sound: "steam")],
            },
            Aim = AimKind.OwnAngle,
            AimAngle = 90,
            Spread = 70,
            Cooldown = 1.6f,
            Salvo = 4,
            Rate = 0.3f,
            Sound = "iron",
        }),

        // The Whirling Awl: bores through all, and turns back at the edge of what is seen.
        SkillTable.Of(
            SkillTypes.Drill,
            new WeaponDesign
            {
                Shot = new()
                {
                    Picture = "Shots/Drill", Size = 1.5f, Girth = 0.3f, Damage = 3, Hits = 0, HitPeriod = 0.3f,
                    Speed = 9, Life = 3.5f, Step = 0.05f, BouncesAtEdge = true,
                },
                Cooldown = 5,
                Sound = "awl",
            },
            two => two with { Fan = 2, Scatter = 50 },
            three => three with { Shot = three.Shot with { Size = 2, Speed = 11, Damage = 3.6f } },
            four => four with { Fan = 3, Scatter = 90 },
            five => five with { Shot = five.Shot with { Life = 5, Damage = 4 } }),

        // The Hunting Corkscrew never rests: it curves from one Fray to the next for as long as the night lasts.
        SkillTable.Of(SkillTypes.DrillEvo, new WeaponDesign
        {
            Shot = new()
            {
                Picture = "Shots/DrillEvo", Size = 2.8f, Girth = 0.34f, Damage = 4.5f, Hits = 0, HitPeriod = 0.2f, Knock = 3,
                Speed = 10, Life = float.PositiveInfinity, Step = 0.05f, Hunting = 280,
            },
            Cooldown = float.PositiveInfinity,
            Fan = 3,
            Scatter = 120,
            Sound = "corkscrew",
        }),

        // The Glowing Shuttles weave a net around the place where the hero stood.
        SkillTable.Of(
            SkillTypes.LaserChaser,
            new WeaponDesign
            {
                Shot = Shuttle with { Damage = 0.8f, Life = 3 },
                Room = new(7, 8),
                Fan = 4,
                Cooldown = 5.5f,
                Sound = "shuttle",
            },
            two => two with { Shot = two.Shot with { Life = 4 } },
            three => three with { Shot = three.Shot with { Size = 1.9f, Damage = 1 } },
            four => four with { Fan = 8 },
            five => five with { Cooldown = 4.5f, Shot = five.Shot with { Speed = 13, HitPeriod = 0.25f } }),

        // The Loom of Light: before one net has faded, the next is woven.
        SkillTable.Of(SkillTypes.LaserChaserEvo, new WeaponDesign
        {
            Shot = Shuttle with { Picture = "Shots/LaserChaserEvo", Size = 2.4f, Damage = 1.2f, HitPeriod = 0.2f, Speed = 14, Life = 5 },
            Room = new(9, 11),
            Fan = 8,
            Cooldown = 2.5f,
            Sound = "loom",
        }),

        // The Bouncing Bobbin: from one head to the next.
        SkillTable.Of(
            SkillTypes.ReboundBall,
            new WeaponDesign
            {
                Shot = new()
                {
                    Picture = "Shots/ReboundBall", Size = 1, Girth = 0.4f, Damage = 1.5f, Hits = 0, Knock = 3,
                    Speed = 9, Life = 3.5f, Spin = 1.5f, BouncesAtEdge = true, BouncesOffEnemies = true,
                },
                Cooldown = 3.6f,
                Sound = "bobbin",
            },
            two => two with { Fan = 2, Scatter = 60 },
            three => three with { Shot = three.Shot with { Size = 1.4f, Damage = 2 } },
            four => four with { Fan = 3 },
            five => five with { Fan = 4, Shot = five.Shot with { Speed = 12 } }),

        // The Everbouncing Bobbin: five that forgot how to stop.
        SkillTable.Of(SkillTypes.ReboundBallEvo, new WeaponDesign
        {
            Shot = new()
            {
                Picture = "Shots/ReboundBallEvo", Size = 2, Girth = 0.42f, Damage = 5, Hits = 0, Knock = 6,
                Speed = 14, Life = float.PositiveInfinity, Spin = 2, BouncesAtEdge = true, BouncesOffEnemies = true,
            },
            Cooldown = float.PositiveInfinity,
            Fan = 5,
            Scatter = 72,
            Sound = "bobbin",
        }),
    ];

    private static ShotDesign Shuttle => new()
    {
        Picture = "Shots/LaserChaser",
        Size = 1.3f,
        Girth = 0.36f,
        Damage = 1,
        Hits = 0,
        HitPeriod = 0.35f,
        Speed = 10,
        Life = 3,
    };
}
