using Brightloom.Engine.Maths;
using Brightloom.Framework.Utils.Random;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Rewards;

namespace Brightloom.Vantra.Meta.Storefront.Chests;

/// <summary>Draws what is in a chest.</summary>
internal interface IChestEquipGenerator
{
    /// <param name="chestNumber">How many chests were opened since the last prize.</param>
    ChestEquipResult GenerateFor(ShopChest chest, int chestNumber);

    /// <summary>How likely each grade is, from 0 to 1, the highest first; the sure prize comes on top.</summary>
    IReadOnlyList<(EquipmentGrade Grade, float Chance)> GetChances(ShopChest chest);
}

/// <param name="GuaranteedItemGenerated">It is a prize, by luck or for sure, and the counting begins anew.</param>
internal readonly record struct ChestEquipResult(EquipmentReward Reward, bool GuaranteedItemGenerated);

/// <inheritdoc cref="IChestEquipGenerator"/>
internal sealed class ChestEquipGenerator(IEquipmentRegistry registry) : IChestEquipGenerator
{
    private readonly RandomSource random = new();
    private readonly Dictionary<ShopChestConfig, WeightedMap<string>> contents = [];

    public ChestEquipResult GenerateFor(ShopChest chest, int chestNumber)
    {
        GuaranteedItem? prize = chest.Config.Guaranteed;
        if (chestNumber + 1 >= prize?.Period)
        {
            string[] prizes = [.. registry.GetEquipmentIdsByPattern(prize.PrizePattern)];
            return new ChestEquipResult(new EquipmentReward(prizes.RandomElement()), GuaranteedItemGenerated: true);
        }

        string id = GetContent(chest).Get()
            ?? throw new KeystaveException($"The chest {chest.Id} is empty: give one of its patterns a probability of 0.01 or more.");
        return new ChestEquipResult(new EquipmentReward(id), prize is not null && registry.MatchesThePattern(id, prize.PrizePattern));
    }

    public IReadOnlyList<(EquipmentGrade Grade, float Chance)> GetChances(ShopChest chest)
    {
        IReadOnlyList<(string Id, int Weight)> weights = GetContent(chest).GetTuples();
        float total = weights.Sum(item => item.Weight);
        return
        [
            .. weights.GroupBy(item => EquipmentExtensions.ParseGrade(item.Id), item => item.Weight / total)
                .Select(grade => (grade.Key, grade.Sum()))
                .OrderByDescending(grade => grade.Key),
        ];
    }

    /// <summary>An item that several patterns name has the probability of the last.</summary>
    private WeightedMap<string> GetContent(ShopChest chest)
    {
        if (contents.TryGetValue(chest.Config, out WeightedMap<string>? content))
        {
            return content;
        }

        var weights = new OrderedDictionary<string, int>();
        foreach ((string pattern, float probability) in chest.Config.Probabilities)
        {
            foreach (string id in registry.GetEquipmentIdsByPattern(pattern))
            {
                weights[id] = (int)(probability * 100);
            }
        }

        return contents[chest.Config] = new WeightedMap<string>(random, weights.Select(item => (item.Key, item.Value)));
    }
}
