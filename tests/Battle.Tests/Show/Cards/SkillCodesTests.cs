/*
 * Checks the short codes of skills, a digit followed by letters: plain skills show their level,
 * evolutions 6 or 7 instead of their level 1, and an unknown id still gets a code.
 */
using Brightloom.Vantra.Battle.Show.Cards;

namespace Brightloom.Vantra.Battle.Tests.Show.Cards;

public sealed class SkillCodesTests
{
    [Theory]
    [InlineData("Pistol", 3, "3C")]
    [InlineData("PistolEvo", 1, "6C")]
    [InlineData("DroneB", 5, "5P")]
    [InlineData("MineLightningEvo", 1, "6S")]
    [InlineData("MineMolotovEvo", 1, "7S")]
    [InlineData("GoldSafe", 1, "4z")]
    [InlineData("GoldPouchSupplies", 2, "2z")]
    [InlineData("HealBooster", 1, "1y")]
    [InlineData("NewEvo", 1, "6UNKNWN")]
    public void Level_and_letter_name_a_skill(string id, int level, string code) => Assert.Equal(code, SkillCodes.Of(id, level));
}
