using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.Tutorial;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Growth;
using Brightloom.Vantra.Meta.Progression;

namespace Brightloom.Vantra.Tests.Tutorial;

public class LobbyTutorialTests
{
    private readonly Platform device = Platform.Headless();

    // The game may end after any tap: the next start begins the same tutorial anew, and nothing comes twice.
    [Fact]
    public void A_player_who_follows_the_finger_finds_their_way_wherever_they_stop()
    {
        Start(_ => { });
        for (int steps = 1; !Follow(steps); steps++)
        {
            Assert.InRange(steps, 1, 6);
        }

        using (TestGame lobby = Open(withTutorials: false))
        {
            Assert.Equal(1, lobby.Resolve<IEvolvedStatsAmountProvider>().TotalUpgrades);
            Assert.Equal(0, (int)lobby.Resolve<IWallet>().GetAmountOf<SoftCurrency>());
        }

        Start(progress => progress.Track(BattleResult.Defeat(100, 0, 0, [])));
        for (int steps = 1; !Follow(steps); steps++)
        {
            Assert.InRange(steps, 1, 14);
        }

        using TestGame dressed = Open(withTutorials: false);
        Assert.Equal(["norm.sh.001"], dressed.Resolve<IInventory>().Items.Select(item => item.Id));
        Assert.Equal(["norm.sh.001"], dressed.Resolve<IOutfit>().GetAll().Select(item => item.Id));
    }

    private void Start(Action<IStagesProgressionTracker> play)
    {
        using TestGame game = Open(withTutorials: false);
        play(game.Resolve<IStagesProgressionTracker>());
        game.Play(1);
    }

    private TestGame Open(bool withTutorials)
    {
        var game = new TestGame(device, withTutorials: withTutorials);
        game.PlayUntil(() => game.Shows("Fight!"));
        game.Play(0.5);
        return game;
    }

    /// <summary>Starts the game and does so many things that its tutorials ask for. True when they have led into battle.</summary>
    private bool Follow(int steps)
    {
        using TestGame game = Open(withTutorials: true);
        var windows = game.Resolve<ICurrentWindowsChecker>();
        for (int i = 0; i < steps && !IsInBattle(); i++)
        {
            Dimmer? darkness = null;
            game.PlayUntil(() => IsInBattle() || (darkness = Focus(game)) is not null
                || (windows.IsAnyOpened() && !windows.IsOpened<TutorialFocusWindow>() && !windows.IsOpened<BlockInteractionWindow>()));
            game.Play(0.5);
            if (darkness is not null)
            {
                game.Tap(darkness.Hole!.Value.Center);
            }
            else
            {
                game.Press(Key.Escape);
            }

            game.Play(1);
        }

        return IsInBattle();

        bool IsInBattle() => game.Scenes.Contains("episode.workshop");
    }

    private static Dimmer? Focus(TestGame game) =>
        game.Loop.Scenes.First<TutorialFocusWindow>() is { IsOpened: true } window ? window.Object.FindBelow<Dimmer>()[0] : null;
}
