/*
 * Runs the whole game from the lobby, taps the fight button and checks what the start of a battle
 * does to the scenes and to the player's energy. Each test gets its game from Open, which waits
 * for the lobby, sets the ticket price and spends energy down to the wanted amount. The tests then
 * let time pass with Play or PlayUntil where the start needs it, and read the scenes and the
 * energy. Trouble is provoked by changing resolved services in place, which has to happen before
 * the tap.
 */
using Brightloom.Engine.Ui;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Trials;
using Keystave.Saves;

namespace Brightloom.Vantra.Tests.Meta.Progression;

public sealed class BattleStartTests
{
    [Fact]
    public void A_battle_costs_a_ticket()
    {
        using TestGame game = Open(energy: 12);

        game.Tap("Fight!");
        game.Play(2);

        Assert.Equal("episode.workshop", game.Scenes.Last());
        // The 12 that Open left, less the ticket price of 5.
        Assert.Equal(7, game.Resolve<IEnergy>().CurrentValue);
    }

    [Fact]
    public void Who_is_too_tired_is_offered_energy_and_may_fight_once_they_have_it()
    {
        using TestGame game = Open(energy: 4);

        game.Tap("Fight!");
        game.Play(1);
        Assert.Equal(SceneNames.Lobby, game.Scenes.Last());
        Assert.Equal(4, game.Resolve<IEnergy>().CurrentValue);

        // One point brings 4 to exactly 5, the ticket price, so the second tap also shows that
        // having just enough is enough.
        Assert.Single(game.Loop.Scenes.All<PurchaseEnergyWindow>()).Close();
        game.Resolve<IEnergyAdder>().AddEnergy(1, allowOverflow: false);
        game.Play(1);
        game.Tap("Fight!");
        game.Play(2);
        Assert.Equal("episode.workshop", game.Scenes.Last());
    }

    [Fact]
    public void A_battle_that_cannot_be_prepared_leaves_the_player_one_lobby_with_their_energy()
    {
        using TestGame game = Open(energy: 12);
        ((VariantDistributionConfig)game.Resolve<IVariantDistributionConfig>()).Variants = null!;
        ((ISaveable)game.Resolve<IEpisodeVariantProvider>()).Deserialize(new EpisodeVariantsSaveData(), default);

        game.Tap("Fight!");
        game.PlayUntil(() => game.Shows("The road is blocked. Your energy is back."));

        // Compares the whole list of scenes, because a second lobby left behind by the failed
        // start wouldn't show in the last scene alone.
        Assert.Equal([SceneNames.AppEnvironment, SceneNames.Lobby], game.Scenes);
        Assert.Equal(12, game.Resolve<IEnergy>().CurrentValue);
        game.Play(3);
        game.Tap("Fight!");
    }

    [Fact]
    public void Who_finds_no_level_is_back_in_the_lobby_with_their_energy_and_may_try_again()
    {
        using TestGame game = Open(energy: 12);
        var story = (StagesProgressionConfig)game.Resolve<IStagesProgressionConfig>();
        // Keeps the list itself. The next assignment puts another list in its place and leaves
        // this one untouched, so it can be put back for the second attempt.
        List<string> episodes = story.Stages;
        story.Stages = ["episode.nowhere"];

        game.Tap("Fight!");
        game.PlayUntil(() => game.Shows("The road is blocked. Your energy is back."));
        Assert.Equal(SceneNames.Lobby, game.Scenes.Last());
        Assert.Equal(12, game.Resolve<IEnergy>().CurrentValue);

        story.Stages = episodes;
        game.Play(3);
        game.Tap("Fight!");
        game.Play(2);
        Assert.Equal("episode.workshop", game.Scenes.Last());
    }

    [Fact]
    public void Who_fails_to_hear_of_a_battle_leaves_nobody_in_the_dark()
    {
        using TestGame game = Open(energy: 12);
        // The listener throws while the stage is starting; the battle must be reached all the
        // same, and no canvas may stay behind among the scenes' survivors.
        game.Resolve<IStageEventEmitter>().StageStarted += () => throw new InvalidOperationException("asleep");

        game.Tap("Fight!");
        game.Play(3);

        Assert.Equal("episode.workshop", game.Scenes.Last());
        Assert.Empty(game.Loop.Scenes.Survivors.FindBelow<Canvas>());
    }

    [Fact]
    public void Beyond_the_last_episode_nothing_is_sold()
    {
        using TestGame game = Open(energy: 12);
        ((StagesProgressionConfig)game.Resolve<IStagesProgressionConfig>()).Stages = [];

        // Asserts straight after the tap, without Play: the message, the open trials tab and the
        // untouched energy are expected at once.
        game.Tap("Fight!");

        Assert.True(game.Shows("Nobody has sewn this night yet. Until then, the trials have knots to untie."));
        Assert.True(game.Loop.Scenes.First<TrialsTab>()!.IsActive);
        Assert.Equal(12, game.Resolve<IEnergy>().CurrentValue);
    }

    private static TestGame Open(int energy)
    {
        var game = new TestGame();
        game.WaitForLobby();
        ((BattleEnergyConfig)game.Resolve<IBattleEnergyConfig>()).BattleTicketEnergy = 5;
        IEnergy all = game.Resolve<IEnergy>();
        // Spends the difference, so it can only lower the energy: the player must start with at
        // least the amount asked for.
        all.TrySpend(all.CurrentValue - energy);
        return game;
    }
}
