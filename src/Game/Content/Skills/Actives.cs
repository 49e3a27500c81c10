/*
 * Describes the self-acting skills and their evolutions as plain data. All is filled once by the
 * static initializer through SkillTable.Of, and the private members below it build the shots and
 * weapons that several tables or levels share. Designs nest: a weapon has a Shot, a shot may leave
 * others through its Ends, and the shot of ThornGlobeEvo even carries a Weapon. A level is a
 * function that returns a changed copy by a with expression, so the design it was given stays as
 * it was. A helper called again starts from its own values, not from those of the level before.
 */
using Brightloom.Vantra.Battle.Abilities.Activation;
using Brightloom.Vantra.Battle.Abilities.Skills;
using Brightloom.Vantra.Battle.Abilities.Weapons;

namespace Brightloom.Vantra.Content.Skills;

/// <summary>
/// What fights on its own beside the weapon. Each covers a place that the others leave open: near, far, above, behind, all
/// around, where the hero was, where he will be.
/// </summary>
internal static class Actives
{
    /// <summary>
    /// An ordinary skill has a design for level one and four functions for levels two to five; an
    /// evolution has one design. Where shots form a full circle, Fan times Scatter is 360:
    /// OrbitBlades goes from 2 by 180 to 3 by 120, 4 by 90 and 5 by 72, so change both together.
    /// Molotov keeps the same product with Salvo and AimAngle: 2 by 180, 3 by 120, 5 by 72.
    /// Wherever Cooldown is infinite, the Life of the shot is infinite too: the weapon fires once
    /// and its shots remain, so a finite Life there would leave the skill with nothing.
    /// </summary>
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
                Ends = [new(Blast(size: 5, damage: 7, knock: 14), Sound: "steam")],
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
            two => two with { Fan = 2, Scatter = 90 },
            three => three with { Shot = three.Shot with { Size = 2, Speed = 11, Damage = 3.6f } },
            four => four with { Fan = 3 },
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

        // The Scrap Wren pecks at whoever comes near, quickly and without a pause.
        SkillTable.Of(
            SkillTypes.DroneA,
            new WeaponDesign
            {
                Bird = new("Shots/DroneA", 1.1f, new(-1.2f, 0.9f)),
                Shot = new() { Picture = "Shots/DroneA-shot", Size = 0.7f, Damage = 1.2f, Speed = 13, Life = 0.6f },
                Range = 7,
                Cooldown = 0.9f,
                Salvo = 3,
                Rate = 0.09f,
                Sound = "wren",
            },
            two => two with { Salvo = 4 },
            three => three with { Shot = three.Shot with { Damage = 1.3f, Hits = 2 } },
            four => four with { Salvo = 6 },
            five => five with { Cooldown = 0.8f, Fan = 2, Scatter = 10 }),

        // The Scrap Robin thinks before it sings, and then it bangs.
        SkillTable.Of(
            SkillTypes.DroneB,
            new WeaponDesign
            {
                Bird = new("Shots/DroneB", 1.2f, new(1.2f, 0.9f)),
                Shot = new()
                {
                    Picture = "Shots/DroneB-shot", Size = 0.9f, Damage = 1, Speed = 8, Life = 1,
                    Ends = [new(Blast(size: 2, damage: 2, knock: 4), Sound: "pop-blast")],
                },
                Aim = AimKind.RandomEnemy,
                AimRadius = 5,
                Range = 8,
                Cooldown = 1.8f,
                Rate = 0.2f,
                Sound = "robin",
            },
            two => two with { Salvo = 2 },
            three => three with { Shot = three.Shot with { Ends = [new(Blast(size: 2.7f, damage: 2.3f, knock: 5), Sound: "pop-blast")] } },
            four => four with { Salvo = 3 },
            five => five with { Salvo = 4, Cooldown = 1.4f }),

        // The Patchwork Phoenix breathes a wheel of flames around the hero.
        SkillTable.Of(SkillTypes.DroneEvo, new WeaponDesign
        {
            Bird = new("Shots/DroneEvo", 2, new(0, 1.4f)),
            Shot = new()
            {
                Picture = "Shots/DroneEvo-shot", Size = 1.5f, Girth = 0.3f, Damage = 3, Hits = 0, Speed = 9, Life = 0.75f, Step = 0.07f,
                Ends = [new(Blast(size: 2.4f, damage: 3, knock: 4))],
            },
            Aim = AimKind.CirclingHero,
            AimRadius = 5,
            AimTurn = 200,
            Cooldown = 0.12f,
            Fan = 2,
            Scatter = 180,
            Sound = "phoenix",
        }),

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
            three => three with { Fan = 2, Scatter = 70 },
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

