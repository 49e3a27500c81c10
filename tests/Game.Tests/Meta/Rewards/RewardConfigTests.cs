using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Rewards.Model;

namespace Brightloom.Vantra.Tests.Meta.Rewards;

public sealed class RewardConfigTests
{
    [Theory]
    [InlineData("energy,,5,ENERGY,ignored, +6 ", "5 6")]
    [InlineData("energy,,many,energy,,", "1 1")]
    [InlineData("dragon,,3,energy,,5,energy", "5")]
    [InlineData("", "")]
    public void Tables_write_rewards_in_three_cells_each(string cells, string expected)
    {
        var factory = new TestLobby().Resolve<IRewardConfigFactory>();

        IEnumerable<RewardConfig> configs = factory.GetFromArgsList(cells.Split(','));

        Assert.Equal(expected, string.Join(' ', configs.Cast<EnergyRewardConfig>().Select(config => config.Amount)));
    }

    [Theory]
    [InlineData(typeof(NoConstructor), "NoConstructor should have constructor (string, int)")]
    [InlineData(typeof(WrongConstructor), "two parameters of type string and int")]
    public void A_kind_that_tables_could_not_write_is_refused_at_the_start(Type kind, string message)
    {
        var error = Assert.ThrowsAny<Exception>(() => new RewardConfigFactory([(new RewardConfigAttribute("kind"), kind)]));

        Assert.Contains(message, error.Message);
    }

    private sealed class NoConstructor : RewardConfig
    {
        public override Reward CreateReward() => new EnergyReward(1);
    }

    [method: CsvConfigConstructor]
    private sealed class WrongConstructor(int amount) : RewardConfig
    {
        public override Reward CreateReward() => new EnergyReward(amount);
    }
}
