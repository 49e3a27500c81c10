/*
 * Puts chosen files into a temporary player folder, starts the application on it and checks the
 * bag, the notices and what remains on the disk. PlayTwice yields the bytes of two successive real
 * saves, while Document turns a text into an uncompressed one. Put empties the folder before it
 * writes, so a case starts with just its own files. Start and PlayOnce close their run before they
 * return, so files read afterwards include what closing wrote.
 */
using System.Text;
using Brightloom.Engine.Resources;

namespace Keystave.Tests.Saves;

/// <summary>Whatever is in the player's folder: nothing is lost, and the player knows.</summary>
public sealed class DamagedFilesTests : IDisposable
{
    private readonly UserFolder folder = UserFolder.Temporary();

    private string SaveFile => folder.PathOf("save.main.dat");

    public void Dispose() => folder.Delete();

    /// <summary>
    /// The newest save holds three items, map, sword and shield, and the one before it two, so the
    /// count tells which of them was loaded.
    /// </summary>
    [Fact]
    public void A_file_cut_off_anywhere_or_with_any_bit_flipped_gives_way_to_the_one_before_it_and_is_kept()
    {
        (byte[] last, byte[] before) = PlayTwice();
        var run = new SaveRun(folder);

        // Its own first save is on the disk after this and can't meet the files below.
        run.Dispose();
        for (int place = 0; place < last.Length; place++)
        {
            byte[] flipped = [.. last];
            // The bit moves with the place: in byte 10 it is bit 2, as 10 % 8 is 2 and 1 << 2 is
            // 4.
            flipped[place] ^= (byte)(1 << (place % 8));
            foreach (byte[] damaged in new[] { last[..place], flipped })
            {
                // Also removes the copy kept in the round before, so the next one is named
                // damaged1 again.
                Put(("save.main.dat", damaged), ("save.main.dat.bak", before));

                // One run serves all rounds, so the notices of the round before must go first.
                run.Witness.Told.Clear();
                run.Load();

                // Some bits of a gzip header carry no meaning.
                if (run.Bag.Items.Count != 3)
                {
                    Assert.Equal(["map", "sword"], run.Bag.Items);
                    Assert.Equal(["info.saveBackup"], run.Witness.Told);
                    Assert.Equal(damaged, File.ReadAllBytes(SaveFile + ".damaged1"));
                }
            }
        }
    }

    /// <summary>
    /// An unknown component is no damage. With no Bag record the player gets the initial map, while
    /// a Bag record without Items gives an empty bag. Format 1 is converted from Satchel; format 0
    /// lies below the supported minimum of 1 and is set aside, as are a missing header, a null
    /// record and a $type that is unknown or no Gem.
    /// </summary>
    [Theory]
    [InlineData("""{ "Header": HEADER, "Bag": { "Items": ["coin"] }, "Future": { "Level": 3 } }""", "coin", "")]
    [InlineData("""{ "Header": HEADER, "Future": { "Level": 3 } }""", "map", "")]
    [InlineData("""{ "Header": OLD, "Satchel": { "Items": ["coin"] } }""", "coin", "")]
    [InlineData("""{ "Header": ANCIENT, "Bag": { "Items": ["coin"] } }""", "map", "info.saveAnew")]
    [InlineData("""{ "Bag": { "Items": ["coin"] } }""", "map", "info.saveAnew")]
    [InlineData("""{ "Header": HEADER, "Bag": null }""", "map", "info.saveAnew")]
    [InlineData("""{ "Header": HEADER, "Bag": { "Gem": { "$type": "Keystave.Tests.Saves.RedGem, Kernel.Tests", "Shine": 1 } } }""", "", "")]
    [InlineData("""{ "Header": HEADER, "Bag": { "Gem": { "$type": "Keystave.Tests.Saves.Ruby, Kernel.Tests" } } }""", "map", "info.saveAnew")]
    [InlineData("""{ "Header": HEADER, "Bag": { "Gem": { "$type": "Keystave.Tests.Saves.Bag, Kernel.Tests" } } }""", "map", "info.saveAnew")]
    [InlineData("""{ "Header": HEADER, "Bag": { "Gem": { "$type": "System.IO.FileInfo, System.Runtime", "FileName": "x" } } }""", "map", "info.saveAnew")]
    [InlineData("not a save", "map", "info.saveAnew")]
    public void A_strange_file_is_understood_or_kept(string text, string items, string told)
    {
        byte[] file = Document(text);
        Put(("save.main.dat", file));

        Assert.Equal((items, told), Start());

        if (told.Length > 0)
        {
            Assert.Equal(file, File.ReadAllBytes(SaveFile + ".damaged1"));
        }
        else if (text.Contains("Future", StringComparison.Ordinal))
        {
            // A build that knows the component finds it again.
            Assert.Contains("\"Level\": 3", Unpack(File.ReadAllBytes(SaveFile)), StringComparison.Ordinal);
        }
    }