        // The Lamplight Lace: a carpet around the hero on which Frays come undone.
        SkillTable.Of(
            SkillTypes.ForceField,
            new WeaponDesign
            {
                Shot = new()
                {
                    Picture = "Shots/ForceField", Size = 4, Girth = 0.43f, Damage = 0.6f, Hits = 0, HitPeriod = 0.5f,
                    Life = float.PositiveInfinity, IsFlat = true, StaysWithWeapon = true,
                },
                Aim = AimKind.None,
                Distance = 0,
                Spin = 0.04f,
                Cooldown = float.PositiveInfinity,
                Sound = "lace",
            },
            two => two with { Shot = two.Shot with { Size = 4.8f } },
            three => three with { Shot = three.Shot with { Damage = 0.9f } },
            four => four with { Shot = four.Shot with { Size = 5.8f } },
            five => five with { Shot = five.Shot with { HitPeriod = 0.35f, Slowing = 0.15f } }),

        // The Sunrise Lace: in its light, they can hardly lift their feet.
        SkillTable.Of(SkillTypes.ForceFieldEvo, new WeaponDesign
        {
            Shot = new()
            {
                Picture = "Shots/ForceFieldEvo", Size = 8.5f, Girth = 0.43f, Damage = 1.5f, Hits = 0, HitPeriod = 0.3f,
                Life = float.PositiveInfinity, IsFlat = true, StaysWithWeapon = true, Slowing = 0.45f,
            },
            Aim = AimKind.None,
            Distance = 0,
            Spin = 0.06f,
            Cooldown = float.PositiveInfinity,
            Sound = "sunrise",
        }),

        // The Circling Scissors: a fence that snips, for a while.
        SkillTable.Of(
            SkillTypes.OrbitBlades,
            new WeaponDesign
            {
                Shot = new()
                {
                    Picture = "Shots/OrbitBlades", Size = 1.3f, Girth = 0.36f, Damage = 1.4f, Hits = 0, HitPeriod = 0.4f, Knock = 5,
                    Life = 4, Turn = 90, StaysWithWeapon = true,
                },
                Aim = AimKind.AnyDirection,
                Distance = 2.1f,
                Spin = 0.5f,
                Cooldown = 6.5f,
                Fan = 2,
                Scatter = 180,
                Sound = "scissors",
            },
            two => two with { Fan = 3, Scatter = 120 },
            three => three with { Spin = 0.75f, Shot = three.Shot with { Damage = 1.7f } },
            four => four with { Fan = 4, Scatter = 90 },
            five => five with { Fan = 5, Scatter = 72, Shot = five.Shot with { Life = 5.5f } }),

