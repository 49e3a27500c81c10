/*
 * Leads the seven login gifts through stories of days and checks which are claimed, ready or
 * closed at the end. TownDays builds a lobby on a clock that the test moves; its Live method
 * handles the words for days and connection itself and hands the others back to the test, which
 * records the start or claims a gift. The remaining tests cover a player for whom no start was
 * recorded, the end of the feature in the lobby, and the window with its cards.
 */
using Brightloom.Framework.Localization;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Meta.Gifts;
using Brightloom.Vantra.Meta.Gifts.RookieLogin;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Tools.Screens;
using Keystave.Commands;

namespace Brightloom.Vantra.Tests.Meta.Gifts;

public sealed class RookieLoginGiftsTests
{
    /// <summary>What becomes of the seven: C claimed, R ready, a point for closed or missed.</summary>
    [Theory]
    [InlineData("before the start", "2026-05-10 12:00", "~ +1", ".......")]
    [InlineData("the first day", "2026-05-10 12:00", "start start", "R......")]
    [InlineData("three days", "2026-05-10 12:00", "start 1 ~ +1", "CRR....")]
    [InlineData("two days missed", "2026-05-10 12:00", "start +3", "R..R...")]
    [InlineData("the turn of the year", "2026-12-29 12:00", "start ~ +2 ~", "RR.RR..")]
    [InlineData("the end of a leap year", "2028-12-30 12:00", "start +3", "R..R...")]
    [InlineData("what can't be had", "2026-05-10 12:00", "start +2 2 4 9 3 3", "R.C....")]
    [InlineData("the last morning", "2026-05-10 12:00", "start ~ ~ ~ ~ ~ ~", "RRRRRRR")]
    [InlineData("the end", "2026-05-10 12:00", "start ~ ~ ~ ~ ~ ~ ~ ~ 1", "ended RRRRRRR")]
    [InlineData("a month later", "2026-05-10 12:00", "start +30", "ended R......")]
    [InlineData("no connection for two days", "2026-05-10 12:00", "start off +1 +1 on", "R.R....")]
    [InlineData("a clock two days behind", "2026-05-10 12:00", "start ~ -2 +1 +1 ~", "RRR....")]
    [InlineData("a clock that was years ahead for a day", "2026-05-10 12:00", "start +3000 ~ -3000", "RR.....")]
    [InlineData("a clock that was a year behind for a day", "2026-05-10 12:00", "start ~ -366 +367", "RRR....")]
    [InlineData("a first visit by a clock that had forgotten the date", "2000-01-01 12:00", "start ~ +9600 start ~", "RR.....")]
    [InlineData("a week by a clock that was set right", "2040-05-10 12:00", "start -5000 ~ ~ ~ ~ ~ ~ ~", "ended RRRRRRR")]
    [InlineData("begun by a clock that was years ahead", "2040-05-10 12:00", "start -5000 ~", "RR.....")]
    public void Each_day_of_the_first_week_has_a_gift_for_who_comes(string what, string start, string story, string expected)
    {
        using var town = new TownDays<IRookieLoginGifts>(start);

        // In "start 1 ~ +1" the first day opens and is claimed, the second begins while the game
        // runs, and the third is reached by a restart from the save, which gives CRR....
        town.Live(story, word =>
        {
            if (word == "start")
            {
                town.Service.RecordStart();
            }
            else
            {
                // The digit is the day, counted from one. In "start +2 2 4 9 3 3" the third day is
                // open: 2 was missed, 4 is still to come, 9 lies beyond the week, and the second 3
                // finds its gift already claimed, so R.C.... remains.
                town.Service.ClaimRewards(word[0] - '0');
            }
        });

        string gifts = string.Concat(town.Service.GetRookieLoginState().Select(gift => gift.Status switch
        {
            GiftStatus.Claimed => 'C',
            GiftStatus.ReadyToClaim => 'R',
            _ => '.',
        }));
        // The name of the case stands on both sides, so it can't fail the comparison but is
        // printed when the gifts do.
        Assert.Equal((what, expected), (what, town.Service.IsEnded ? "ended " + gifts : gifts));
    }

    [Fact]
    public void Who_was_never_told_of_the_gifts_finds_the_first_one_all_the_same()
    {
        using var lobby = new TestLobby();
        // RecordStart isn't called here; loading the player and opening the window have to be
        // enough.
        lobby.Resolve<IExecutor>().LoadPlayer();
        lobby.Resolve<IWindowBuilder>().Open<RookieLoginGiftsWindow>();
        lobby.Play(1);
        Assert.True(lobby.Resolve<IRookieLoginGifts>().HasRewardsToClaim);
        Assert.False(lobby.Shows("The last one leaves in 0s"));
    }

    [Fact]
    public void The_gifts_leave_the_lobby_with_the_last_day()
    {
        using var town = new TownDays<IRookieLoginGifts>("2026-05-10 12:00");
        town.Lobby.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
        var changes = new List<string>();
        // Subscribed after the victory, so that what the victory changed isn't in the list. The
        // story below uses "~" because "+1" would replace the lobby and leave this listener on the
        // old one.
        town.Lobby.Resolve<IMetaFeaturesEventEmitter>().Refresh += changes.Add;
        Assert.True(town.Lobby.Resolve<IMetaFeatureSet>().IsUnlocked("rookie_login"));

        town.Service.RecordStart();
        // The start is day one and six more fill the week, so eight changes of day lead past its
        // end.
        town.Live("~ ~ ~ ~ ~ ~ ~ ~", _ => { });

        Assert.Contains("rookie_login", changes);
        Assert.False(town.Lobby.Resolve<IMetaFeatureSet>().IsUnlocked("rookie_login"));
    }

    [Fact]
    public void The_window_stays_open_and_shows_what_was_taken()
    {
        using var town = new TownDays<IRookieLoginGifts>("2026-05-10 12:00");
        town.Service.RecordStart();
        TestLobby lobby = town.Lobby;
        RookieLoginGiftsWindow window = lobby.Resolve<IWindowBuilder>().Open<RookieLoginGiftsWindow>();
        lobby.Play(1);
        // The day changes at 3:00, which is 15 hours after 12:00.
        Assert.True(lobby.Shows(Localize.Key("gifts.in", "15h 00m")));

        lobby.Loop.Scenes.All<GiftCard>()[0].Click();
        // No frame is played between the two clicks, so the second reaches the card before the
        // window has had time to redraw.
        lobby.Loop.Scenes.All<GiftCard>()[0].Click();
        lobby.Play(1);

        Assert.True(window.Exists);
        Assert.Equal(GiftStatus.Claimed, town.Service.GetRookieLoginState()[0].Status);
        Assert.Equal(7, lobby.Loop.Scenes.All<GiftCard>().Count);
    }
}
