using Brightloom.Engine.Maths;
using Brightloom.Framework.Utils;
using Brightloom.Framework.Utils.Random;

namespace Brightloom.Vantra.Meta.Equipment.Rewards;

/// <summary>Some normal items; what they are is decided when they are given.</summary>
public sealed record RandomEquipmentsReward(int Amount) : Reward, IItemReward
{
    public override RewardConfig CreateConfig() => new RandomEquipmentsRewardConfig { Amount = Amount };
}

[RewardConfig("RndEquip")]
public sealed class RandomEquipmentsRewardConfig : RewardConfig
{
    public RandomEquipmentsRewardConfig()
    {
    }

    [CsvConfigConstructor]
    public RandomEquipmentsRewardConfig(string subtype, int amount) => Amount = amount;

    public int Amount { get; set; }

    public override Reward CreateReward() => new RandomEquipmentsReward(Amount);
}

/// <summary>How much less likely the player gets more of what they own, by its grade. All 0: everything is as likely.</summary>
[Config("random_equip_grade_weights", typeof(RandomEquipmentGradesConfig))]
public interface IRandomEquipmentGradesConfig
{
    float WeightMod { get; }

    int GetWeight(EquipmentGrade grade);
}

/// <inheritdoc cref="IRandomEquipmentGradesConfig"/>
public sealed class RandomEquipmentGradesConfig : ConfigFile, IRandomEquipmentGradesConfig
{
    public List<GradeWithWeight> GradeWithWeights { get; set; } = [];

    public float WeightMod { get; set; } = 1;

    public int GetWeight(EquipmentGrade grade) => GradeWithWeights.Find(entry => entry.Grade == grade)?.Weight
        ?? throw new KeystaveException($"There are no such a grade{grade} in gradeweight config");

    public sealed record GradeWithWeight(EquipmentGrade Grade, int Weight);
}

/// <summary>Draws the items: those that the player lacks come more often, where the weights say so.</summary>
[Install]
internal sealed class RandomEquipmentsRewardReplacer(IInventory inventory, IRandomEquipmentGradesConfig config)
    : TypedRewardReplacer<RandomEquipmentsReward>
{
    protected override IEnumerable<Reward> ReplaceInternal(RandomEquipmentsReward reward)
    {
        var map = new WeightedMap<string>(new RandomSource(), GetWeights());
        return [.. Enumerable.Range(0, reward.Amount).Select(_ => new EquipmentReward(map.Get()!))];
    }

    internal IEnumerable<(string Id, int Weight)> GetWeights()
    {
        Dictionary<string, float> owned = inventory.Items
            .GroupBy(item => item.TypeAndSet())
            .ToDictionary(copies => copies.Key, copies => (float)config.GetWeight(copies.First().Grade) * copies.Count());
        float all = inventory.Items.Sum(item => (float)config.GetWeight(item.Grade));
        return
            from type in EquipmentExtensions.AllTypes
            from set in Enumerable.Range(1, EquipmentExtensions.Sets)
            let id = EquipmentExtensions.GetIdFor(type, EquipmentGrade.Normal, set)
            let weight = owned.GetValueOrDefault(EquipmentExtensions.GetTypeAndSet(id))
            select (id, RandomWeight.Of((all + 1) / (weight + 1) * config.WeightMod));
    }
}

/// <summary>Weights in a table are parts of 1; maps take whole numbers.</summary>
internal static class RandomWeight
{
    /// <summary>However lopsided, the sum of all of them can still be counted.</summary>
    private const int Most = int.MaxValue / 100;

    public static int Of(float weight) => (int)Math.Clamp(weight * 1000, 0, Most);
}

[Install]
internal sealed class RandomEquipmentsRewardInfoProvider : TypedRewardInfoProvider<RandomEquipmentsReward>
{
    protected override RewardInfo GetViewModelForInternal(RandomEquipmentsReward reward) => new("name_random_eqpt", "desc_random_eqpt");
}

[Install]
internal sealed class RandomEquipmentsRewardViewModelProvider(IIconsProvider icons)
    : TypedRewardViewModelProvider<RandomEquipmentsReward, RewardViewModel>
{
    protected override RewardViewModel GetViewModelForInternal(RandomEquipmentsReward reward) =>
        new() { Icon = icons.GetIconFor("RndEquip"), Description = $"x{reward.Amount}" };
}
