/*
 * Plays the lobby of a whole test game: its tabs, the shop, the windows that open over it and what
 * changes in it when a night is won. Most tests share one pattern: change the state through a
 * resolved service or a tap, let time pass with Play, then look at what the scene shows. Play
 * matters, because windows and tabs need time to come and go. Game is opened at first use, already
 * waiting in the lobby, and Dispose ends it after each test.
 */
using Brightloom.Engine.Input;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.Localization;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Prices;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Meta.Gifts.DailyBounties;
using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Storefront.Gems;
using Brightloom.Vantra.Meta.Storefront.GoldPacks;
using Brightloom.Vantra.Meta.Watch;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Tests.Flow;

public sealed class LobbyTests : IDisposable
{
    private TestGame Game => field ??= Open();

    /// <summary>
    /// Also asserts that exactly one tab is there, so it fails if the old one still stands beside
    /// the new one.
    /// </summary>
    private LobbyTabType Shown => Assert.Single(Game.Loop.Scenes.All<LobbyTab>()).Type;

    public void Dispose() => Game.Dispose();

    [Fact]
    public void The_lobby_opens_once_at_the_place_that_was_asked_for()
    {
        Game.Tap(Game.Loop.Scenes.All<PlaceTab>()[3]);
        Assert.Equal(LobbyTabType.Evolve, Shown);

        // The wish holds for one return. The second round of the loop sets none and has to end at
        // Battle, not at Trials again.
        Game.Resolve<ILobbyTabsSwitcher>().SetReturningTab(LobbyTabType.Trials);
        foreach (LobbyTabType expected in new[] { LobbyTabType.Trials, LobbyTabType.Battle })
        {
            // Not awaited, since it is Play on the next line that moves the game on.
            _ = Game.Resolve<Vantra.Flow.IScenesFlow>().ReturnToLobby("Lobby");
            Game.Play(2);
            Assert.Equal(expected, Shown);
        }
    }

    /// <summary>
    /// With true the player follows the button to the shop, with false the notice is closed and the
    /// player should find everything as it was.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_lacks_gems_is_led_to_where_they_earn_some_or_back_to_the_window_they_came_from(bool goes)
    {
        Game.Resolve<ILobbyTabsSwitcher>().SwitchTo(LobbyTabType.Evolve);
        SettingsWindow before = Game.Resolve<IWindowBuilder>().Open<SettingsWindow>();
        Game.Play(1);
        // Single also makes sure that no two notifiers feel responsible for gems.
        INotEnoughCurrencyNotifier notifier = Game.Resolve<IReadOnlyList<INotEnoughCurrencyNotifier>>().Single(all => all.CanNotifyAbout(new HardCurrency()));
        Task done = notifier.NotifyAbout(1500);
        Game.Play(1);
        // The settings are hidden behind the notice but not gone: they come back below if the
        // player stays.
        Assert.False(before.IsOpened);
        Assert.True(Game.Shows("You are 1500 gems short. New levels bring you some, and the shop gives some away every day."));

        if (goes)
        {
            // The shop is still closed, so the first tap only explains what opens it and leaves
            // the tab as it is. After UnlockShop the same button leads there.
            Game.Tap("To the shop");
            Assert.True(Game.Shows("Hold out for 1 min in a night, and the shop opens."));
            Assert.Equal(LobbyTabType.Evolve, Shown);
            Game.UnlockShop();
            Game.Tap("To the shop");
        }
        else
        {
            Game.Resolve<IWindowCloser>().CloseWindow<NotEnoughGemsWindow>();
        }

        Game.Play(1);
        Assert.True(done.IsCompleted);
        // Compares both at once: (false, Shop) for who went, (true, Evolve) for who stayed.
        Assert.Equal((!goes, goes ? LobbyTabType.Shop : LobbyTabType.Evolve), (before.IsOpened, Shown));
    }

    [Fact]
    public void A_new_episode_shows_at_once_in_what_the_lobby_offers()
    {
        Game.Play(0.5);
        // The Watchman is missing at first and must appear after two victories, in the lobby that
        // is already open.
        Assert.Empty(Game.Loop.Scenes.All<Watchman>());

        var progress = Game.Resolve<IStagesProgressionTracker>();
        progress.Track(BattleResult.Victory(0, 0, []));
        progress.Track(BattleResult.Victory(0, 0, []));
        Game.Play(0.5);
        Assert.Single(Game.Loop.Scenes.All<Watchman>());

        Game.Resolve<IShopOpener>().OpenGoldShop();
        // The gold shop is open during this victory. Its views must then show the current offers,
        // in the same order as the provider gives them.
        progress.Track(BattleResult.Victory(0, 0, []));
        Game.Play(0.5);
        Assert.Equal(
            Game.Resolve<IGoldPackOffersProvider>().GetCurrentOffers(),
            Game.Loop.Scenes.All<GoldPackOfferView>().Select(view => view.Offer));
    }

