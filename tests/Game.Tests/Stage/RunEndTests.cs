using Brightloom.Engine.Entities;
using Brightloom.Engine.Frame;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Deaths;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Stage;

namespace Brightloom.Vantra.Tests.Stage;

public sealed class RunEndTests : IDisposable
{
    private TestGame Game => field ??= Open();

    private string Progress => Describe(Game);

    public void Dispose() => Game.Dispose();

    [Fact]
    public void A_player_loses_a_night_and_then_wins_it()
    {
        Assert.Equal("night 1, best 00:00, level 1 + 0, gold 0, wicks 0", Progress);

        Game.Fight();
        Game.Play(3);
        World world = Game.Resolve<BattleRun>().World;
        world.Add<DestroyEntityTag>(world.Of<PlayerTag>().Only());
        Game.PlayUntil(() => Game.Loop.Scenes.First<DefeatWindow>() is { IsOpened: true });
        Game.Tap("Back to town");
        Game.PlayUntil(() => Game.Shows("Fight!"));
        Game.Play(5);
        Assert.Equal("night 1, best 00:04, level 1 + 113, gold 160, wicks 0", Progress);

        Game.Fight();
        Game.Resolve<IStageFlow>().CompleteStage();
        Game.PlayUntil(() => Game.Loop.Scenes.First<VictoryWindow>() is { IsOpened: true });
        Game.Tap("Back to town");
        Game.PlayUntil(() => Game.Loop.Scenes.First<UnlockNewEpisodeWindow>() is { IsOpened: true });
        Game.Tap("Okay");
        Game.Play(5);
        Assert.Equal("night 2, best 00:00, level 2 + 138, gold 560, wicks 1", Progress);
    }

    private static string Describe(TestGame game)
    {
        IWallet wallet = game.Resolve<IWallet>();
        return $"night {game.Resolve<ICurrentEpisodeProvider>().LastOpenedEpisode.Number}, "
            + $@"best {game.Resolve<IBestStageTimeProvider>().CurrentStageBestTime:mm\:ss}, "
            + $"level {game.Resolve<IPlayerLevelProvider>().Level} + {game.Resolve<IPlayerExperience>().CurrentExperience}, "
            + $"gold {(int)wallet.GetAmountOf<SoftCurrency>()}, wicks {(int)wallet.GetAmountOf<RevivalCoin>()}";
    }

    private static TestGame Open()
    {
        var game = new TestGame(Platform.Headless() with { Language = "en" });
        game.PlayUntil(() => game.Shows("Fight!"));
        return game;
    }
}