        // The Scissor Carousel never stops.
        SkillTable.Of(SkillTypes.OrbitBladesEvo, new WeaponDesign
        {
            Shot = new()
            {
                Picture = "Shots/OrbitBladesEvo", Size = 2.2f, Girth = 0.4f, Damage = 2.5f, Hits = 0, HitPeriod = 0.3f, Knock = 7,
                Life = float.PositiveInfinity, Spin = 1.5f, StaysWithWeapon = true,
            },
            Aim = AimKind.AnyDirection,
            Distance = 2.8f,
            Spin = 0.9f,
            Cooldown = float.PositiveInfinity,
            Fan = 6,
            Scatter = 60,
            Sound = "carousel",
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

        // Woolly Lightning: somebody, somewhere, out of the blue.
        SkillTable.Of(
            SkillTypes.Lightning,
            new WeaponDesign
            {
                Shot = Bolt(size: 3, damage: 3),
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
            three => three with { Shot = Bolt(size: 3.8f, damage: 3.5f) },
            four => four with { Salvo = 5 },
            five => five with { Salvo = 7, Cooldown = 1.8f }),

        // The Thunder Sheep stamps with all four feet.
        SkillTable.Of(SkillTypes.LightningEvo, new WeaponDesign
        {
            Shot = Bolt(size: 6, damage: 5) with { Picture = "Shots/LightningEvo", Knock = 6 },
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
            Tins(Tin(new EndDesign(Blast(size: 3, damage: 4, knock: 9), Sound: "blast"))),
            two => two with { Salvo = 2 },
            three => three with { Shot = Tin(new EndDesign(Blast(size: 4, damage: 4.5f, knock: 10), Sound: "blast")) },
            four => four with { Salvo = 3 },
            five => five with { Cooldown = 1.9f, Shot = Tin(new EndDesign(Blast(size: 4.8f, damage: 4.8f, knock: 12), Sound: "blast")) }),

        // The Thunder Tin: whoever opens it stands in a storm.
        SkillTable.Of(SkillTypes.MineLightningEvo, Tins(Tin(
            new EndDesign(Blast(size: 4.5f, damage: 5, knock: 10), Sound: "thunder"),
            new EndDesign(Bolt(size: 4.5f, damage: 4), Count: 6, Scatter: 3.5f)) with
            {
                Picture = "Shots/MineLightningEvo", Size = 1.7f,
            }) with
            {
                Salvo = 3, Cooldown = 1.4f,
            }),

        // Oven-Fresh Tins: each leaves a small kitchen fire.
        SkillTable.Of(SkillTypes.MineMolotovEvo, Tins(Tin(
            new EndDesign(Blast(size: 4.5f, damage: 5, knock: 6), Sound: "blast"),
            new EndDesign(Fire with { Size = 3.4f, Damage = 0.8f, Life = 3 }, Count: 3, Scatter: 2)) with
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
                Shot = Flask(Fire),
                Aim = AimKind.AroundHero,
                AimAngle = 180,
                AimRadius = 3,
                Cooldown = 5,
                Salvo = 2,
                Rate = 0.15f,
                Sound = "flask",
            },
            two => two with { Salvo = 3, AimAngle = 120 },
            three => three with { Shot = Flask(Fire with { Size = 3.6f }) },
            four => four with { Salvo = 5, AimAngle = 72 },
            five => five with { Shot = Flask(Fire with { Size = 4, Damage = 0.9f, Life = 4.2f }) }),

        // The Faithful Bonfire: the flames come when they are called.
        SkillTable.Of(SkillTypes.MolotovEvo, new WeaponDesign
        {
            Shot = Flask(Fire with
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
                Shot = Rocket(Blast(size: 3, damage: 3, knock: 8)),
                Range = 9,
                Cooldown = 2.2f,
                Rate = 0.25f,
                Sound = "rocket",
            },
            two => two with { Shot = Rocket(Blast(size: 3.8f, damage: 3.4f, knock: 9)) },
            three => three with { Salvo = 2 },
            four => four with { Shot = Rocket(Blast(size: 4.4f, damage: 4.4f, knock: 10)) },
            five => five with { Salvo = 3, Cooldown = 1.9f }),

        // The Moonshot Cone: a crater with a Fray in the middle.
        SkillTable.Of(SkillTypes.RpgEvo, new WeaponDesign
        {
            Shot = Rocket(Blast(size: 9, damage: 8, knock: 15)) with { Picture = "Shots/RpgEvo", Size = 2.6f, Damage = 5, Speed = 11 },
            Range = 10,
            Cooldown = 1.5f,
            Salvo = 2,
            Rate = 0.4f,
            Sound = "moonshot",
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

    /// <summary>
    /// Computed at each call and not stored, which matters for the order of things: static
    /// initializers run from top to bottom, and All stands above, so a stored Shuttle would not be
    /// set yet while All is being built. The same holds for Fire. LaserChaser lowers Damage to 0.8
    /// for its first level and comes back to 1 at level three. Life against Cooldown decides
    /// whether the nets overlap: 3 against 5.5 leaves a pause of 2.5 at level one, while the
    /// evolution's 5 against 2.5 starts a new net when the last has lived half its time.
    /// </summary>
    private static ShotDesign Shuttle => new()
    {
        Picture = "Shots/LaserChaser", Size = 1.3f, Girth = 0.36f, Damage = 1, Hits = 0, HitPeriod = 0.35f, Speed = 10, Life = 3,
    };

    /// <summary>
    /// The flames that flasks and the tins of MineMolotovEvo leave. Each with starts from these
    /// values and not from the fire of the level before: level three of Molotov changes only Size,
    /// to 3.6, so level five has to name a Size again, 4, or it would fall back to 3. Life against
    /// Cooldown decides how long the ground is free: the first level burns 3 out of 5, while the
    /// evolution's Life of 5 outlasts its Cooldown of 3.6. A change here reaches all three tables,
    /// except for values they replace; MineMolotovEvo, for one, sets a Life of 3 itself.
    /// </summary>
    private static ShotDesign Fire => new()
    {
        Picture = "Shots/Molotov-fire", Size = 3, Girth = 0.42f, Damage = 0.7f, Hits = 0, HitPeriod = 0.4f, Life = 3, Step = 0.09f,
        IsFlat = true, IsUpright = true,
    };

    /// <summary>
    /// The explosion that other shots leave through their Ends, so its damage comes on top of
    /// theirs: the first shot of DroneB has 1 of its own and 2 in the blast. Callers choose size,
    /// damage and knock; a change to the rest reaches the tables of BrickEvo, the birds DroneB and
    /// DroneEvo, the tins and the rockets alike. Girth stays 0.46 whether size is 2 or 9. Life 0.3
    /// is five times Step 0.06, a ratio that is lost if only one of them changes. The sound isn't
    /// set here but in the EndDesign around the blast; DroneEvo, which fires every 0.12, names
    /// none.
    /// </summary>
    private static ShotDesign Blast(float size, float damage, float knock) => new()
    {
        Picture = "Battle/blast", Size = size, Girth = 0.46f, Damage = damage, Hits = 0, Knock = knock, Life = 0.3f, Step = 0.06f, IsBlast = true,
    };

    /// <summary>Its foot, near the lower edge of the picture, is the struck place.</summary>
    private static ShotDesign Bolt(float size, float damage) => new()
    {
        Picture = "Shots/Lightning", Size = size, Girth = 0.3f, Lift = 0.43f, Damage = damage, Hits = 0, Life = 0.27f, Step = 0.09f,
        IsBlast = true, IsUpright = true,
    };

    /// <summary>
    /// One damage serves both the rolling cushion and each of its pins, so raising it counts many
    /// times over: level one has 8 pins of 1.2, which is 9.6 in sum, level two 12 of 1.2, which is
    /// 14.4, and level four 16 of 1.4, which is 22.4. Each call builds the whole shot anew, so a
    /// change that an earlier level made to Shot would be lost at level two or four; levels three
    /// and five touch only Fan, Scatter and Cooldown, which lie outside the shot. The evolution
    /// doesn't use this: its pins come from a weapon that it carries.
    /// </summary>
    private static ShotDesign Cushion(int pins, float damage) => new()
    {
        Picture = "Shots/ThornGlobe", Size = 1.3f, Girth = 0.35f, Damage = damage, Hits = 0, Speed = 4.5f, Life = 0.9f, Step = 0.45f, IsUpright = true,
        Ends =
        [
            new(new() { Picture = "Shots/ThornGlobe-pin", Size = 0.8f, Damage = damage, Hits = 2, Speed = 11, Life = 0.4f }, pins, Sound: "pins"),
        ],
    };

    /// <summary>
    /// Takes any number of ends, so that a tin can leave several things at once: the plain one has
    /// a single blast, MineLightningEvo a blast and 6 bolts of damage 4, up to 24 more. The tin's
    /// own Damage of 0.5 is small beside them. The evolutions change Picture and Size by a with on
    /// the result, which keeps the Ends given here. Levels three and five of Mine call this again
    /// instead, because the blast sits inside Ends, where a with on the shot could only replace the
    /// whole list.
    /// </summary>
    private static ShotDesign Tin(params EndDesign[] ends) => new()
    {
        Picture = "Shots/Mine", Size = 1.2f, Girth = 0.45f, Damage = 0.5f, Life = 9, Step = 0.25f, IsUpright = true, Ends = ends,
    };

    /// <summary>
    /// The weapon that lays tins, shared by Mine and its two evolutions, which then set Salvo and
    /// Cooldown as they need. In the evolutions two with expressions follow each other: the first,
    /// inside the brackets of this call, changes the tin, and the second, behind them, changes the
    /// weapon. Tins that nobody touches gather on the ground, since their Life of 9 is longer than
    /// the Cooldown: at 2.2 about four salvos lie there at a time, at the evolutions' 1.4 about
    /// six, which with a Salvo of 3 makes some 18 tins. Keep that in mind before raising Life or
    /// Salvo.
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
    /// The flask has a Damage of 0; what hurts is the fire passed in, which it leaves through Ends
    /// when it reaches its target. So each flask of a salvo makes one fire: 2 at level one of
    /// Molotov, 5 from level four, 6 in the evolution. Mind where a with stands: on the argument it
    /// changes the flames, on the result the flask. MolotovEvo uses both, with Size 5 for the fire
    /// inside the brackets and Size 1.3 for the flask behind them; swapped, a huge flask would
    /// leave a tiny flame.
    /// </summary>
    private static ShotDesign Flask(ShotDesign fire) => new()
    {
        Picture = "Shots/Molotov", Size = 1, Damage = 0, Hits = 0, Speed = 9, Life = 1.5f, Spin = 1.5f, EndsAtTarget = true,
        Ends = [new(fire, Sound: "fire")],
    };

    /// <summary>
    /// Hurts twice, by its own Damage of 1.5 and by the blast it leaves: 1.5 + 3 at level one, 1.5
    /// + 3.4 at level two and 1.5 + 4.4 at level four, each time through a new call with a bigger
    /// blast. The evolution replaces the rocket's own Damage by a with on the result, which gives 5
    /// + 8 and leaves the blast untouched. Speed times Life is 9 by 1.2, or 10.8, above the Range
    /// of 9 in Rpg; with Speed 11 the evolution comes to 13.2, above its Range of 10. Compare these
    /// again when changing one of them.
    /// </summary>
    private static ShotDesign Rocket(ShotDesign blast) => new()
    {
        Picture = "Shots/Rpg", Size = 1.4f, Damage = 1.5f, Speed = 9, Life = 1.2f, Step = 0.07f, Ends = [new(blast, Sound: "blast")],
    };
}
