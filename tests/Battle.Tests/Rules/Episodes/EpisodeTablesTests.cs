/*
 * Checks the tables that describe the episodes, both the shipped ones and a small one with
 * mistakes put in. Shipped tables must match the list of nights one to one, contain no mistake and
 * have a picture for each announced enemy. For the mistakes, a correct text is changed in one
 * place, written to a temporary folder and loaded through the same loader. A mistake may come up
 * as an exception while loading or in the list from FindMistakes, and both end in the same message
 * text.
 */
using Brightloom.Engine.Resources;
using Brightloom.Vantra.Battle.Content;
using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Tests.Rules.Episodes;

public class EpisodeTablesTests
{
    private const string Good = """
        section.StageConfig:
        Id;Number;Type;CreepId;Start;End;SpawnQuantityType;MinAmount;MaxAmount;GroupSize;Period;SpawnVariant;HpModifier;AttackModifier;SpeedModifier
        a;1;GenericWaveAsset;round;0;60;From Min To Max By Chunks;5;9;2;1;ring;1;1;1
        b;2;BossWaveAsset;fat;60;70;;0;0;0;0;ring;1;1;1

        section.CircularZonesConfig:
        Id;SyncX;AnglesMin;AnglesMax;RadiusesMin;RadiusesMax;MovementAngle;AnglesMin;AnglesMax;RadiusesMin;RadiusesMax;MovementAngle
        ring;1;0;180;12,5;15;0;180;360;12.5;15;0
        half;1;0;180;12;15;0
        """;

    [Fact]
    public void Every_shipped_episode_has_tables_without_a_mistake()
    {
        var configs = new LocalConfigLoader(new ResourceFiles(ResourceFiles.FindFolder()));
        IReadOnlyDictionary<string, IStageCompoundConfig> episodes = configs.LoadAll<IStageCompoundConfig>().GetAllWithKeys();

        // Compared as whole lists, so both a night without a table and a table without a night
        // fail.
        Assert.Equal(Nights.All.Select(night => night.Land.Name["episode.".Length..]).Order(), episodes.Keys.Order());
        // Gathers the mistakes of all episodes first, so a failure names them together.
        string mistakes = string.Join('\n', episodes.SelectMany(episode => Mistakes(episode.Value).Select(mistake => $"ep_{episode.Key}, {mistake}")));
        Assert.True(mistakes.Length == 0, mistakes);
    }

    [Fact]
    public void Whoever_is_announced_has_a_picture()
    {
        var resources = new ResourceFiles(ResourceFiles.FindFolder());
        IEnumerable<IStageCompoundConfig> episodes = new LocalConfigLoader(resources).LoadAll<IStageCompoundConfig>().GetAllWithKeys().Values;
        IEnumerable<string> ids = episodes.SelectMany(episode => episode.AnnouncementWavesConfig.Ids)
            .Where(id => !id.StartsWith(Announcement.BossPrefix, StringComparison.Ordinal));

        Assert.All(ids, id => Assert.True(resources.Has($"Art/Announcements/{id}.svg"), $"{id} has no picture"));
    }

    /// <summary>
    /// Each row gives a piece of the correct table, its replacement and the beginning of the
    /// expected message. The piece must occur in the table letter for letter, otherwise nothing is
    /// changed and no mistake is found. One change can break two rules: a wave that lasts until 90
    /// overlaps the boss at 60 and also ends after him.
    /// </summary>
    [Theory]
    [InlineData("", "", "")]
    [InlineData("a;1;GenericWaveAsset;round;0;60", "a;1;GenericWaveAsset;round;;60", "line 3, column \"Start\": Types mismatch, value  can not be casted to float")]
    [InlineData("From Min To Max By Chunks", "", "line 3: a needs a SpawnQuantityType.")]
    [InlineData("GenericWaveAsset", "GenericWave", "line 3, column \"Type\": Can not set enum value GenericWave")]
    [InlineData("half;1;0;180;12;15;0", "half;1;0;180;12;15", "line 9: MovementAngle has 0 cells, AnglesMin has 1")]
    [InlineData("half;1;0;180;12;15;0", "half;1", "line 9: AnglesMin has 0 cells")]
    [InlineData("half;", "ring;", "line 9: \"ring\" stands there twice.")]
    [InlineData("round", "rund", "line 3, column \"CreepId\": nobody is called \"rund\".")]
    [InlineData("1;ring;1;1;1\nb", "1;rong;1;1;1\nb", "line 3, column \"SpawnVariant\": there is no zone \"rong\".")]
    [InlineData("1;ring;1;1;1\nb", "1;ring;0;1;1\nb", "line 3, column \"HpModifier\": they would have no health.")]
    [InlineData("b;2;", "b;1;", "line 4, column \"Number\": another wave has it, too.")]
    [InlineData("fat;60;70", "fat;60;60", "line 4, column \"End\": it ends before it starts.")]
    [InlineData("fat;60;70;;0;0;0;0;ring;1;1;1", "fat;60;70;;0;0;0;0;ring;1;1;1\nc;3;GenericWaveAsset;round;80;90;From Min To Max By Chunks;5;9;2;1;ring;1;1;1",
        "line 5, column \"Start\": it comes after the last boss, with whom the night is won.")]
    [InlineData("round;0;60", "round;0;90", "line 3, column \"End\": it would go on sending while b is fought, who comes at 60.\n" +
        "line 3, column \"End\": it ends last, so the night would be won before b comes at 60.")]
    public void A_mistake_is_named_with_its_place(string right, string wrong, string mistakes)
    {
        // An empty piece stands for the unchanged table; string.Replace would throw on it.
        string text = right.Length == 0 ? Good : Good.Replace(right, wrong);
        string found;
        UserFolder folder = UserFolder.Temporary();
        try
        {
            Directory.CreateDirectory(folder.PathOf("Configs"));
            // The loader finds the id "test" under this name, with the prefix ep_.
            File.WriteAllText(folder.PathOf("Configs/ep_test.csv"), text);
            found = string.Join('\n', Mistakes(new LocalConfigLoader(new ResourceFiles(folder.Path)).Load<IStageCompoundConfig>("test")));
        }
        catch (FormatException error)
        {
            // Cells that can't be read stop the loading, so their message arrives here and not
            // from Mistakes.
            found = error.Message;
        }
        finally
        {
            folder.Delete();
        }

        Assert.StartsWith(mistakes, found);
        // Any text starts with an empty one, so the check above proves nothing for the correct
        // table; this one demands that no mistake was found.
        Assert.Equal(mistakes.Length == 0, found.Length == 0);
    }

    private static IReadOnlyList<string> Mistakes(IStageCompoundConfig tables) =>
        Spawnables.FindMistakes(tables);
}
