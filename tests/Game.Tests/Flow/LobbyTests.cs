using Brightloom.Engine.Frame;
using Brightloom.Engine.Ui;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Flow.Lobby;
using Brightloom.Vantra.Flow.Redirects;
using Brightloom.Vantra.Look;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Settings;

namespace Brightloom.Vantra.Tests.Flow;

public sealed class LobbyTests : IDisposable
{
    private readonly TestGame game = new(Platform.Headless() with { Language = "en" });

    public LobbyTests() => game.PlayUntil(() => game.Shows("Fight!"));

    private LobbyTabType Shown => Assert.Single(game.Loop.Scenes.All<LobbyTab>()).Type;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_lobby_opens_once_at_the_place_that_was_asked_for()
    {
        game.Tap(game.Loop.Scenes.All<PlaceTab>()[0]);
        Assert.Equal(LobbyTabType.Shop, Shown);

        game.Resolve<ILobbyTabsSwitcher>().SetReturningTab(LobbyTabType.Trials);
        foreach (LobbyTabType expected in new[] { LobbyTabType.Trials, LobbyTabType.Battle })
        {
            _ = game.Resolve<Vantra.Flow.IScenesFlow>().ReturnToLobby("Lobby");
            game.Play(2);
            Assert.Equal(expected, Shown);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_lacks_gems_is_led_to_the_shop_or_back_to_the_window_they_came_from(bool goes)
    {
        SettingsWindow before = game.Resolve<IWindowBuilder>().Open<SettingsWindow>();
        game.Play(1);
        INotEnoughCurrencyNotifier notifier = game.Resolve<IReadOnlyList<INotEnoughCurrencyNotifier>>().Single(all => all.CanNotifyAbout(new HardCurrency()));
        Task done = notifier.NotifyAbout(1500);
        game.Play(1);
        Assert.False(before.IsOpened);
        Assert.True(game.Shows("You are 1.5k gems short. The shop keeps a jar of them under the counter."));

        if (goes)
        {
            game.Tap("To the shop");
        }
        else
        {
            game.Resolve<IWindowCloser>().CloseWindow<NotEnoughGemsWindow>();
        }

        game.Play(1);
        Assert.True(done.IsCompleted);
        Assert.Equal((!goes, goes ? LobbyTabType.Shop : LobbyTabType.Battle), (before.IsOpened, Shown));
    }

    [Fact]
    public void Who_stays_sees_what_they_saw_before()
    {
        IWindowBuilder windows = game.Resolve<IWindowBuilder>();
        SettingsWindow covered = windows.Open<SettingsWindow>();
        CoveringWindow covering = windows.Open<CoveringWindow>();
        game.Play(1);

        _ = game.Resolve<IReadOnlyList<INotEnoughCurrencyNotifier>>()[0].NotifyAbout(5);
        game.Play(1);
        game.Resolve<IWindowCloser>().CloseWindow<NotEnoughCoinsWindow>();
        game.Play(1);

        Assert.Equal((false, true), (covered.IsOpened, covering.IsOpened));
    }

    [Fact]
    public void Another_language_is_seen_at_once_and_the_player_stays_where_they_are()
    {
        game.Tap(game.Loop.Scenes.All<PlaceTab>()[3]);
        game.Resolve<IWindowBuilder>().Open<SettingsWindow>();
        game.Play(1);

        game.Tap(game.Loop.Scenes.First<Choice>()!);
        game.Tap("Deutsch");

        Assert.True(game.Shows("Einstellungen"));
        Assert.True(game.Shows("Öffnet bald"));
        Assert.Equal(LobbyTabType.Evolve, Shown);
    }

    private sealed class CoveringWindow : Window
    {
        protected override bool HideUnderlyingWindows => true;

        protected override Element Build() => new();
    }
}
