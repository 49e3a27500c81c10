/*
 * Checks how texts are looked up in a language table and filled with values, which language a
 * device begins with and how time spans are shortened. Localize is static and keeps the texts last
 * given to InitTexts, so a test sets its own before it asks for a key. Load writes a table and
 * settings into a temporary folder and builds a headless game loop on them; LoadTable then puts
 * one language of that table into Localize.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Text;
using Brightloom.Framework.Localization;

namespace Brightloom.Framework.Tests.Localization;

public sealed class LocalizeTests : IDisposable
{
    private readonly UserFolder folder = UserFolder.Temporary();

    public void Dispose() => folder.Delete();

    [Theory]
    [InlineData(DeviceLanguage.English, "hi", "Hello\nyou")]
    [InlineData(DeviceLanguage.Russian, "hi", "Privet")]
    [InlineData(DeviceLanguage.German, "hi", "Hello\nyou")]
    [InlineData(DeviceLanguage.Russian, "new", "[new]")]
    [InlineData(DeviceLanguage.English, "empty", "")]
    [InlineData(DeviceLanguage.English, "twice", "second")]
    [InlineData(DeviceLanguage.English, "Hi", "[Hi]")]
    [InlineData(DeviceLanguage.English, "", "")]
    [InlineData(DeviceLanguage.English, null, "")]
    public void A_key_gives_the_text_of_the_chosen_language(DeviceLanguage language, string? key, string text)
    {
        // The key column is headed "English" too and must not be taken for the language. German
        // has no column and falls back to English. An empty Russian cell gives the key in
        // brackets, an empty English one stays empty; of two rows with the same key the later
        // wins, and case matters. The table holds a backslash and an n, which become a line break.
        LoadTable("English;English;Russian\nhi;Hello\\nyou;Privet\nnew;New;\nempty;;?\ntwice;first\ntwice;second", language);

        Assert.Equal(text, Localize.Key(key));
    }

    [Theory]
    [InlineData(1, "1 coin")]
    [InlineData(3, "3 coins few")]
    [InlineData(5, "5 coins many")]
    [InlineData(0, "0 coins many")]
    [InlineData(12, "12 coins many")]
    [InlineData(21, "21 coin")]
    [InlineData(22, "22 coins few")]
    [InlineData(111, "111 coins many")]
    [InlineData(-1, "-1 coins many")]
    [InlineData(2.0, "2 coins few")]
    [InlineData(2.5, "2.5 coins many")]
    [InlineData("[0|$1|{1}]\\n", "[0|$1|{1}]\\n coins many")]
    public void A_number_chooses_the_form_of_its_word(object count, string text)
    {
        // The 0 in the brackets picks the argument, and three forms follow. 1 and 21 take the
        // first, 3 and 22 the second, the rest the third: 12 and 111 too, since endings from 11 to
        // 14 are excepted, and also negative numbers, fractions and texts. An inserted text is not
        // filled again, so its own brackets stay.
        Localize.InitTexts(new Dictionary<string, string> { ["coins"] = "{0} [0|coin|coins few|coins many]" });

        Assert.Equal(text, Localize.Key("coins", count));
    }

    [Theory]
    [InlineData("[0|day|days] and [0|day|days], [1|hour|hours]", "days and days, hour")]
    [InlineData("{0:00}h {1:00}m", "04h 01m")]
    [InlineData("[2|one|few|many]", "many")]
    [InlineData("{2} is missing", "{2} is missing")]
    public void Texts_with_several_places_are_filled(string template, string text)
    {
        Localize.InitTexts(new Dictionary<string, string> { ["key"] = template });

        // The arguments are 4 and 1. With two forms, 4 takes the last, "days", and 1 the first,
        // "hour". A bracket that points to a missing argument 2 takes its last form, while {2}
        // stays as written.
        Assert.Equal(text, Localize.Key("key", 4, 1));
    }

    [Theory]
    [InlineData("de_AT.UTF-8", DeviceLanguage.German)]
    [InlineData("zh-TW", DeviceLanguage.ChineseSimplified)]
    [InlineData("zh", DeviceLanguage.English)]
    [InlineData("fr", DeviceLanguage.English)]
    [InlineData("tlh", DeviceLanguage.English)]
    public void The_first_start_takes_the_language_of_the_device_if_the_game_has_it(string tag, DeviceLanguage expected)
    {
        // The table has no languages here, so the settings decide: French is disabled, and a bare
        // "zh" is not enough for Chinese.
        GameLoop loop = Load("Key", tag, out LocalizationLanguage language);

        Assert.Equal(expected, language.Current);
        // The choice is stored right away, not only when the player makes one.
        Assert.Equal(expected.ToString(), loop.Preferences.GetText("local:lang"));
    }

    [Fact]
    public void A_chosen_language_stays_and_shown_texts_follow_the_next_load()
    {
        GameLoop loop = Load("Key;English;German\nhi;Hello;Hallo zu 10 %", "en", out LocalizationLanguage language);
        var loader = new LocalizationLoader(loop.Platform.Resources, language);
        Localize.InitTexts(loader.LoadCurrent());
        var label = new Label("", new TextStyle(10, FontWeight.Bold, Color.White)) { Logic = [new LocalizedText("hi")] };
        loop.Scenes.Register("Test", scene => scene.Attach(new Canvas(loop.Ui)).Attach(label));
        loop.Scenes.Load("Test");
        Assert.Equal("Hello", label.Text);

        // Switching changes only the choice; the label follows when InitTexts brings the new
        // texts.
        language.SwitchTo(DeviceLanguage.German);
        Assert.Equal("Hello", label.Text);
        Localize.InitTexts(loader.LoadCurrent());

        // The space before the percent sign has become a no-break space, so the two stay on one
        // line.
        Assert.Equal("Hallo zu 10\u00A0%", label.Text);
        // A new object over the same preferences finds German, although the device still says
        // "en".
        Assert.Equal(DeviceLanguage.German, new LocalizationLanguage(loop.Platform, loop.Preferences, new LocalizationSettings(loop.Platform.Resources)).Current);
    }

    [Theory]
    [InlineData("0", "0s", "0s", "0s", "00h")]
    [InlineData("0:00:00.5", "00m 00s", "00m 00s", "00m 00s", "00h")]
    [InlineData("0:59:59", "59m 59s", "59m 59s", "59m 59s", "00h")]
    [InlineData("1:05:09", "05m 09s", "01h 05m", "01h 05m", "01h")]
    [InlineData("3.04:05:06", "05m 06s", "04h 05m", "03d 04h", "04h")]
    [InlineData("-0:05:06", "-05m -06s", "-05m -06s", "0s", "00h")]
    public void A_timer_shows_two_units(string time, string minutes, string hours, string days, string onlyHours)
    {
        // Only keys are selected, so each unit is its own text: "timer.h" gives "h".
        Localize.InitTexts(new[] { "d", "h", "m", "s" }.ToDictionary(unit => "timer." + unit));
        var left = TimeSpan.Parse(time);

        // Each method shows its two largest units and drops what lies above: 3.04:05:06 is "05m
        // 06s", "04h 05m" or "03d 04h". Exactly zero gives "0s", but half a second "00m 00s". A
        // negative span has a sign on both parts, except with days, where it becomes "0s".
        Assert.Equal(
            [minutes, hours, days, onlyHours],
            [left.ToMinutesSecondsString(), left.ToHoursMinutesSecondsString(), left.ToDaysHoursMinutesSecondsString(), left.ToHours()]);
    }

    private void LoadTable(string table, DeviceLanguage wanted)
    {
        GameLoop loop = Load(table, "en", out LocalizationLanguage language);
        // The language goes straight to the loader, so Russian can be loaded although the settings
        // do not list it.
        Localize.InitTexts(new LocalizationLoader(loop.Platform.Resources, language).LoadLocalization(wanted));
    }

    /// <summary>A device of a language with a game that has three.</summary>
    private GameLoop Load(string table, string tag, out LocalizationLanguage language)
    {
        Directory.CreateDirectory(folder.PathOf("resources/Lexicard"));
        File.WriteAllText(folder.PathOf("resources/Lexicard/Lexicard.csv"), table);
        // Both files must be there before the settings are read below. English is not listed and
        // is still what unknown devices get.
        File.WriteAllText(
            folder.PathOf("resources/LocalizationSettings.json"),
            """{ "Items": [{ "Language": "German" }, { "Language": "French", "Disabled": true }, { "Language": "ChineseSimplified" }] }""");
        var loop = new GameLoop(Platform.Headless() with { Language = tag, Folder = folder, Resources = new ResourceFiles(folder.PathOf("resources")) });
        language = new LocalizationLanguage(loop.Platform, loop.Preferences, new LocalizationSettings(loop.Platform.Resources));
        return loop;
    }
}
