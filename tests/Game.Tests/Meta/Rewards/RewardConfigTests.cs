/*
 * Checks the three ways in which reward configs come about. Tables give flat lists of cells that
 * the factory reads in groups of three, saves give JSON that must lead back to an equal reward,
 * and the factory's constructor examines every registered kind before any table is read.
 */
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Rewards.Model;
using Keystave.Saves.Format;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brightloom.Vantra.Tests.Meta.Rewards;

public sealed class RewardConfigTests
{
    /// <summary>
    /// A group is kind, a middle cell that energy ignores, and amount. Kinds match in any case, and
    /// " +6 " is read as 6. An amount that is missing or no number counts as 1, so the second row
    /// gives "1 1". An unknown kind is skipped with its whole group, and a last group of fewer than
    /// three cells is dropped.
    /// </summary>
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

    [Fact]
    public void What_is_owed_over_a_restart_is_still_the_same()
    {
        JsonSerializer json = new TestLobby().Resolve<ISaveJson>().CreateSerializer();
        var gold = new CurrencyPackSummary(CurrencyExt.Of<SoftCurrency>(100), "battle", "event");
        // The two gold packs differ only in IsRefund, so losing that flag on the way would make
        // the comparison fail. The energy of 0 checks that a zero amount is not taken for a
        // missing one.
        Reward[] rewards =
        [
            new EnergyReward(0),
            new ExperienceReward(5),
            new CurrencyPackReward(gold),
            new CurrencyPackReward(gold, IsRefund: true),
            new EquipmentReward("epc1.ar.003"),
            new DraftsReward(EquipmentType.Gloves, 3),
            new RandomEquipmentsReward(2),
            new RandomDraftsReward(4),
        ];

        // The JSON is read as the base type RewardConfig, so the text itself must say which kind
        // it holds. The comparison relies on rewards being equal by value.
        Assert.Equal(rewards, rewards.Select(reward =>
            JObject.FromObject(reward.CreateConfig(), json).ToObject<RewardConfig>(json)!.CreateReward()));
    }

    [Theory]
    [InlineData(typeof(NoConstructor), "NoConstructor should have constructor (string, int)")]
    [InlineData(typeof(WrongConstructor), "two parameters of type string and int")]
    public void A_kind_that_tables_could_not_write_is_refused_at_the_start(Type kind, string message)
    {
        // The bad kind is handed straight to the constructor, and the error must already come from
        // there, with a message that tells what the kind lacks.
        var error = Assert.ThrowsAny<Exception>(() => new RewardConfigFactory([(new RewardConfigAttribute("kind"), kind)]));

        Assert.Contains(message, error.Message);
    }

    /// <summary>
    /// Has only the implicit constructor without parameters.
    /// </summary>
    private sealed class NoConstructor : RewardConfig
    {
        public override Reward CreateReward() => new EnergyReward(1);
    }

    /// <summary>
    /// The method target puts the attribute on the primary constructor. That constructor is marked
    /// correctly but takes a single int, so this kind gets past the search for a constructor and
    /// fails on its parameters.
    /// </summary>
    [method: CsvConfigConstructor]
    private sealed class WrongConstructor(int amount) : RewardConfig
    {
        public override Reward CreateReward() => new EnergyReward(amount);
    }
}