    [Fact]
    public void A_new_feature_leads_the_player_to_its_place_and_one_that_is_closed_lets_nobody_in()
    {
        Game.Play(0.5);
        NewFeatureUnlockedWindow window = Game.Resolve<IWindowBuilder>().Open(new NewFeatureUnlockedWindow.Options("watch"));
        Game.Play(1);
        Game.Tap("Show me!");
        Game.Play(2);
        Assert.False(window.Exists);
        // The tap on "Show me!" has closed the window and brought the player to the feature's
        // place.
        Assert.Single(Game.Loop.Scenes.All<Watchman>());

        ((MetaFeaturesConfig)Game.Resolve<IMetaFeaturesConfig>()).Blacklist = ["evo_stats"];
        PlaceTab loom = Game.Loop.Scenes.All<PlaceTab>()[3];
        // The blacklist alone isn't noticed: the tab counts as usable until the refresh for
        // evo_stats is invoked.
        Assert.True(loom.IsUsable);
        Game.Resolve<IMetaFeaturesEventInvoker>().InvokeRefresh("evo_stats");
        Game.Tap(loom);
        // The tap had no effect, so the lobby is still at Battle.
        Assert.Equal(LobbyTabType.Battle, Shown);
    }

    [Fact]
    public void The_gifts_of_the_day_open_only_when_the_day_is_known()
    {
        // Three nights are won first, because the landmark that is tapped below has to be there by
        // then.
        for (int nights = 0; nights < 3; nights++)
        {
            Game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
        }

        IConnectivityDebug connection = Game.Resolve<IConnectivityDebug>();
        connection.ForceDisableConnectivity();
        Game.Tap(Game.Loop.Scenes.First<Landmark<DailyBountiesWindow>>()!);
        Game.Play(1);
        // Without a connection the tap opens this window in place of the gifts, and no other
        // beside it.
        Assert.IsType<NoConnectionWindow>(Assert.Single(Game.Resolve<IOpenWindowsGetter>().CurrentWindows));
        Game.Press(Key.Escape);

        connection.RestoreConnectivityChecks();
        // The same tap as before. Only the connection has changed, so it alone decides which
        // window comes.
        Game.Tap(Game.Loop.Scenes.First<Landmark<DailyBountiesWindow>>()!);
        Assert.True(Game.Resolve<ICurrentWindowsChecker>().IsOpened<DailyBountiesWindow>());
    }

    [Fact]
    public void Each_currency_has_its_own_way_into_the_shop_also_in_another_language()
    {
        using TestGame game = Open(withPlayMoney: true);
        // Uses a game of its own, because the shared one is opened without play money.
        game.Play(0.5);
        game.Resolve<IShopOpener>().OpenGoldShop();
        // While the shop is closed, the request is dropped and no section is built.
        Assert.Empty(game.Loop.Scenes.All<GoldShopLobbyTabSection>());
        game.UnlockShop();
        // The section is given as a function and looked up only after the change of language, so
        // the test measures the one on the screen then.
        foreach ((Action<IShopOpener> open, Func<Element> section) in new (Action<IShopOpener>, Func<Element>)[]
        {
            (shop => shop.OpenGemsShop(), () => game.Loop.Scenes.First<GemsShopLobbyTabSection>()!),
            (shop => shop.OpenGoldShop(), () => game.Loop.Scenes.First<GoldShopLobbyTabSection>()!),
        })
        {
            open(game.Resolve<IShopOpener>());
            game.Resolve<ILocalizationLanguage>().SwitchTo(DeviceLanguage.German);
            // Asked for again after the change, since the way to the section must also work with
            // the German texts. In the second round the language is German from the start.
            open(game.Resolve<IShopOpener>());
            game.Play(1);
            ScrollView shelves = Assert.Single(game.Loop.Scenes.All<ScrollView>());
            // The section must begin right below the upper padding of the shelves: with shelves at
            // 200 and a padding of 24, at 224, give or take 1.
            Assert.Equal(shelves.BoundsOnCanvas().Y + shelves.Padding.Top, section().BoundsOnCanvas().Y, 1f);
        }
    }