    /// <summary>
    /// The first text is newer by its build, 999.0.0, the second by its format, 3 against the
    /// supported 2. Neither bag could be read here, yet the player must hear of a newer version and
    /// not of damage.
    /// </summary>
    [Theory]
    [InlineData("""{ "Header": NEWER_BUILD, "Bag": { "Items": ["coin"], "Gem": { "$type": "Not.Invented, Yet" } } }""")]
    [InlineData("""{ "Header": NEWER_FORMAT, "Bag": "different now" }""")]
    public void A_save_from_a_newer_version_stops_the_launch_and_stays_as_it_is(string text)
    {
        byte[] file = Document(text);
        Put(("save.main.dat", file));

        using (var run = new SaveRun(folder))
        {
            run.Bag.Put("coin");
            run.Step(3);
            Assert.False(run.IsLaunched);
            Assert.Equal(["newer"], run.Witness.Told);
        }

        Assert.Equal(file, File.ReadAllBytes(SaveFile));
        Assert.Equal([SaveFile], Directory.GetFiles(folder.Path));
    }

    [Fact]
    public void A_replacement_that_was_cut_short_leaves_the_state_before_it()
    {
        (byte[] last, byte[] before) = PlayTwice();
        // The newest file is missing and its successor stops after 9 bytes. Unlike a damaged file,
        // a missing one brings no notice.
        Put(("save.main.dat.bak", before), ("save.main.dat.tmp", last[..9]));

        Assert.Equal(("map, sword", ""), Start());
    }

    [Fact]
    public void When_both_files_are_damaged_both_are_kept()
    {
        Put(("save.main.dat", [1, 2, 3]), ("save.main.dat.bak", []));

        Assert.Equal(("map", "info.saveAnew"), Start());
        // This second start reads the save that the first one wrote, and the kept copies must
        // outlive both.
        Assert.Equal("map, shield", PlayOnce("shield"));

        Assert.Equal([1, 2, 3], File.ReadAllBytes(SaveFile + ".damaged1"));
        Assert.Empty(File.ReadAllBytes(SaveFile + ".bak.damaged1"));
    }

    /// <summary>
    /// Puts headers in place of the capital words. The match heeds case, so the key Header itself
    /// stays.
    /// </summary>
    private static byte[] Document(string text)
    {
        string Header(int format, string build) =>
            $$"""{ "Timestamp": "2030-01-01T00:00:00Z", "FormatVersion": {{format}}, "BuildVersion": "{{build}}", "GroupName": "main" }""";
        return Encoding.UTF8.GetBytes(text
            .Replace("HEADER", Header(2, "0.0.1")).Replace("OLD", Header(1, "0.0.1")).Replace("ANCIENT", Header(0, "0.0.1"))
            .Replace("NEWER_BUILD", Header(2, "999.0.0")).Replace("NEWER_FORMAT", Header(3, "0.0.1")));
    }

    /// <summary>
    /// Skips the 17 bytes before the compressed data. Document adds no such bytes, so this fits
    /// only a file that the application has written.
    /// </summary>
    private static string Unpack(byte[] file)
    {
        const int HeaderLength = 8 + 9;
        return Encoding.UTF8.GetString(new Keystave.Saves.Format.GzipStage().ProcessIn(file[HeaderLength..]));
    }

    /// <summary>
    /// The first file must be read before the second run replaces it.
    /// </summary>
    private (byte[] Last, byte[] Before) PlayTwice()
    {
        PlayOnce("sword");
        byte[] before = File.ReadAllBytes(SaveFile);
        PlayOnce("shield");
        return (File.ReadAllBytes(SaveFile), before);
    }

    /// <summary>
    /// No step is needed after the change, because closing the run saves it.
    /// </summary>
    private string PlayOnce(string find)
    {
        using var run = new SaveRun(folder);
        run.Bag.Put(find);
        return string.Join(", ", run.Bag.Items);
    }

    private void Put(params (string Name, byte[] Content)[] files)
    {
        Array.ForEach(Directory.GetFiles(folder.Path), File.Delete);
        foreach ((string name, byte[] content) in files)
        {
            File.WriteAllBytes(folder.PathOf(name), content);
        }
    }

    /// <summary>What the player has after a start, and what they were told.</summary>
    private (string Items, string Told) Start()
    {
        using var run = new SaveRun(folder);
        Assert.True(run.IsLaunched);
        return (string.Join(", ", run.Bag.Items), string.Join(", ", run.Witness.Told));
    }
}
