/*
 * Describes each boss as data: a name, a size, a thread colour and a function that makes its
 * attacks from a BossArms. The small methods below the list build the recurring moves and weapon
 * designs, and BossShots holds the shots that these fire. BossArms turns the designs into
 * templates, lets the stage change them by name and adds the lanes and circles that warn the
 * player. The times here have to fit those signs, which is why Warning returns in so many places.
 */
using Brightloom.Vantra.Battle.Content.Skills;

namespace Brightloom.Vantra.Battle.Content.Bosses;

/// <summary>
/// All bosses with their attacks, the first one first. Each attack is announced: by the lane of a dash, the mark where
/// somebody lands, or the notice that comes before.
/// </summary>
public static class BossBook
{
    /// <summary>
    /// The lanes and circles of BossArms fill in just this time, so pauses before a blow use it
    /// too. A shorter pause would strike before the sign is full.
    /// </summary>
    private const float Warning = BossArms.WarningSeconds;

    /// <summary>
    /// The attacks stand in functions, as they need pictures and creeps that only a BossArms has;
    /// nothing of them is built with the list. The names given to weapons, such as "whirl", are
    /// what a stage uses to change a design, so renaming one cuts it off from such changes.
    /// </summary>
    public static IReadOnlyList<BossKind> All { get; } =
    [
        // Once it spins, it can't turn any more.
        new("boss_spindle", Size: 5, Thread: "#39C6B3", arms =>
        [
            Dash(arms, speed: 9, seconds: 0.9f),
            new ActivateWeaponStateDescription(arms.Weapon("needles", AllAround(BossShots.Needle, 8)), Duration: 0.6f) { HasNotice = true },
            new ActivateWeaponAndRunStateDescription(
                arms.Weapon("whirl", Spiral(BossShots.Needle)), ActivateWeaponDuration: 0.4f, Runs(3, RunDirection.Random, speed: 5, seconds: 0.9f, pause: 0.4f))
            {
                // A weapon made by arms.Weapon brings neither lane nor circle, so the notice has
                // to warn of it.
                HasNotice = true,
            },
        ]),

        // Heavier than he thinks: the ground remembers every landing.
        new("boss_bear", Size: 5.4f, Thread: "#DE9C5C", arms =>
        [
            Jump(arms, "slam", Landing(BossShots.Slam), jumps: 1),
            Jump(arms, "slams", Landing(BossShots.Slam), jumps: 3),
            Jump(arms, "buttons", AllAround(BossShots.Button, 12), jumps: 1),
        ]),

        // Cuts straight, never corners.
        new("boss_snip", Size: 5.2f, Thread: "#F2545B", arms =>
        [
            Dash(arms, speed: 10, seconds: 0.8f),
            new ActivateWeaponAndRunStateDescription(
                arms.Aimed("blades", Carried(BossShots.Whirl), length: 7), Warning, Runs(3, RunDirection.Player, speed: 9, seconds: 0.75f, pause: Warning)),
            new ActivateWeaponAndRunStateDescription(
                arms.Weapon("litter", Dropped(BossShots.Blade)), ActivateWeaponDuration: 0, Runs(3, RunDirection.Random, speed: 7, seconds: 1, pause: 0.4f))
            {
                // At speed 7 and with a cooldown of 0.3, the blades fall about 2.1 apart. They are
                // 1.4 in size, so gaps stay between them.
                HasNotice = true,
            },
        ]),

        // A lady doesn't run. She has her pins.
        new("boss_pincushion", Size: 5, Thread: "#EE5F97", arms =>
        [
            new ActivateWeaponStateDescription(arms.Weapon("pins", Fan(BossShots.Needle, 5)), Duration: 0.6f) { HasNotice = true },
            Jump(arms, "shower", AllAround(BossShots.Needle, 12), jumps: 1) with { JumpOnSpot = true },
            new ActivateWeaponAndRunStateDescription(
                arms.Weapon("fans", Fan(BossShots.Needle, 3) with { Cooldown = 0.8f }), ActivateWeaponDuration: 0.2f, Runs(3, RunDirection.Random, speed: 4, seconds: 1, pause: 0.3f))
            {
                // Here the fan gets a cooldown of 0.8 and so fires again during the runs, which
                // take 3 * (1 + 0.3) = 3.9 seconds. With the endless cooldown of Fan there would
                // be one salvo.
                HasNotice = true,
            },
        ]),

        // Her court flies ahead.
        new("boss_moth", Size: 5.6f, Thread: "#B04BD8", arms =>
        [
            new ActivateWeaponStateDescription(arms.Call("court", new("moth", Amount: 6, Radius: 5, Delay: Warning, Cooldown: 60)), Duration: 1.2f),
            new ActivateWeaponAndRunStateDescription(
                arms.Weapon("dust", Dropped(BossShots.Dust)), ActivateWeaponDuration: 0, Runs(4, RunDirection.Random, speed: 6, seconds: 0.9f, pause: 0.2f))
            {
                // At speed 6 the dust falls about 1.8 apart and is 1.9 in size, so the trail is
                // nearly closed, unlike that of the blades.
                HasNotice = true,
            },
            Dash(arms, speed: 10, seconds: 0.8f) with { RunTimes = 2 },
        ])
        {
            Step = 0.09f,
        },

        // Slow to heat up, and not to be stopped then.
        new("boss_iron", Size: 5.6f, Thread: "#6F7FB8", arms =>
        [
            Dash(arms, speed: 9, seconds: 1.4f),
            new ActivateWeaponStateDescription(arms.Weapon("steam", AllAround(BossShots.Steam with { Speed = 3.4f, Life = 2.2f }, 12)), Duration: 0.6f)
            {
                // This steam flies: speed 3.4 for 2.2 seconds carries it about 7.5 away. The
                // change is made on a copy, so the steam that is dropped in the next attack still
                // lies where it fell.
                HasNotice = true,
            },
            new ActivateWeaponAndRunStateDescription(
                arms.Aimed("creases", Dropped(BossShots.Steam), length: 7), Warning, Runs(3, RunDirection.Player, speed: 7, seconds: 1, pause: Warning)),
        ]),

        // Sews herself into the ground, and out of it again.
        new("boss_stitcher", Size: 5.4f, Thread: "#3F74F0", arms =>
        [
            new DiveStateDescription(arms.Announced("stitch", Landing(BossShots.Slam), size: 5), DiveTime: 1.8f, EmergeDelay: Warning, IdleDelay: 0.6f) { Speed = 5 },
            Dash(arms, speed: 9, seconds: 0.7f) with { RunTimes = 3 },
            Jump(arms, "seam", AllAround(BossShots.Needle, 14), jumps: 1),
        ])
        {
            Step = 0.1f,
        },

        // All that was ever woven here pulls at its threads.
        new("boss_loom", Size: 6.2f, Thread: "#8F5B74", arms =>
        [
            new ActivateWeaponStateDescription(
                arms.Weapon("rings", AllAround(BossShots.Ball, 12) with { Cooldown = 0.7f, Turn = 15, Salvo = 3, Rate = 0.6f }), Duration: 1.6f) { HasNotice = true },
            new ActivateWeaponStateDescription(arms.Call("needles", new("needles", Amount: 8, Radius: 6, Delay: Warning, Cooldown: 60)), Duration: 1.2f),
            new DiveStateDescription(arms.Announced("rip", Landing(BossShots.Slam), size: 6), DiveTime: 1.6f, EmergeDelay: Warning, IdleDelay: 0.4f) { Speed = 5 },
            Jump(arms, "stamp", Landing(BossShots.Slam), jumps: 3),
        ])
        {
            // Three knots stand 120 degrees apart, at distance 4 from him. They are fired once, as
            // the cooldown never ends, and stay because the shot has an endless life and keeps to
            // its weapon.
            CreateGuard = arms => arms.Weapon("knots", AllAround(BossShots.Knot, 3) with { Distance = 4, Spin = 0.22f }),
        },
    ];

