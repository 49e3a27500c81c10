/*
 * Holds the weapon designs of the skills that burst, strike or burn, as tables of plain data. Most
 * of them work in two stages: the weapon sends out a carrier shot, and the carrier's Ends name
 * what comes out of it when it is over, be it pins, a blast, bolts or fire. Cushion, Tin, Flask
 * and Rocket build these carriers around the part that differs from level to level, and Tins wraps
 * a tin into the weapon that lays it. Lightning needs no carrier, because its bolt itself appears
 * at the target.
 */
namespace Brightloom.Vantra.Battle.Content.Skills;

/// <summary>What bursts, strikes or burns.</summary>
internal static class BurstingSkills
{
    /// <summary>
    /// Built once and shared by all readers. Each lambda copies the design it is given and changes
    /// just the properties it names, but a new Shot replaces the whole old one, so its unchanged
    /// values must be repeated, as pins: 12 is in the third cushion. Some numbers belong together:
    /// Molotov's Salvo times AimAngle stays a full circle (2 × 180, 3 × 120, 5 × 72, and 6 × 60 for
    /// the evolved one), as does Fan times Scatter for the Prickle King's pins (10 × 36). His
    /// Cooldown is infinite because his Life is: with a finite one, cushions that never expire
    /// would pile up.
    /// </summary>
    public static SkillTable[] All { get; } =
    [
        // The Bursting Pin Cushion rolls into the crowd, swells and sheds its pins.
        SkillTable.Of(
            SkillTypes.ThornGlobe,
            new WeaponDesign
            {
                Shot = Cushion(pins: 8, damage: 1.2f),
                Range = 8,
                Cooldown = 2.6f,
                Sound = "cushion",
            },
            two => two with { Shot = Cushion(pins: 12, damage: 1.2f) },
            three => three with { Fan = 2, Scatter = 60, Shot = Cushion(pins: 12, damage: 1.3f) },
            four => four with { Shot = Cushion(pins: 16, damage: 1.4f) },
            five => five with { Fan = 3, Cooldown = 2.3f }),

        // The Prickle King rolls on and on, and never runs out of pins.
        SkillTable.Of(SkillTypes.ThornGlobeEvo, new WeaponDesign
        {
            Shot = new()
            {
                Picture = "Shots/ThornGlobeEvo", Size = 3, Girth = 0.4f, Damage = 5, Hits = 0, HitPeriod = 0.3f, Knock = 6,
                Speed = 5, Life = float.PositiveInfinity, Spin = 0.8f, BouncesAtEdge = true,
                Weapon = new WeaponDesign
                {
                    Shot = new() { Picture = "Shots/ThornGlobeEvo-pin", Size = 1, Damage = 3, Hits = 3, Speed = 13, Life = 0.7f },
                    Aim = AimKind.AnyDirection,
                    Cooldown = 0.35f,
                    Fan = 10,
                    Scatter = 36,
                    Distance = 1,
                    Sound = "pins",
                },
            },
            Cooldown = float.PositiveInfinity,
            Sound = "cushion",
        }),

        // Woolly Lightning: somebody, somewhere, out of the blue.
        SkillTable.Of(
            SkillTypes.Lightning,
            new WeaponDesign
            {
                Shot = ShotBursts.Bolt(size: 3, damage: 3),
                Aim = AimKind.RandomEnemy,
                AimRadius = 6,
                IsAtTarget = true,
                Range = 8,
                Distance = 0,
                Cooldown = 2.2f,
                Salvo = 2,
                Rate = 0.12f,
                Sound = "lightning",
            },
            two => two with { Salvo = 3 },
            three => three with { Shot = ShotBursts.Bolt(size: 3.8f, damage: 3.5f) },
            four => four with { Salvo = 5 },
            five => five with { Salvo = 7, Cooldown = 1.8f }),

        // The Thunder Sheep stamps with all four feet.
        SkillTable.Of(SkillTypes.LightningEvo, new WeaponDesign
        {
            Shot = ShotBursts.Bolt(size: 6, damage: 5) with { Picture = "Shots/LightningEvo", Knock = 6 },
            Aim = AimKind.RandomEnemy,
            AimRadius = 7,
            IsAtTarget = true,
            Range = 9,
            Distance = 0,
            Cooldown = 1.5f,
            Salvo = 8,
            Rate = 0.08f,
            Sound = "thunder",
        }),

        // The Biscuit Tin waits for somebody curious.
        SkillTable.Of(
            SkillTypes.Mine,
            Tins(Tin(new EndDesign(ShotBursts.Blast(size: 3, damage: 4, knock: 9), Sound: "blast"))),
            two => two with { Salvo = 2 },
            three => three with { Shot = Tin(new EndDesign(ShotBursts.Blast(size: 4, damage: 4.5f, knock: 10), Sound: "blast")) },
            four => four with { Salvo = 3 },
            five => five with { Cooldown = 1.9f, Shot = Tin(new EndDesign(ShotBursts.Blast(size: 4.8f, damage: 4.8f, knock: 12), Sound: "blast")) }),

        // The Thunder Tin: whoever opens it stands in a storm.
        SkillTable.Of(SkillTypes.MineLightningEvo, Tins(Tin(
            new EndDesign(ShotBursts.Blast(size: 4.5f, damage: 5, knock: 10), Sound: "thunder"),
            new EndDesign(ShotBursts.Bolt(size: 4.5f, damage: 4), Count: 6, Scatter: 3.5f)) with
            {
                Picture = "Shots/MineLightningEvo", Size = 1.7f,
            }) with
            {
                Salvo = 3, Cooldown = 1.4f,
            }),

        // Oven-Fresh Tins: each leaves a small kitchen fire.
        SkillTable.Of(SkillTypes.MineMolotovEvo, Tins(Tin(
            new EndDesign(ShotBursts.Blast(size: 4.5f, damage: 5, knock: 6), Sound: "blast"),
            new EndDesign(ShotBursts.Fire with { Size = 3.4f, Damage = 0.8f, Life = 3 }, Count: 3, Scatter: 2)) with
            {
                Picture = "Shots/MineMolotovEvo", Size = 1.7f,
            }) with
            {
                Salvo = 3, Cooldown = 1.4f,
            }),

        // Lamp Oil: flasks all around, and for a while nobody comes through.
        SkillTable.Of(
            SkillTypes.Molotov,
            new WeaponDesign
            {
                Shot = Flask(ShotBursts.Fire),
                Aim = AimKind.AroundHero,
                AimAngle = 180,
                AimRadius = 3,
                Cooldown = 5,
                Salvo = 2,
                Rate = 0.15f,
                Sound = "flask",
            },
            two => two with { Salvo = 3, AimAngle = 120 },
            three => three with { Shot = Flask(ShotBursts.Fire with { Size = 3.6f }) },
            four => four with { Salvo = 5, AimAngle = 72 },
            five => five with { Shot = Flask(ShotBursts.Fire with { Size = 4, Damage = 0.9f, Life = 4.2f }) }),

        // The Faithful Bonfire: the flames come when they are called.
        SkillTable.Of(SkillTypes.MolotovEvo, new WeaponDesign
        {
            Shot = Flask(ShotBursts.Fire with
            {
                Picture = "Shots/MolotovEvo-fire", Size = 5, Damage = 0.9f, HitPeriod = 0.3f, Speed = 0.5f, Life = 5, FollowsHero = true,
            }) with
            {
                Picture = "Shots/MolotovEvo", Size = 1.3f,
            },
            Aim = AimKind.AroundHero,
            AimAngle = 60,
            AimRadius = 3.6f,
            Cooldown = 3.6f,
            Salvo = 6,
            Rate = 0.1f,
            Sound = "flask",
        }),

        // The Yarn-Cone Rocket: one cone, one bang.
        SkillTable.Of(
            SkillTypes.Rpg,
            new WeaponDesign
            {
                Shot = Rocket(ShotBursts.Blast(size: 3, damage: 3, knock: 8)),
                Range = 9,
                Cooldown = 2.2f,
                Rate = 0.25f,
                Sound = "rocket",
            },
            two => two with { Shot = Rocket(ShotBursts.Blast(size: 3.8f, damage: 3.4f, knock: 9)) },
            three => three with { Salvo = 2 },
            four => four with { Shot = Rocket(ShotBursts.Blast(size: 4.4f, damage: 4.4f, knock: 10)) },
            five => five with { Salvo = 3, Cooldown = 1.9f }),

        // The Moonshot Cone: a crater with a Fray in the middle.
        SkillTable.Of(SkillTypes.RpgEvo, new WeaponDesign
        {
            Shot = Rocket(ShotBursts.Blast(size: 9, damage: 8, knock: 15)) with { Picture = "Shots/RpgEvo", Size = 2.6f, Girth = 0.2f, Damage = 5, Speed = 11, Homing = 3 },
            Range = 10,
            Cooldown = 1.5f,
            Salvo = 2,
            Rate = 0.4f,
            Sound = "moonshot",
        }),
    ];

