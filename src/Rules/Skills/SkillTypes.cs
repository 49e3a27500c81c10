/*
 * Builds the catalogue of skill kinds when the class is first used: each skill field's initializer
 * calls New or NewGold, which create the SkillType and pass it to Add, which enters it in Known.
 * All and Get then read that list, while NewSupply makes boosters on request that stay out of it.
 * Static initializers run from top to bottom, so the order of the fields matters: the list comes
 * first, then passives and basic skills, then the evolutions built from them. That is also the
 * order of All.
 */
using static Brightloom.Vantra.Battle.Rules.Skills.SkillFamily;

namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>All kinds of skills.</summary>
public static class SkillTypes
{
    /// <summary>All boosters of gold share it.</summary>
    public const string GoldLetter = "z";

    /// <summary>
    /// Has to stay above the skills: their initializers add to it, and on a null list the first
    /// would throw and leave the whole class unusable.
    /// </summary>
    private static readonly List<SkillType> Known = [];

    public static readonly SkillType IncreaseAttack = New("IncreaseAttack", Passive, "l");
    public static readonly SkillType IncreaseExperienceIncome = New("IncreaseExperienceIncome", Passive, "g");
    public static readonly SkillType IncreaseGoldIncome = New("IncreaseGoldIncome", Passive, "j");
    public static readonly SkillType IncreaseLootRange = New("IncreaseLootRange", Passive, "h");
    public static readonly SkillType IncreaseMoveSpeed = New("IncreaseMoveSpeed", Passive, "i");
    public static readonly SkillType IncreaseSkillRange = New("IncreaseSkillRange", Passive, "c");
    public static readonly SkillType IncreaseSkillSpeed = New("IncreaseSkillSpeed", Passive, "d");
    public static readonly SkillType ReduceCooldown = New("ReduceCooldown", Passive, "b");
    public static readonly SkillType ReduceEnemyDamage = New("ReduceEnemyDamage", Passive, "f");
    public static readonly SkillType RestoreHp = New("RestoreHp", Passive, "e");
    public static readonly SkillType UpdateMaxHp = New("UpdateMaxHp", Passive, "k");
    public static readonly SkillType UpdateSkillDuration = New("UpdateSkillDuration", Passive, "a");

    /// <summary>
    /// Any owned weapon bars these from the offer (see SkillType.CanBeChosen), so from then on only
    /// an evolution can be offered as a weapon.
    /// </summary>
    public static readonly SkillType Dart = New("Dart", SkillFamily.Weapon, "A");
    public static readonly SkillType Pistol = New("Pistol", SkillFamily.Weapon, "C");
    public static readonly SkillType Shotgun = New("Shotgun", SkillFamily.Weapon, "D");
    public static readonly SkillType Machete = New("Machete", SkillFamily.Weapon, "B");
    public static readonly SkillType Bat = New("Bat", SkillFamily.Weapon, "E");
    public static readonly SkillType GradedBlade = New("GradedBlade", SkillFamily.Weapon, "T");

    public static readonly SkillType Boomerang = New("Boomerang", Active, "K");
    public static readonly SkillType Brick = New("Brick", Active, "J");
    public static readonly SkillType Drill = New("Drill", Active, "L");
    public static readonly SkillType DroneA = New("DroneA", Active, "O");
    public static readonly SkillType DroneB = New("DroneB", Active, "P");
    public static readonly SkillType ThornGlobe = New("ThornGlobe", Active, "Q");
    public static readonly SkillType ForceField = New("ForceField", Active, "H");
    public static readonly SkillType OrbitBlades = New("OrbitBlades", Active, "G");
    public static readonly SkillType LaserChaser = New("LaserChaser", Active, "R");
    public static readonly SkillType Lightning = New("Lightning", Active, "I");
    public static readonly SkillType Mine = New("Mine", Active, "S");
    public static readonly SkillType Molotov = New("Molotov", Active, "N");
    public static readonly SkillType Rpg = New("Rpg", Active, "F");
    public static readonly SkillType ReboundBall = New("ReboundBall", Active, "M");

    /// <summary>
    /// Dart is the origin and IncreaseExperienceIncome the partner, and together they are the
    /// recipe: Dart must be at level 5 and is replaced, while the passive may be at any level and
    /// stays. The letter "A" is taken from Dart.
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
    /// Two origins and no partner: both drones must be at level 5, both are replaced, and neither
    /// is offered while this is owned. The letter comes from the first, "O".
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
    /// <summary>
    /// Mine is the only origin here too, so both of its evolutions bear the letter "S", and while
    /// one is owned Mine isn't offered again for the other's recipe.
    /// </summary>
    public static readonly SkillType MineMolotovEvo = New("MineMolotovEvo", Active, [Mine], Molotov);

    public static readonly SkillType GoldCoin = NewGold("GoldCoin", 5);
    public static readonly SkillType GoldThree = NewGold("GoldThree", 20);
    public static readonly SkillType GoldBag = NewGold("GoldBag", 50);
    public static readonly SkillType GoldSafe = NewGold("GoldSafe", 200);
    /// <summary>
    /// Its Gold stays null, and by that BoosterGiver knows to heal instead.
    /// </summary>
    public static readonly SkillType HealBooster = New("HealBooster", Booster, "y");

    public static IReadOnlyList<SkillType> All => Known;

    /// <summary>Ids of the boosters that chests hold. Each has its own amount, so they aren't among <see cref="All"/>.</summary>
    public static IReadOnlyList<string> Supplies { get; } = ["GoldSupplies", "GoldPouchSupplies", "SafeboxSupplies"];

    /// <summary>
    /// Makes a new object at each call and doesn't enter it in Known, so Get throws for an id from
    /// Supplies. Equality goes by id alone: two with the same id but 10 and 80 gold are equal, so
    /// read Gold from the object at hand.
    /// </summary>
    public static SkillType NewSupply(string id, int gold) => new(id, Booster) { Letter = GoldLetter, Gold = gold };

    /// <summary>
    /// Matches the whole id, case included.
    /// </summary>
    public static SkillType Get(string id) => Known.Find(type => type.Id == id)
        ?? throw new ArgumentException($"There is no skill \"{id}\". Known are {string.Join(", ", Known)}.", nameof(id));

    private static SkillType NewGold(string id, int gold) => Add(NewSupply(id, gold));

    private static SkillType New(string id, SkillFamily family, string letter) => Add(new SkillType(id, family) { Letter = letter });

    /// <summary>
    /// The first origin gives the letter, so evolvedFrom mustn't be empty. Without a partner the
    /// recipe is just the origins.
    /// </summary>
    private static SkillType New(string id, SkillFamily family, SkillType[] evolvedFrom, SkillType? with = null) =>
        Add(new SkillType(id, family, evolvedFrom, with) { Letter = evolvedFrom[0].Letter });

    /// <summary>
    /// Returns the very object it stored, so that a field and its entry in All are one.
    /// </summary>
    private static SkillType Add(SkillType type)
    {
        Known.Add(type);
        return type;
    }
}
