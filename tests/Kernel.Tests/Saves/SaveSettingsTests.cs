/*
 * Checks the rules of the save settings directly on the classes that enforce them, with no
 * application or disk. Groups, pipeline stages and format converters are checked when their object
 * is built, so the tests of mistakes expect the exception from a constructor and compare its
 * message. The last test covers how several saves are combined into one and how one of two is
 * chosen.
 */
using Keystave.Modules;
using Keystave.Saves;
using Keystave.Saves.Format;
using Newtonsoft.Json.Linq;

namespace Keystave.Tests.Saves;

/// <summary>What the settings ask for, and how a mistake in them is named at the start.</summary>
public class SaveSettingsTests
{
    [Theory]
    [InlineData("a", "a b c")]
    [InlineData("b", "b c")]
    [InlineData("main", "main")]
    public void A_group_is_written_with_all_that_depend_on_it(string group, string written)
    {
        // Dependencies are followed through: a brings b, and b brings c. The group main has no
        // entry and is written alone.
        var groups = new SaveGroups(new SaveSettingsSection { GroupsDependencies = new() { ["b"] = ["c"], ["a"] = ["b"] } });

        Assert.Equal(written, string.Join(" ", groups.WithDependencies([group])));
    }

    [Fact]
    public void Groups_that_depend_on_each_other_are_named() => Assert.Equal(
        "Circular dependency found!'a' is already on the list",
        Assert.Throws<KeystaveException>(() => new SaveGroups(
            new SaveSettingsSection { GroupsDependencies = new() { ["a"] = ["b"], ["b"] = ["a"] } })).Message);

    [Theory]
    [InlineData("", "Can not create pipeline with no stages")]
    [InlineData("gzip", "First stage must take SaveModel as parameter")]
    [InlineData("json", "Last stage must produce byte[] as parameter")]
    [InlineData("json gzip", "Stage Keystave.Saves.Format.GzipStage can not be bind to Keystave.Saves.Format.JsonObjectStage")]
    public void Stages_that_do_not_fit_are_named(string stages, string message)
    {
        // An empty text gives an empty chain. In "json gzip" both ends fit, but gzip takes bytes
        // and the stage before it gives none.
        ISavePipelineStage[] chain = [.. stages.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(id => id == "gzip" ? (ISavePipelineStage)new GzipStage() : new JsonObjectStage(null!, null!, null!))];

        Assert.Equal(message, Assert.Throws<BrokenSavePipelineException>(() => new SavePipeline("test", chain)).Message);
    }

    /// <summary>
    /// The second case has a converter from 1 to 2 but none from 2 to 3; the third has two that
    /// start at 1.
    /// </summary>
    [Theory]
    [InlineData(2, 1, "", "Current save format version (1) could not be less than minimal version (2)")]
    [InlineData(1, 3, "1", "Can not find path for upgrading version 1 to 3, only to 2 found")]
    [InlineData(1, 2, "1 1", "More than one save converter for upgrading version 1 found")]
    public void Format_versions_without_a_path_are_named(int minimum, int current, string converters, string message)
    {
        var settings = new SaveSettingsSection { MinimumSupportedSaveFormatVersion = minimum, SaveFormatVersion = current };
        IEnumerable<IncrementalSaveFormatConverter> all =
            converters.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(version => new Step(int.Parse(version)));

        Assert.Equal(message, Assert.Throws<SaveFormatException>(() => new SaveFormatConverter(settings, all)).Message);
    }

    [Fact]
    public void Files_of_several_groups_are_one_save_in_which_the_newer_record_counts()
    {
        SaveModel old = Save(day: 1, "1.10.0", format: 3, "old");
        SaveModel recent = Save(day: 2, "1.4.0", format: 2, "new");

        SaveModel both = SaveChoice.Combine([old, recent])!;

        Assert.Equal("new", Assert.IsType<BagSaveData>(Assert.Single(both.Components)).Items.Single());
        // Time, format and build each take their highest value on their own: the time from recent,
        // the other two from old. Versions compare by number, so 1.10.0 exceeds 1.4.0.
        Assert.Equal(new SaveHeader(recent.Header.Timestamp, 3, new Version(1, 10, 0), "combined"), both.Header);
        Assert.Same(recent, SaveChoice.Choose(recent, old));
        Assert.Same(recent, SaveChoice.Choose(old, recent));
        // At equal times the first argument stays.
        Assert.Same(old, SaveChoice.Choose(old, Save(day: 1, "1.0.0", format: 3, "remote")));
        Assert.Same(old, SaveChoice.Choose(old, null));
    }

    private static SaveModel Save(int day, string build, int format, string item) => new(
        new SaveHeader(new DateTime(2030, 1, day, 0, 0, 0, DateTimeKind.Utc), format, Version.Parse(build), "main"),
        [new BagSaveData { Items = [item] }],
        new Dictionary<string, JToken>());

    private sealed class Step(int version) : IncrementalSaveFormatConverter
    {
        public override int OriginalVersion => version;

        /// <summary>
        /// Empty because only OriginalVersion counts when a path is sought.
        /// </summary>
        public override void Process(JObject document)
        {
        }
    }
}
