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
    public void What_a_battle_earned_before_the_game_was_killed_is_paid_in_the_lobby_once()
    {
        Platform device = Platform.Headless();
        int energy;
        using (var game = new TestGame(device))
        {
            game.PlayUntil(() => game.Shows("Fight!"));
            game.Play(1);
            energy = game.Resolve<IEnergy>().CurrentValue;
            game.Resolve<IRewarder>().RegisterPendingRewards([new EnergyReward(5)], new RewardsMetadata { Source = "episode", SubSource = "3" });
            game.Play(0.1);
        }

        using (var game = new TestGame(device))
        {
            game.PlayUntil(() => game.Shows(Localize.Key("rewards.goOn")));
            Assert.Equal(energy, game.Resolve<IEnergy>().CurrentValue);
            game.Play(1);
            game.Press(Key.Escape);
            game.PlayUntil(() => game.Resolve<IEnergy>().CurrentValue == energy + 5);
            game.Play(0.1);
        }

        using (var game = new TestGame(device))
        {
            game.PlayUntil(() => game.Shows("Fight!"));
            game.Play(1);
            Assert.Equal(energy + 5, game.Resolve<IEnergy>().CurrentValue);
            Assert.False(game.Shows(Localize.Key("rewards.goOn")));
        }
    }
}
