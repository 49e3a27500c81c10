/*
 * Describes the skills that accompany the hero as plain data, each level as a WeaponDesign with
 * its shot inside. SkillBook merges the array with the other skill lists, and SkillTemplates keys
 * the result by skill type, so a type listed twice makes its dictionary throw. Nothing is built
 * here: when a skill is first asked for, SkillTemplates picks the design at level - 1, calls its
 * Create and keeps the template. Changes to these numbers therefore reach the battle only through
 * that template, and ShotDesign decides what most shot values mean.
 */
namespace Brightloom.Vantra.Battle.Content.Skills;

/// <summary>What stays with the hero: birds that follow him, light below his feet, blades around him.</summary>
internal static class CompanionSkills
{
    /// <summary>
    /// Each lambda gets the level before it, so a change lasts until a later level overrides it:
    /// DroneA keeps Salvo 4 at level three and has 6 from level four. Shot must be rebuilt from the
    /// previous Shot, or its earlier changes are lost, and Ends is replaced whole. The number of
    /// designs must equal the type's MaxLevel, otherwise Of throws while this array is built. A
    /// shot hits within Size * Girth, so ForceField grows from 4 * 0.43 = 1.72 to 5.8 * 0.43 =
    /// 2.494. For OrbitBlades, change Fan and Scatter together: their product stays 360, as in 3 *
    /// 120.
    /// </summary>
    public static SkillTable[] All { get; } =
    [
        // The Scrap Wren pecks at whoever comes near, quickly and without a pause.
        SkillTable.Of(
            SkillTypes.DroneA,
            new WeaponDesign
            {
                Bird = new("Shots/DroneA", 1.5f, new(-1.2f, 0.9f)),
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
                Bird = new("Shots/DroneB", 1.6f, new(1.2f, 0.9f)),
                Shot = new()
                {
                    Picture = "Shots/DroneB-shot", Size = 0.9f, Damage = 1, Speed = 8, Life = 1,
                    Ends = [new(ShotBursts.Blast(size: 2, damage: 2, knock: 4), Sound: "pop-blast")],
                },
                Aim = AimKind.RandomEnemy,
                AimRadius = 5,
                Range = 8,
                Cooldown = 1.8f,
                Rate = 0.2f,
                Sound = "robin",
            },
            two => two with { Salvo = 2 },
            three => three with { Shot = three.Shot with { Ends = [new(ShotBursts.Blast(size: 2.7f, damage: 2.3f, knock: 5), Sound: "pop-blast")] } },
            four => four with { Salvo = 3 },
            five => five with { Salvo = 4, Cooldown = 1.4f }),

        // The Patchwork Phoenix breathes a wheel of flames around the hero.
        SkillTable.Of(SkillTypes.DroneEvo, new WeaponDesign
        {
            Bird = new("Shots/DroneEvo", 1.9f, new(-1.3f, 1)),
            Shot = new()
            {
                Picture = "Shots/DroneEvo-shot", Size = 1.5f, Girth = 0.3f, Damage = 3, Hits = 0, Speed = 9, Life = 0.75f, Step = 0.07f,
                Ends = [new(ShotBursts.Blast(size: 2.4f, damage: 3, knock: 4))],
            },
            Aim = AimKind.CirclingHero,
            AimRadius = 5,
            AimTurn = 200,
            Cooldown = 0.12f,
            Fan = 2,
            Scatter = 180,
            Sound = "phoenix",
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
                    Picture = "Shots/OrbitBlades", Size = 1.8f, Girth = 0.28f, Damage = 1.4f, Hits = 0, HitPeriod = 0.4f, Knock = 5,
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
    ];
}
