/*
 * Checks small helpers that share no state: reading numbers, turning dates into seconds and back,
 * finding icons by id, and telling listeners about pauses. The first three call the helper
 * directly and compare the result; the last runs a whole game and sets its focus and pause by
 * hand.
 */
using Brightloom.Engine.Resources;
using Brightloom.Framework.Utils;

namespace Brightloom.Framework.Tests.Utils;

public class SmallUtilitiesTests
{
    /// <summary>
    /// A comma is a decimal point, never a separator of thousands: "1,000" is 1.
    /// </summary>
    [Theory]
    [InlineData("1,5", 1.5)]
    [InlineData("2.5e1", 25)]
    [InlineData("1,000", 1)]
    [InlineData(" -3 ", -3)]
    public void Numbers_are_read_with_a_comma_or_a_point(string text, float number) => Assert.Equal(number, ValuesUtils.Convert(text));

    /// <summary>
    /// Fractions are cut towards zero, so 1.9 seconds before 1970 gives -1 and not -2. The year
    /// 2100 is beyond an int and stops at its largest value.
    /// </summary>
    [Theory]
    [InlineData("1970-01-01T00:00:30.9Z", 30)]
    [InlineData("1969-12-31T23:59:58.1Z", -1)]
    [InlineData("2100-01-01T00:00:00Z", int.MaxValue)]
    public void Dates_become_whole_seconds_since_1970(string date, int seconds) =>
        Assert.Equal(seconds, DateTimeOffset.Parse(date).UtcDateTime.UnixTime());

    [Fact]
    public void A_day_after_1970_is_its_second_day() =>
        Assert.Equal(new DateTime(1970, 1, 2, 0, 0, 0, DateTimeKind.Utc), 86400.FromUnixTime());

    /// <summary>
    /// Ids are matched by exact case. The first entry for "Empty" decides although it has no icon,
    /// so the default is used and not the gem of the second.
    /// </summary>
    [Theory]
    [InlineData("Gold", "Ui/gold")]
    [InlineData("Empty", "Ui/star")]
    [InlineData("gold", "Ui/star")]
    public void An_unknown_icon_is_the_default_one(string id, string icon)
    {
        UserFolder folder = UserFolder.Temporary();
        File.WriteAllText(folder.PathOf("IconsProvider.json"), """
            { "DefaultIcon": "Ui/star", "Icons": [{ "Id": "Gold", "Icon": "Ui/gold" }, { "Id": "Empty" }, { "Id": "Empty", "Icon": "Ui/gem" }] }
            """);

        Assert.Equal(icon, new IconsProvider(new ResourceFiles(folder.Path)).GetIconFor(id));
        folder.Delete();
    }

    [Fact]
    public void Listeners_to_the_focus_see_the_new_state()
    {
        var game = new TestGame(TimeProvider.System);
        var focus = game.Resolve<IApplicationFocusChecker>();
        var seen = new List<(bool Told, bool Paused)>();
        // Reads the checker inside the handler: it must already agree with what is being told.
        game.Resolve<IApplicationFocusEventsEmitter>().ApplicationPaused += paused => seen.Add((paused, focus.IsPaused));
        game.Loop.App.SetFocus(false);
        game.Loop.App.SetPaused(true);
        game.Loop.App.SetPaused(false);

        // Three calls but two notices, and the pause ends although the focus has not come back.
        Assert.Equal([(true, true), (false, false)], seen);
        Assert.False(focus.IsFocused);
    }
}