    /// <summary>
    /// The damage counts twice, once for the rolling cushion and once for each pin, so raising it
    /// strengthens both. With Speed 4.5 and a Life of 0.9 the cushion rolls about 4 units before it
    /// bursts, well within the weapon's Range of 8; the pins then fly about 4.4 units further (11 ×
    /// 0.4). A longer Life therefore moves the burst away from the hero and also delays it.
    /// </summary>
    private static ShotDesign Cushion(int pins, float damage) => new()
    {
        Picture = "Shots/ThornGlobe",
        Size = 1.3f,
        Girth = 0.35f,
        Damage = damage,
        Hits = 0,
        Speed = 4.5f,
        Life = 0.9f,
        Step = 0.45f,
        IsUpright = true,
        Ends =
        [
            new(new() { Picture = "Shots/ThornGlobe-pin", Size = 0.8f, Damage = damage, Hits = 2, Speed = 11, Life = 0.4f }, pins, Sound: "pins"),
        ],
    };

    /// <summary>
    /// Takes any number of ends, so that one tin can leave a blast together with bolts or fires.
    /// The tin's own Damage is small and the same at all levels; the growth lies in the ends. The
    /// evolved tins change Picture and Size with a "with" around the result, which keeps the ends
    /// but also leaves Girth at 0.45, however large the picture gets.
    /// </summary>
    private static ShotDesign Tin(params EndDesign[] ends) => new()
    {
        Picture = "Shots/Mine",
        Size = 1.2f,
        Girth = 0.45f,
        Damage = 0.5f,
        Life = 9,
        Step = 0.25f,
        IsUpright = true,
        Ends = ends,
    };