    [Fact]
    public void Who_stays_sees_what_they_saw_before()
    {
        IWindowBuilder windows = Game.Resolve<IWindowBuilder>();
        SettingsWindow covered = windows.Open<SettingsWindow>();
        CoveringWindow covering = windows.Open<CoveringWindow>();
        Game.Play(1);

        // The notice opens over two windows, of which the upper one already hides the lower.
        _ = Game.Resolve<IReadOnlyList<INotEnoughCurrencyNotifier>>()[0].NotifyAbout(5);
        Game.Play(1);
        Game.Resolve<IWindowCloser>().CloseWindow<NotEnoughCoinsWindow>();
        Game.Play(1);

        // Closing the notice brings back what was visible before it, which is the covering window.
        // The settings below stay hidden.
        Assert.Equal((false, true), (covered.IsOpened, covering.IsOpened));
    }

    [Fact]
    public void The_player_goes_back_to_a_night_they_have_won_and_not_into_one_that_is_still_dark()
    {
        Game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
        Game.Play(0.5);
        // One victory moves the player on to night 2, which leaves night 3 as the first dark one.
        Assert.True(Game.Shows("Night 2"));

        Browse(towards: 3);
        Assert.True(Game.Shows("Night 3 is still dark"));
        Assert.False(Game.Shows("Go there"));
        Game.Press(Key.Escape);
        Game.Play(1);

        Browse(towards: 1);
        Game.Tap("Go there");
        Game.Play(1);
        Assert.True(Game.Shows("Night 1"));
        // The lobby's caption and the provider have to agree, or the player would see one night
        // and start another.
        Assert.Equal(1, Game.Resolve<ICurrentEpisodeProvider>().CurrentSelectedEpisode.Number);

        void Browse(int towards)
        {
            Game.Resolve<IWindowBuilder>().Open<ChapterPlaceWindow>();
            Game.Play(1);
            // Nights count from 1 and the cells from 0, so night 3 is the cell at index 2.
            Game.Loop.Scenes.All<EpisodeCell>()[towards - 1].Click();
            Game.Play(1);
        }
    }

    [Fact]
    public void Keys_alone_lead_back_to_a_night()
    {
        Game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
        Game.Resolve<IWindowBuilder>().Open<ChapterPlaceWindow>();
        Game.Play(1);

        // The victory has put the player at night 2. The keys must go back to night 1 and choose
        // it without any tap.
        foreach (Key key in (Key[])[Key.Left, Key.Left, Key.Enter])
        {
            Game.Press(key);
            Game.Play(1);
        }

        Assert.Equal(1, Game.Resolve<ICurrentEpisodeProvider>().CurrentSelectedEpisode.Number);
    }

    [Fact]
    public void Nothing_is_to_be_set_that_this_device_does_not_have()
    {
        Game.Resolve<IWindowBuilder>().Open<SettingsWindow>();
        Assert.True(Game.Shows("Music"));
        // The test's device can't vibrate, so the window leaves that setting out, while Music
        // shows that the others are there.
        Assert.False(Game.Shows("Vibration"));
    }

    [Fact]
    public void Another_language_is_seen_at_once_and_the_player_stays_where_they_are()
    {
        Game.Resolve<ILobbyTabsSwitcher>().SwitchTo(LobbyTabType.Trials);
        Game.Resolve<IWindowBuilder>().Open<SettingsWindow>();
        Game.Play(1);

        // The first Choice on the screen is the one for the language, which the next tap relies
        // on.
        Game.Tap(Game.Loop.Scenes.First<Choice>()!);
        Game.Tap("Deutsch");

        // No Play comes between the choice and these checks, so the texts must change without
        // further time or a new visit to the lobby.
        Assert.True(Game.Shows("Einstellungen"));
        Assert.True(Game.Shows("Öffnet mit Nacht 3"));
        Assert.Equal(LobbyTabType.Trials, Shown);
    }

    /// <summary>
    /// Stands in for a window that fills the screen: it hides those below it and needs no content
    /// for that.
    /// </summary>
    private sealed class CoveringWindow : Window
    {
        protected override bool HideUnderlyingWindows => true;

        protected override Element Build() => new();
    }

    /// <summary>
    /// Returns only once the lobby is there, so a test can tap at once. The caller has to dispose
    /// of the game.
    /// </summary>
    private static TestGame Open(bool withPlayMoney = false)
    {
        var game = new TestGame(withPlayMoney: withPlayMoney);
        game.WaitForLobby();
        return game;
    }
}
