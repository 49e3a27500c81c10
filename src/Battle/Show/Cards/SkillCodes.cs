using System.Globalization;

namespace Brightloom.Vantra.Battle.Show.Cards;

/// <summary>
/// Short names of skills for statistics that list a whole run: "3C" is the third level of the pistol. Whoever reads them
/// knows these letters, so they never change.
/// </summary>
public static class SkillCodes
{
    private const string Unknown = "UNKNWN";

    public static string Of(Skill skill) => Of(skill.Type.Id, skill.Level);

    public static string Of(string id) =>
        SkillTypes.Supplies.Contains(id) ? SkillTypes.GoldLetter : SkillTypes.All.FirstOrDefault(type => type.Id == id)?.Letter ?? Unknown;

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
