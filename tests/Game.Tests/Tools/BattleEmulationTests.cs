/*
 * Drives the developer's emulated battles from the lobby and checks that a chosen ending moves
 * night, best time and gold as a real one would. Once the feature is no longer suspended, "Fight!"
 * offers endings to choose from; End picks one and comes home, and Progress reads the three
 * values.
 */
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Stage;
using Brightloom.Vantra.Tools.Emulation;
using Keystave;

namespace Brightloom.Vantra.Tests.Tools;

public class BattleEmulationTests
{
    [Fact]
    public void A_developer_says_how_nights_end_and_the_lobby_pays_as_after_real_ones()
    {
        using var game = new TestGame();
        game.WaitForLobby();
        game.Resolve<IFeatureSet>().GetFeature<EmulateBattleFeature>()!.SetSuspendedTo(false);

        End("Lost");
        Assert.Equal((1, 90, 60), Progress());

        End("Won");
        // The win opens night 2, whose best time is still 0, and adds 410 gold to the 60 from
        // before.
        Assert.Equal((2, 0, 470), Progress());

        game.Tap("Fight!");
        game.PlayUntil(() => game.Shows("Play it"));
        game.Tap("Play it");
        game.PlayUntil(() => game.Loop.Scenes.First<PauseButton>() is not null);

        void End(string how)
        {
            game.Tap("Fight!");
            game.PlayUntil(() => game.Shows(how));
            game.Tap(how);
            game.ComeHome();
        }

        (int Night, int Seconds, int Gold) Progress() => (
            game.Resolve<ICurrentEpisodeProvider>().LastOpenedEpisode.Number,
            (int)game.Resolve<IBestStageTimeProvider>().CurrentStageBestTime.TotalSeconds,
            (int)game.Resolve<IWallet>().GetAmountOf<SoftCurrency>());
    }
}
