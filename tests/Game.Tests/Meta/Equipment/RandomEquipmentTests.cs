/*
 * Checks the weights by which random equipment and random designs are drawn, which favour what the
 * player has had less of. The replacers are built by hand from the lobby's holders and a config of
 * the test's own, so the weights can be read without drawing.
 */
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Equipment.Rewards;

namespace Brightloom.Vantra.Tests.Meta.Equipment;

public sealed class RandomEquipmentTests : IDisposable
{
    private readonly TestLobby lobby = new();

    /// <summary>
    /// A weight is 1000 * (1 + weight * lead), where lead is how many fewer of the item are owned
    /// than of the most common one: two owned at 10 give 21000. Each is capped at a hundredth of
    /// int.MaxValue, so the sum of 30 still fits an int.
    /// </summary>
    [Theory]
    [InlineData("", 10, 1000, 1000)]
    [InlineData("norm.wp.001", 0, 1000, 1000)]
    [InlineData("norm.wp.001", 10, 1000, 11000)]
    [InlineData("norm.wp.001 norm.wp.001", 10, 1000, 21000)]
    [InlineData("norm.wp.001", int.MaxValue, 1000, int.MaxValue / 100)]
    public void Of_what_the_player_has_less_comes(string owned, int weight, int same, int others)
    {
        var config = new RandomEquipmentGradesConfig { GradeWithWeights = [new(EquipmentGrade.Normal, weight)] };
        foreach (string id in owned.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            lobby.Resolve<IInventory>().Add(lobby.Resolve<IEquipmentFactory>().Prepare(id, 1), AddingType.Debug);
        }

        (string Id, int Weight)[] weights = [.. new RandomEquipmentsRewardReplacer(lobby.Resolve<IInventory>(), config).GetWeights()];

        // One grade of 6 types by 5 sets.
        Assert.Equal(30, weights.Length);
        Assert.All(weights, entry => Assert.Equal(entry.Id == "norm.wp.001" ? same : others, entry.Weight));
    }

    [Fact]
    public void Designs_that_came_often_come_less_often()
    {
        lobby.Resolve<IDraftsHolder>().Add(EquipmentType.Weapon, 10);
        // Spending them again leaves none in hand, so the weights must come from what was ever
        // received.
        lobby.Resolve<IDraftsHolder>().Spend(EquipmentType.Weapon, 10);
        var replacer = new RandomDraftsRewardReplacer(lobby.Resolve<ILifetimeDraftsProvider>(), new RandomDraftsWeightConfig { WeightMod = 0.5f });

        // The base is 1000 * 0.5 = 500, and ten fewer than weapons make it 500 * (1 + 10) = 5500.
        Assert.All(replacer.GetWeights(), entry => Assert.Equal(entry.Type == EquipmentType.Weapon ? 500 : 5500, entry.Weight));
        // However the draw spreads them, the 40 designs must all be handed out.
        Assert.Equal(40, replacer.Replace(new RandomDraftsReward(40)).Cast<DraftsReward>().Sum(reward => reward.Amount));
    }

    public void Dispose() => lobby.Dispose();
}
