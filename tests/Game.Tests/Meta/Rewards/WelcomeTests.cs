using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Engine.Resources;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Rewards.Pending;

namespace Brightloom.Vantra.Tests.Meta.Rewards;

public sealed class WelcomeTests
{
    [Fact]
    public void What_a_battle_earned_before_the_game_was_killed_is_paid_in_the_lobby_once()
    {
        UserFolder folder = UserFolder.Temporary();
        int energy;
        using (var game = new TestGame(Platform.Headless() with { Folder = folder }))
        {
            game.PlayUntil(() => game.Shows("Fight!"));
            game.Play(1);
            energy = game.Resolve<IEnergy>().CurrentValue;
            game.Resolve<IRewarder>().RegisterPendingRewards([new EnergyReward(5)], new RewardsMetadata { Source = "episode", SubSource = "3" });
            game.Play(0.1);
        }

        for (int start = 0; start < 2; start++)
        {
            using var game = new TestGame(Platform.Headless() with { Folder = folder });
            game.PlayUntil(() => game.Shows("Fight!"));

            // Past the window that shows them, if there is one.
            game.Play(2);
            game.Press(Key.Escape);
            game.PlayUntil(() => !game.Resolve<IPendingRewardsKeeper>().HasAnyRewards());
            Assert.Equal(energy + 5, game.Resolve<IEnergy>().CurrentValue);
            game.Play(0.1);
        }
    }
}
