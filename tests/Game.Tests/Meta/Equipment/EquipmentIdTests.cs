/*
 * Pins down the format of equipment ids, which consist of grade, type and set joined by dots, and
 * what is derived from them. The registry lists ids by pattern, the extension methods take an id
 * apart and build it again, and the stats table finds an item's row by its id. Everything runs on
 * plain objects without a lobby.
 */
using Brightloom.Vantra.Meta.Equipment;
using Keystave.Configuration;

namespace Brightloom.Vantra.Tests.Meta.Equipment;

public class EquipmentIdTests
{
    private readonly EquipmentRegistry registry = new();

    [Fact]
    public void Every_id_says_what_it_was_made_of()
    {
        string[] all = [.. registry.GetEquipmentIdsByPattern("*.*.*")];

        // 360 is 12 grades by 6 types by 5 sets. The set changes fastest, so the second id differs
        // from the first in its last digit.
        Assert.Equal((360, "norm.sh.001", "norm.sh.002", "leg1.gl.005"), (all.Length, all[0], all[1], all[^1]));
        Assert.Equal(all.Length, all.Distinct().Count());
        Assert.All(all, id => Assert.Equal(
            id, EquipmentExtensions.GetIdFor(EquipmentExtensions.ParseType(id), EquipmentExtensions.ParseGrade(id), EquipmentExtensions.ParseSet(id))));
    }

    /// <summary>
    /// A word that can't be read falls back instead of throwing: Normal, Weapon and set 0. The
    /// sprite id keeps the words after the grade as they are, even unknown ones, and the epic case
    /// gets an s at its end.
    /// </summary>
    [Theory]
    [InlineData("epc2.gl.012", EquipmentGrade.EpicPlus2, EquipmentType.Gloves, 12, "gl.012s")]
    [InlineData("bttr.sh.002", EquipmentGrade.Better, EquipmentType.Shoes, 2, "sh.002")]
    [InlineData("xxxx.zz.0a1", EquipmentGrade.Normal, EquipmentType.Weapon, 0, "zz.0a1")]
    public void Unknown_words_in_an_id_count_as_the_simplest(string id, EquipmentGrade grade, EquipmentType type, int set, string picture)
    {
        Assert.Equal(
            (grade, type, set, picture),
            (EquipmentExtensions.ParseGrade(id), EquipmentExtensions.ParseType(id), EquipmentExtensions.ParseSet(id), EquipmentExtensions.GetSpriteId(id)));
    }

    [Theory]
    [InlineData("*.wp.*", 60, "norm.wp.001")]
    [InlineData("epc0.*.002", 6, "epc0.sh.002")]
    [InlineData("exc2.gl.004", 1, "exc2.gl.004")]
    [InlineData("leg0.wp", 0, null)]
    public void A_pattern_names_the_items_that_match_it(string pattern, int count, string? first)
    {
        string[] ids = [.. registry.GetEquipmentIdsByPattern(pattern)];

        Assert.Equal((count, first), (ids.Length, ids.FirstOrDefault()));
        // The matcher must agree with the list, whatever the order. For a pattern with a part
        // missing the count is 0 and the matcher isn't asked at all.
        Assert.Equal(ids.Order(), registry.GetEquipmentIdsByPattern("*.*.*").Where(id => count > 0 && registry.MatchesThePattern(id, pattern)).Order());
    }

    [Theory]
    [InlineData(EquipmentGrade.Better, EquipmentGrade.Normal, 0, true)]
    [InlineData(EquipmentGrade.Excellent, EquipmentGrade.Excellent, 0, true)]
    [InlineData(EquipmentGrade.ExcellentPlus2, EquipmentGrade.Excellent, 2, false)]
    [InlineData(EquipmentGrade.EpicPlus3, EquipmentGrade.Epic, 3, false)]
    [InlineData(EquipmentGrade.LegendaryPlus1, EquipmentGrade.Legendary, 1, false)]
    public void A_step_between_two_grades_belongs_to_the_lower(EquipmentGrade grade, EquipmentGrade lower, int step, bool isMain)
    {
        Assert.Equal((lower, step, isMain), (grade.GetBaseGrade(), grade.GetSubGradeLevel(), grade.IsMain()));
        // A main grade has another colour than the grade just below it, and a step shares that
        // colour. The lowest grade has no neighbour below, so it is not compared.
        Assert.Equal(isMain, grade == 0 || grade.Color() != (grade - 1).Color());
    }

    /// <summary>
    /// The value is Base plus LevelUp for each level after the first: 10 + 4 * 2 = 18 at level 5.
    /// Level 25 counts as the highest, 20, and gives 10 + 19 * 2 = 48. A row for the full id goes
    /// before one for grade and type; without either, both results are 0.
    /// </summary>
    [Theory]
    [InlineData("norm.wp.003", 1, 10, 20)]
    [InlineData("norm.wp.003", 5, 18, 20)]
    [InlineData("norm.wp.003", 25, 48, 20)]
    [InlineData("norm.wp.004", 5, 104, 30)]
    [InlineData("good.sh.001", 5, 0, 0)]
    public void An_item_gives_what_its_row_or_that_of_its_kind_says(string id, int level, int value, int highest)
    {
        var table = new EquipmentStatsConfig();
        ((ICsvConfigFile)table).Process(new EquipmentStatsConfig.Record { Id = "norm.wp", Base = 10, LevelUp = 2, MaxLevel = 20 });
        ((ICsvConfigFile)table).Process(new EquipmentStatsConfig.Record { Id = "norm.wp.004", Base = 100, LevelUp = 1, MaxLevel = 30 });
        var item = new EquipmentItem(id, "", null, level);

        Assert.Equal((value, highest), (table.GetCurrentItemStatValue(item), table.GetItemMaxLevel(item)));
    }
}
