/*
 * Defines the kinds of skills as static fields, which other code uses as the shared instances. New
 * and NewGold create them and append them to Known, the list that All exposes and Get searches by
 * id. Evolutions are built from the fields of earlier skills, so the order of declarations
 * matters. Supplies stand apart: only their ids are listed here, and NewSupply makes one on demand
 * with the amount of gold it is given, without registering it.
 */
using static Brightloom.Vantra.Battle.Rules.Skills.SkillFamily;

namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>All kinds of skills.</summary>
public static class SkillTypes
{
    /// <summary>
    /// Must stay above the skill fields. Static initializers run in textual order, and each New or
    /// NewGold below adds to this list; if it came later, it would still be null and the class
    /// would fail to initialize.
    /// </summary>
    private static readonly List<SkillType> Known = [];

    /// <summary>
    /// The passives come before the evolutions because those take them as arguments. A field that
    /// is read above its own initializer is null, and no error would tell of it.
    /// </summary>
    public static readonly SkillType IncreaseAttack = New("IncreaseAttack", Passive);
    public static readonly SkillType IncreaseExperienceIncome = New("IncreaseExperienceIncome", Passive);
    public static readonly SkillType IncreaseGoldIncome = New("IncreaseGoldIncome", Passive);
    public static readonly SkillType IncreaseLootRange = New("IncreaseLootRange", Passive);
    public static readonly SkillType IncreaseMoveSpeed = New("IncreaseMoveSpeed", Passive);
    public static readonly SkillType IncreaseSkillRange = New("IncreaseSkillRange", Passive);
    public static readonly SkillType IncreaseSkillSpeed = New("IncreaseSkillSpeed", Passive);
    public static readonly SkillType ReduceCooldown = New("ReduceCooldown", Passive);
    public static readonly SkillType ReduceEnemyDamage = New("ReduceEnemyDamage", Passive);
    public static readonly SkillType RestoreHp = New("RestoreHp", Passive);
    public static readonly SkillType UpdateMaxHp = New("UpdateMaxHp", Passive);
    public static readonly SkillType UpdateSkillDuration = New("UpdateSkillDuration", Passive);

    public static readonly SkillType Dart = New("Dart", SkillFamily.Weapon);
    public static readonly SkillType Pistol = New("Pistol", SkillFamily.Weapon);
    public static readonly SkillType Shotgun = New("Shotgun", SkillFamily.Weapon);
    public static readonly SkillType Machete = New("Machete", SkillFamily.Weapon);
    public static readonly SkillType Bat = New("Bat", SkillFamily.Weapon);
    public static readonly SkillType GradedBlade = New("GradedBlade", SkillFamily.Weapon);

    public static readonly SkillType Boomerang = New("Boomerang", Active);
    public static readonly SkillType Brick = New("Brick", Active);
    public static readonly SkillType Drill = New("Drill", Active);
    public static readonly SkillType DroneA = New("DroneA", Active);
    public static readonly SkillType DroneB = New("DroneB", Active);
    public static readonly SkillType ThornGlobe = New("ThornGlobe", Active);
    public static readonly SkillType ForceField = New("ForceField", Active);
    public static readonly SkillType OrbitBlades = New("OrbitBlades", Active);
    public static readonly SkillType LaserChaser = New("LaserChaser", Active);
    public static readonly SkillType Lightning = New("Lightning", Active);
    public static readonly SkillType Mine = New("Mine", Active);
    public static readonly SkillType Molotov = New("Molotov", Active);
    public static readonly SkillType Rpg = New("Rpg", Active);
    public static readonly SkillType ReboundBall = New("ReboundBall", Active);

    /// <summary>
    /// The array holds what the skill evolves from, the last argument the skill that must go with
    /// it: DartEvo comes from Dart together with IncreaseExperienceIncome. Both have to be declared
    /// further up.
    /// </summary>
    public static readonly SkillType DartEvo = New("DartEvo", SkillFamily.Weapon, [Dart], IncreaseExperienceIncome);
    public static readonly SkillType PistolEvo = New("PistolEvo", SkillFamily.Weapon, [Pistol], IncreaseAttack);
    public static readonly SkillType ShotgunEvo = New("ShotgunEvo", SkillFamily.Weapon, [Shotgun], IncreaseAttack);
    public static readonly SkillType MacheteEvo = New("MacheteEvo", SkillFamily.Weapon, [Machete], ReduceEnemyDamage);
    public static readonly SkillType BatEvo = New("BatEvo", SkillFamily.Weapon, [Bat], UpdateMaxHp);
    public static readonly SkillType GradedBladeEvo = New("GradedBladeEvo", SkillFamily.Weapon, [GradedBlade], ReduceEnemyDamage);

