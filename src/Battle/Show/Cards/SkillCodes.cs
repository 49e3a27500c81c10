using System.Globalization;

namespace Brightloom.Vantra.Battle.Show.Cards;

/// <summary>
/// Short names of skills for statistics that list a whole run: "3C" is the third level of the pistol. Whoever reads them
/// knows these letters, so they never change.
/// </summary>
public static class SkillCodes
{
    private const string Unknown = "UNKNWN";

    /// <summary>A skill and its evolutions share a letter.</summary>
    private static readonly Dictionary<string, string> Letters = new (string Letter, string[] Ids)[]
    {
        ("A", ["Dart", "DartEvo"]),
        ("B", ["Machete", "MacheteEvo"]),
        ("C", ["Pistol", "PistolEvo"]),
        ("D", ["Shotgun", "ShotgunEvo"]),
        ("E", ["Bat", "BatEvo"]),
        ("F", ["Rpg", "RpgEvo"]),
        ("G", ["OrbitBlades", "OrbitBladesEvo"]),
        ("H", ["ForceField", "ForceFieldEvo"]),
        ("I", ["Lightning", "LightningEvo"]),
        ("J", ["Brick", "BrickEvo"]),
        ("K", ["Boomerang", "BoomerangEvo"]),
        ("L", ["Drill", "DrillEvo"]),
        ("M", ["ReboundBall", "ReboundBallEvo"]),
        ("N", ["Molotov", "MolotovEvo"]),
        ("O", ["DroneA", "DroneEvo"]),
        ("P", ["DroneB"]),
        ("Q", ["ThornGlobe", "ThornGlobeEvo"]),
        ("R", ["LaserChaser", "LaserChaserEvo"]),
        ("S", ["Mine", "MineLightningEvo", "MineMolotovEvo"]),
        ("T", ["GradedBlade", "GradedBladeEvo"]),
        ("a", ["UpdateSkillDuration"]),
        ("b", ["ReduceCooldown"]),
        ("c", ["IncreaseSkillRange"]),
        ("d", ["IncreaseSkillSpeed"]),
        ("e", ["RestoreHp"]),
        ("f", ["ReduceEnemyDamage"]),
        ("g", ["IncreaseExperienceIncome"]),
        ("h", ["IncreaseLootRange"]),
        ("i", ["IncreaseMoveSpeed"]),
        ("j", ["IncreaseGoldIncome"]),
        ("k", ["UpdateMaxHp"]),
        ("l", ["IncreaseAttack"]),
        ("y", ["HealBooster"]),
        ("z", ["GoldCoin", "GoldThree", "GoldBag", "GoldSafe", "GoldSupplies", "GoldPouchSupplies", "SafeboxSupplies"]),
    }
        .SelectMany(entry => entry.Ids, (entry, id) => (entry.Letter, id)).ToDictionary(entry => entry.id, entry => entry.Letter);

    public static string Of(Skill skill) => Of(skill.Type.Id, skill.Level);

    public static string Of(string id) => Letters.GetValueOrDefault(id, Unknown);

    /// <summary>Evolutions count on after the five levels, and boosters of gold have a number each.</summary>
    public static string Of(string id, int level)
    {
        int number = id switch
        {
            "GoldCoin" => 1,
            "GoldThree" => 2,
            "GoldBag" => 3,
            "GoldSafe" => 4,
            "MineMolotovEvo" => level + 6,
            _ when id.EndsWith("Evo", StringComparison.Ordinal) => level + 5,
            _ => level,
        };
        return number.ToString(CultureInfo.InvariantCulture) + Of(id);
    }
}