    /// <summary>
    /// The lane is as long as the way he runs: speed 9 for 0.9 seconds gives 8.1. Whoever changes
    /// speed or duration afterwards using "with" keeps the old lane, so both belong in the
    /// arguments; RunTimes can be changed freely.
    /// </summary>
    private static RunAtPlayerStateDescription Dash(BossArms arms, float speed, float seconds) => new()
    {
        PrepareToRunDuration = Warning,
        Speed = speed,
        RunDuration = seconds,
        Trail = arms.Trail(speed * seconds),
    };

    /// <summary>
    /// Each jump waits for the warning, then rests for half a second after it. The ring always has
    /// the size of Slam, also when the landing fires buttons or needles.
    /// </summary>
    private static JumpAndActivateWeaponDescription Jump(BossArms arms, string name, WeaponDesign weapon, int jumps) => new()
    {
        Jumps = [.. Enumerable.Repeat(new JumpData(Speed: 10, PauseBefore: Warning, PauseAfter: 0.5f), jumps)],
        Weapon = arms.Weapon(name, weapon),
        BeforeJumpWeapon = arms.Ring(BossShots.Slam.Size),
    };

    /// <summary>
    /// Repeats one run, so all have the same length, speed and pause. Runs at the hero with an
    /// aimed weapon pass Warning as the pause, since a lane comes before each; its length is given
    /// by hand and should cover the way, as 7 does for 9 * 0.75 = 6.75.
    /// </summary>
    private static RunData[] Runs(int count, RunDirection direction, float speed, float seconds, float pause) =>
        [.. Enumerable.Repeat(new RunData(seconds, speed, pause, direction), count)];

