/*
 * Checks preferences that are kept in memory and reach a JSON file some time after a change. Open
 * makes another Preferences on the same file, which shows what is really on the disk. Delayed
 * writing and new attempts hang on the loop's waits, so they get on while StepForASecond steps the
 * headless loop; Flush doesn't wait for it.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;

namespace Brightloom.Engine.Tests.Resources;

public sealed class PreferencesTests : IDisposable
{
    private readonly UserFolder folder = UserFolder.Temporary();
    private readonly GameLoop loop = new(Platform.Headless());

    private string FilePath => folder.PathOf("preferences.json");

    public void Dispose() => folder.Delete();

    [Fact]
    public void Everything_comes_back_as_it_was()
    {
        // Nothing flushes or steps here, so leaving the block must write the values.
        using (Preferences before = Open())
        {
            before.Set("tab", int.MinValue);
            before.Set("speed", 0.1f);
            // A whole number can look like an integer in JSON, but must still be found as a float.
            before.Set("whole", 2f);
            before.Set("huge", float.MaxValue);
            before.Set("local:name", "Zoë \"12\"\n");
        }

        using Preferences after = Open();
        Assert.Equal((int.MinValue, 0.1f, 2f, float.MaxValue), (after.GetInt("tab"), after.GetFloat("speed"), after.GetFloat("whole"), after.GetFloat("huge")));
        Assert.Equal("Zoë \"12\"\n", after.GetText("local:name"));
        // A value of another type counts as missing and gives the default.
        Assert.Equal((7, "none"), (after.GetInt("local:name", 7), after.GetText("tab", "none")));

        after.DeleteAll();
        after.Flush();
        Assert.False(Open().Has("tab"));
    }

    [Fact]
    public void A_change_is_on_the_disk_within_a_second()
    {
        Preferences preferences = Open();
        preferences.Set("volume", 1);
        preferences.Set("volume", 2);
        Assert.False(File.Exists(FilePath));
        StepForASecond();

        Assert.Equal(2, Open().GetInt("volume"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{ \"tab\": 3, \"na")]
    [InlineData("[1, 2]")]
    [InlineData("\0\0\0\0")]
    public void A_damaged_file_is_kept_aside_and_the_game_starts_with_defaults(string content)
    {
        using var log = new LogLines();
        // The second round damages the file again. Its copy gets the number 2, so the first copy
        // isn't overwritten.
        for (int time = 1; time <= 2; time++)
        {
            File.WriteAllText(FilePath, content);
            using Preferences preferences = Open();
            // The default also holds for the file that was cut off after "tab": 3; nothing is
            // picked from a damaged file.
            Assert.Equal(5, preferences.GetInt("tab", 5));
            preferences.Set("tab", 6);
            preferences.Flush();

            Assert.Equal(content, File.ReadAllText($"{FilePath}.damaged{time}"));
            Assert.Equal(6, Open().GetInt("tab"));
            Assert.Single(log.With($"{FilePath}.damaged{time}"));
        }
    }

    [Fact]
    public void What_another_program_holds_for_a_moment_comes_back_and_nothing_takes_its_place()
    {
        using var log = new LogLines();
        File.WriteAllText(FilePath, """{ "language": "de", "tab": 3 }""");
        Preferences preferences;
        // Opened without sharing, the file exists but can't be read, which must be treated neither
        // as missing nor as damaged.
        using (new FileStream(FilePath, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            // Whoever finds nothing stores a default.
            preferences = Open();
            preferences.Set("language", "en");
            preferences.Set("new", 4);
            StepForASecond();
            Assert.Equal(("en", 0), (preferences.GetText("language"), preferences.GetInt("tab")));
        }

        Assert.Single(log.With("Reading the preferences"));
        StepForASecond();
        // Once the file can be read, its values win over those set meanwhile: "de" replaces "en".
        // The key "new" isn't in the file, so its 4 is kept, and both end up on the disk.
        Assert.Equal(("de", 3, 4), (preferences.GetText("language"), preferences.GetInt("tab"), preferences.GetInt("new")));
        Assert.Equal(("de", 3, 4), (Open().GetText("language"), Open().GetInt("tab"), Open().GetInt("new")));
        Assert.Single(Directory.GetFiles(folder.Path));
    }

    [Fact]
    public void The_game_starts_also_if_a_damaged_file_cannot_be_moved()
    {
        File.WriteAllText(FilePath, "damaged");
        // A directory with the name of the copy stands in the way of the move.
        Directory.CreateDirectory(FilePath + ".damaged1");

        Assert.False(Open().Has("tab"));
    }

    [Fact]
    public void When_writing_fails_the_old_file_stays_and_it_is_tried_again()
    {
        using var log = new LogLines();
        Preferences preferences = Open();
        preferences.Set("tab", 1);
        preferences.Flush();
        // A directory in the place of the temporary file makes writing fail, before the real file
        // is touched. Two seconds of attempts may leave one line in the log.
        string obstacle = Directory.CreateDirectory(FilePath + ".tmp").FullName;
        preferences.Set("tab", 2);
        StepForASecond();
        StepForASecond();

        Assert.Equal(1, Open().GetInt("tab"));
        Assert.Single(log.With(obstacle));

        Directory.Delete(obstacle);
        // No value is set again, so the change must have stayed pending since the failure.
        StepForASecond();
        Assert.Equal(2, Open().GetInt("tab"));
    }

    private Preferences Open() => new(folder, loop.Waits);

    private void StepForASecond()
    {
        for (int i = 0; i < 60; i++)
        {
            loop.Step();
        }
    }
}
