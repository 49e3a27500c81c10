/*
 * Runs the whole game three times on one headless device, so that what one run saves is all that
 * the next one knows. The first run earns two debts, the second pays them one after the other as
 * the player goes on, and the third confirms that nothing is left to pay.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Framework.Localization;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;

namespace Brightloom.Vantra.Tests.Meta.Rewards;

public sealed class WelcomeTests
{
    [Fact]
    public void What_battles_earned_before_the_game_was_killed_is_paid_in_the_lobby_once_and_one_by_one()
    {
        Platform device = Platform.Headless();
        int energy;
        using (var game = new TestGame(device))
        {
            game.WaitForLobby();
            game.Play(1);
            // The starting value is read from the game, so every later check is relative to it and
            // does not depend on the initial energy.
            energy = game.Resolve<IEnergy>().CurrentValue;
            Earn(game, 5, episode: "3");
            Earn(game, 7, episode: "4");
            // The game runs only a moment after the last debt is registered. Both must be on the
            // device by then, because the next run has no other source for them.
            game.Play(0.1);
        }

        using (var game = new TestGame(device))
        {
            game.PlayUntil(() => game.Shows(Localize.Key("rewards.goOn")));
            // The rewards are on show but not yet paid.
            Assert.Equal(energy, game.Resolve<IEnergy>().CurrentValue);
            game.Play(1);
            game.Press(Key.Escape);
            // The debts are paid in the order they were earned: first 5, then 7, which makes 12 in
            // all. The prompt has to appear again between them.
            game.PlayUntil(() => game.Resolve<IEnergy>().CurrentValue == energy + 5);
            game.PlayUntil(() => game.Shows(Localize.Key("rewards.goOn")));
            game.Play(1);
            game.Press(Key.Escape);
            game.PlayUntil(() => game.Resolve<IEnergy>().CurrentValue == energy + 12);
            game.Play(0.1);
        }

        using (var game = new TestGame(device))
        {
            // With nothing owed, the lobby must open without the prompt and the energy must stay
            // at the sum reached before.
            game.WaitForLobby();
            game.Play(1);
            Assert.Equal(energy + 12, game.Resolve<IEnergy>().CurrentValue);
            Assert.False(game.Shows(Localize.Key("rewards.goOn")));
        }
    }

    private static void Earn(TestGame game, int energy, string episode) => game.Resolve<IRewarder>()
        .RegisterPendingRewards([new EnergyReward(energy)], new RewardsMetadata { Source = "episode", SubSource = episode });
}
