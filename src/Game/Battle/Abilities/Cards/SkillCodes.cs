using System.Globalization;
using Brightloom.Vantra.Battle.Abilities.Skills;

namespace Brightloom.Vantra.Battle.Abilities.Cards;

/// <summary>
/// Short names of skills for statistics that list a whole run: "3C" is the third level of the pistol. Whoever reads them
/// knows these letters, so they never change.
/// </summary>
public static class SkillCodes
{
    private const string Unknown = "UNKNWN";

    /// <summary>A skill and its evolutions share a letter.</summary>
    private static readonly Dictionary<string, string> Letters = new()
    {
        ["Dart"] = "A", ["DartEvo"] = "A",
        ["Machete"] = "B", ["MacheteEvo"] = "B",
        ["Pistol"] = "C", ["PistolEvo"] = "C",
        ["Shotgun"] = "D", ["ShotgunEvo"] = "D",
        ["Bat"] = "E", ["BatEvo"] = "E",
        ["Rpg"] = "F", ["RpgEvo"] = "F",
        ["OrbitBlades"] = "G", ["OrbitBladesEvo"] = "G",
        ["ForceField"] = "H", ["ForceFieldEvo"] = "H",
        ["Lightning"] = "I", ["LightningEvo"] = "I",
        ["Brick"] = "J", ["BrickEvo"] = "J",
        ["Boomerang"] = "K", ["BoomerangEvo"] = "K",
        ["Drill"] = "L", ["DrillEvo"] = "L",
        ["ReboundBall"] = "M", ["ReboundBallEvo"] = "M",
        ["Molotov"] = "N", ["MolotovEvo"] = "N",
        ["DroneA"] = "O", ["DroneEvo"] = "O",
        ["DroneB"] = "P",
        ["ThornGlobe"] = "Q", ["ThornGlobeEvo"] = "Q",
        ["LaserChaser"] = "R", ["LaserChaserEvo"] = "R",
        ["Mine"] = "S", ["MineLightningEvo"] = "S", ["MineMolotovEvo"] = "S",
        ["GradedBlade"] = "T", ["GradedBladeEvo"] = "T",
        ["UpdateSkillDuration"] = "a",
        ["ReduceCooldown"] = "b",
        ["IncreaseSkillRange"] = "c",
        ["IncreaseSkillSpeed"] = "d",
        ["RestoreHp"] = "e",
        ["ReduceEnemyDamage"] = "f",
        ["IncreaseExperienceIncome"] = "g",
        ["IncreaseLootRange"] = "h",
        ["IncreaseMoveSpeed"] = "i",
        ["IncreaseGoldIncome"] = "j",
        ["UpdateMaxHp"] = "k",
        ["IncreaseAttack"] = "l",
        ["HealBooster"] = "y",
        ["GoldCoin"] = "z", ["GoldThree"] = "z", ["GoldBag"] = "z", ["GoldSafe"] = "z",
        ["GoldSupplies"] = "z", ["GoldPouchSupplies"] = "z", ["SafeboxSupplies"] = "z",
    };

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