    public static readonly SkillType BoomerangEvo = New("BoomerangEvo", Active, [Boomerang], IncreaseLootRange);
    public static readonly SkillType BrickEvo = New("BrickEvo", Active, [Brick], UpdateMaxHp);
    public static readonly SkillType DrillEvo = New("DrillEvo", Active, [Drill], IncreaseSkillSpeed);
    /// <summary>
    /// Two skills merge here, so both stand in the array and the separate partner stays null.
    /// </summary>
    public static readonly SkillType DroneEvo = New("DroneEvo", Active, [DroneA, DroneB]);
    public static readonly SkillType ThornGlobeEvo = New("ThornGlobeEvo", Active, [ThornGlobe], IncreaseSkillRange);
    public static readonly SkillType ForceFieldEvo = New("ForceFieldEvo", Active, [ForceField], RestoreHp);
    public static readonly SkillType OrbitBladesEvo = New("OrbitBladesEvo", Active, [OrbitBlades], UpdateSkillDuration);
    public static readonly SkillType LaserChaserEvo = New("LaserChaserEvo", Active, [LaserChaser], ReduceCooldown);
    public static readonly SkillType LightningEvo = New("LightningEvo", Active, [Lightning], ReduceCooldown);
    public static readonly SkillType MolotovEvo = New("MolotovEvo", Active, [Molotov], IncreaseGoldIncome);
    public static readonly SkillType RpgEvo = New("RpgEvo", Active, [Rpg], IncreaseSkillRange);
    public static readonly SkillType ReboundBallEvo = New("ReboundBallEvo", Active, [ReboundBall], IncreaseMoveSpeed);

    // Lightning and Molotov are only lent to the tin: they may be learnt anew afterwards.
    public static readonly SkillType MineLightningEvo = New("MineLightningEvo", Active, [Mine], Lightning);
    public static readonly SkillType MineMolotovEvo = New("MineMolotovEvo", Active, [Mine], Molotov);

    /// <summary>
    /// The number is the gold that BoosterGiver adds to the player's, so taking a GoldCoin gives 5.
    /// </summary>
    public static readonly SkillType GoldCoin = NewGold("GoldCoin", 5);
    public static readonly SkillType GoldThree = NewGold("GoldThree", 20);
    public static readonly SkillType GoldBag = NewGold("GoldBag", 50);
    public static readonly SkillType GoldSafe = NewGold("GoldSafe", 200);
    /// <summary>
    /// Made with New, which sets no Gold. BoosterGiver tells by this that it has to heal instead of
    /// paying out.
    /// </summary>
    public static readonly SkillType HealBooster = New("HealBooster", Booster);

    /// <summary>
    /// This is the list itself, not a copy, in the order of the declarations above. BoosterConfig
    /// picks the first booster in it whose id matches.
    /// </summary>
    public static IReadOnlyList<SkillType> All => Known;

    /// <summary>Ids of the boosters that chests hold. Each has its own amount, so they aren't among <see cref="All"/>.</summary>
    public static IReadOnlyList<string> Supplies { get; } = ["GoldSupplies", "GoldPouchSupplies", "SafeboxSupplies"];

    /// <summary>
    /// Makes a new object on each call and leaves Known alone, so Get throws for an id such as
    /// "GoldPouchSupplies". The id isn't checked against Supplies; BoosterConfig does that before
    /// it calls. An amount of 0 still counts as gold: BoosterGiver then adds 0 and doesn't heal.
    /// </summary>
    public static SkillType NewSupply(string id, int gold) => new(id, Booster) { Gold = gold };

    /// <summary>
    /// Compares ids exactly, including case: "dart" doesn't find Dart. An unknown id throws and
    /// lists the known skills, whereas BoosterConfig.Create answers null for one.
    /// </summary>
    public static SkillType Get(string id) => Known.Find(type => type.Id == id)
        ?? throw new ArgumentException($"There is no skill \"{id}\". Known are {string.Join(", ", Known)}.", nameof(id));

    /// <summary>
    /// Builds the booster as a supply is built, but with a fixed amount, and registers it so that
    /// All and Get find it.
    /// </summary>
    private static SkillType NewGold(string id, int gold)
    {
        SkillType type = NewSupply(id, gold);
        Known.Add(type);
        return type;
    }

    /// <summary>
    /// Registers what it creates, so a new field needs no further entry for All and Get. Ids aren't
    /// checked for duplicates; Get would return the one declared first.
    /// </summary>
    private static SkillType New(string id, SkillFamily family, SkillType[]? evolvedFrom = null, SkillType? with = null)
    {
        var type = new SkillType(id, family, evolvedFrom, with);
        Known.Add(type);
        return type;
    }
}