    /// <summary>One salvo at the hero, spread evenly.</summary>
    private static WeaponDesign Fan(ShotDesign shot, int count, float scatter = 18) => new()
    {
        Shot = shot,
        Aim = AimKind.Hero,
        Cooldown = float.PositiveInfinity,
        Fan = count,
        Scatter = scatter,
        Distance = 1,
        Sound = "enemy",
    };

    /// <summary>
    /// The angle between neighbours closes the circle: 8 shots stand 45 degrees apart, 12 stand 30.
    /// The loom turns its rings of 12 by 15, half of that, so the next ring goes through the gaps
    /// of the last. The division has to be in floats: 360 / 14 in whole numbers is 25 and would
    /// leave one wider gap.
    /// </summary>
    private static WeaponDesign AllAround(ShotDesign shot, int count) => Fan(shot, count, 360f / count);

    /// <summary>One shot after the other, each in a direction further round.</summary>
    private static WeaponDesign Spiral(ShotDesign shot) => Fan(shot, 2, 180) with { Aim = AimKind.AnyDirection, Salvo = 60, Rate = 0.16f, Turn = 23 };

    /// <summary>Strikes where its owner is.</summary>
    private static WeaponDesign Landing(ShotDesign blast) => Fan(blast, 1) with { Distance = 0 };

    /// <summary>
    /// The same design as a landing; the shot makes the difference. Whirl never ends and stays with
    /// its weapon, so a single salvo goes with the boss through all his runs.
    /// </summary>
    private static WeaponDesign Carried(ShotDesign shot) => Landing(shot);

    /// <summary>Leaves a trail.</summary>
    private static WeaponDesign Dropped(ShotDesign shot) => Fan(shot, 1) with { Aim = AimKind.AnyDirection, Cooldown = 0.3f, Distance = 0 };
}

/// <summary>What bosses shoot and leave: red with a white core, as all danger is.</summary>
internal static class BossShots
{
    /// <summary>
    /// Flies 4.6 * 3 = 13.8 before it ends. Several bosses share it, so a change here reaches the
    /// spindle, the pincushion and the stitcher.
    /// </summary>
    public static ShotDesign Needle { get; } = new() { Picture = "Battle/enemy-needle", Size = 1.3f, Girth = 0.16f, Damage = 0.8f, Speed = 4.6f, Life = 3 };

    public static ShotDesign Ball { get; } = new() { Picture = "Battle/enemy-ball", Size = 1.05f, Girth = 0.25f, Damage = 0.8f, Speed = 3.8f, Life = 4 };

    public static ShotDesign Button { get; } = new() { Picture = "Battle/enemy-button", Size = 1.15f, Girth = 0.27f, Damage = 0.8f, Speed = 4.2f, Life = 3, Spin = 0.7f };

    /// <summary>
    /// Its size is also that of the ring before each jump, which follows by itself. The circles of
    /// the two dives have sizes of their own, 5 and 6, and have to be changed by hand.
    /// </summary>
    public static ShotDesign Slam { get; } = new()
    {
        Picture = "Battle/slam",
        Size = 5.6f,
        Girth = 0.45f,
        Damage = 1.2f,
        Hits = 0,
        Life = 0.35f,
        IsBlast = true,
        IsFlat = true,
    };

    /// <summary>Goes round him wherever he runs.</summary>
    public static ShotDesign Whirl { get; } = new()
    {
        Picture = "Battle/enemy-whirl",
        Size = 5.4f,
        Girth = 0.42f,
        Damage = 0.8f,
        Hits = 0,
        HitPeriod = 0.7f,
        Life = float.PositiveInfinity,
        Spin = -1.6f,
        StaysWithWeapon = true,
    };

    /// <summary>Swings around him on a loose thread.</summary>
    public static ShotDesign Knot { get; } = new()
    {
        Picture = "Battle/enemy-knot",
        Size = 5.6f,
        Girth = 0.09f,
        Damage = 0.6f,
        Hits = 0,
        HitPeriod = 0.7f,
        Life = float.PositiveInfinity,
        GrowSeconds = BossArms.WarningSeconds,
        IsFlat = true,
        StaysWithWeapon = true,
    };

    public static ShotDesign Blade { get; } = Lying("Battle/enemy-blade", size: 1.4f, seconds: 5);

    public static ShotDesign Dust { get; } = Lying("Battle/enemy-dust", size: 1.9f, seconds: 4);

    public static ShotDesign Steam { get; } = Lying("Battle/enemy-steam", size: 1.7f, seconds: 3.5f);

    /// <summary>
    /// What the shots left on the ground have in common; only picture, size and lifetime differ. It
    /// sets no speed, so an attack that wants them to fly has to give one.
    /// </summary>
    private static ShotDesign Lying(string picture, float size, float seconds) => new()
    {
        Picture = picture,
        Size = size,
        Girth = 0.33f,
        Damage = 0.6f,
        Hits = 0,
        HitPeriod = 0.7f,
        Life = seconds,
        Step = 0.14f,
        IsUpright = true,
    };
}