    /// <summary>
    /// IsAtTarget with a Distance of 0 puts the tin down at a spot near the hero instead of
    /// throwing it there. A tin lasts much longer than the Cooldown, so several salvos lie about
    /// together: with a Life of 9 and a Cooldown of 2.2, about four. Shortening the Cooldown or
    /// raising Salvo thus also raises the number of tins in the arena at one time.
    /// </summary>
    private static WeaponDesign Tins(ShotDesign tin) => new()
    {
        Shot = tin,
        Aim = AimKind.NearHero,
        AimRadius = 3,
        IsAtTarget = true,
        Distance = 0,
        Cooldown = 2.2f,
        Rate = 0.15f,
        Sound = "tin",
    };

    /// <summary>
    /// The flask does no harm itself, with Damage and Hits at 0; what hurts is the fire it leaves.
    /// EndsAtTarget breaks it where it was aimed, and Life is merely the upper limit: at Speed 9 an
    /// AimRadius of 3.6 takes 0.4 seconds, far less than 1.5. If Life fell below the flight time,
    /// the fire would start short of its place. A "with" on the fire changes the flames, one on the
    /// result changes the flask.
    /// </summary>
    private static ShotDesign Flask(ShotDesign fire) => new()
    {
        Picture = "Shots/Molotov",
        Size = 1,
        Damage = 0,
        Hits = 0,
        Speed = 9,
        Life = 1.5f,
        Spin = 1.5f,
        EndsAtTarget = true,
        Ends = [new(fire, Sound: "fire")],
    };

    /// <summary>
    /// The cone has a small Damage of its own, and the blast passed in comes on top as its end.
    /// Speed 9 for a Life of 1.2 reaches 10.8 units, a little beyond the weapon's Range of 9, so a
    /// target at the edge can still be hit. Keep that margin when changing either value; the
    /// evolved rocket has Speed 11 and so 13.2 units for a Range of 10.
    /// </summary>
    private static ShotDesign Rocket(ShotDesign blast) => new()
    {
        Picture = "Shots/Rpg",
        Size = 1.8f,
        Girth = 0.16f,
        Damage = 1.5f,
        Speed = 9,
        Life = 1.2f,
        Step = 0.07f,
        Ends = [new(blast, Sound: "blast")],
    };
}
