/*
 * Compares the skills in the code with the pictures and texts in the resource folder, so that a
 * new skill or level can't be added without them.
 */
using Brightloom.Vantra.Tests.Content;
using Brightloom.Engine.Resources;
using Brightloom.Framework.Localization;
using Brightloom.Vantra.Battle.Show.Cards;

namespace Brightloom.Vantra.Battle.Tests.Show.Cards;

public sealed class SkillCardsTests
{
    [Fact]
    public void Every_skill_has_a_picture_a_name_and_a_description_for_each_level()
    {
        var resources = new ResourceFiles(ResourceFiles.FindFolder());
        HashSet<string> texts = [.. Table.Read(LocalizationLoader.Table, resources.ReadText(LocalizationLoader.Table)).Select(line => line[0])];
        // Supplies aren't part of All and are made from their ids, here with a second argument of
        // 0.
        SkillType[] all = [.. SkillTypes.All, .. SkillTypes.Supplies.Select(id => SkillTypes.NewSupply(id, 0))];

        Assert.All(all, type =>
        {
            Assert.True(resources.Has($"Art/{type.Icon()}.svg"), $"{type} has no picture");
            Assert.Contains(SkillTexts.NameKey(type), texts);
            Assert.All(Enumerable.Range(1, type.MaxLevel), level => Assert.Contains(SkillTexts.DescriptionKey(new Skill(type, level)), texts));
        });
        // One name and one description per level: a skill of five levels needs six texts. Equal
        // totals also rule out texts left over from removed skills.
        Assert.Equal(all.Sum(type => 1 + type.MaxLevel), texts.Count(key => key.StartsWith("skill.", StringComparison.Ordinal)));
    }
}
