/*
 * Carries a reward that knows how many designs it holds but not of which types. Config and reward
 * convert into each other with the same Amount. On replacement a type is drawn by weight for each
 * design, and equal draws are gathered into one DraftsReward per type. The info and view model
 * describe the reward while its types are still open.
 */
using Brightloom.Engine.Maths;
using Brightloom.Framework.Utils;
using Brightloom.Framework.Utils.Random;
using Brightloom.Vantra.Meta.Equipment.Materials;

namespace Brightloom.Vantra.Meta.Equipment.Rewards;

/// <summary>Some designs; of which types is decided when they are given.</summary>
public sealed record RandomDraftsReward(int Amount) : Reward, IItemReward
{
    public override RewardConfig CreateConfig() => new RandomDraftsRewardConfig { Amount = Amount };
}

[RewardConfig("RndDrafts")]
public sealed class RandomDraftsRewardConfig : RewardConfig
{
    public RandomDraftsRewardConfig()
    {
    }

    /// <summary>
    /// The subtype is accepted but dropped; the amount alone makes the reward.
    /// </summary>
    [CsvConfigConstructor]
    public RandomDraftsRewardConfig(string subtype, int amount) => Amount = amount;

    public int Amount { get; set; }

    public override Reward CreateReward() => new RandomDraftsReward(Amount);
}

[Config("random_draft_weights", typeof(RandomDraftsWeightConfig))]
public interface IRandomDraftsWeightConfig
{
    float WeightMod { get; }
}

/// <inheritdoc cref="IRandomDraftsWeightConfig"/>
public sealed class RandomDraftsWeightConfig : ConfigFile, IRandomDraftsWeightConfig
{
    public float WeightMod { get; set; } = 1;
}

/// <summary>Draws each design by itself: a type of which the player got few comes more often.</summary>
[Install]
internal sealed class RandomDraftsRewardReplacer(ILifetimeDraftsProvider lifetime, IRandomDraftsWeightConfig config)
    : TypedRewardReplacer<RandomDraftsReward>
{
    protected override IEnumerable<Reward> ReplaceInternal(RandomDraftsReward reward)
    {
        var map = new WeightedMap<EquipmentType>(new RandomSource(), GetWeights());
        // The collection is filled here, so the dice are rolled once however often the caller
        // walks through it. With an amount of 3, draws of Belt, Shoes, Belt give two rewards: 2
        // for Belt, 1 for Shoes. An amount of 0 gives none.
        return
        [
            .. Enumerable.Range(0, reward.Amount)
                .Select(_ => map.Get())
                .CountBy(type => type)
                .Select(drawn => new DraftsReward(drawn.Key, drawn.Value)),
        ];
    }

    /// <summary>
    /// Both counts get 1 added, so a type never received doesn't divide by zero. With 9 designs in
    /// total and WeightMod 1, a type received 4 times gets 10 / 5 = 2, so 2000; one received once
    /// gets 10 / 2 = 5, so 5000.
    /// </summary>
    internal IEnumerable<(EquipmentType Type, int Weight)> GetWeights() => EquipmentExtensions.AllTypes.Select(type =>
        (type, RandomWeight.Of((lifetime.TotalLifetimeDrafts + 1L) / (lifetime.GetLifeTimeAmountOf(type) + 1L) * config.WeightMod)));
}

[Install]
internal sealed class RandomDraftsRewardInfoProvider : TypedRewardInfoProvider<RandomDraftsReward>
{
    protected override RewardInfo GetViewModelForInternal(RandomDraftsReward reward) => new("name_draft_random", "desc_draft_random");
}

[Install]
internal sealed class RandomDraftsRewardViewModelProvider(IIconsProvider icons) : TypedRewardViewModelProvider<RandomDraftsReward, RewardViewModel>
{
    protected override RewardViewModel GetViewModelForInternal(RandomDraftsReward reward) =>
        new() { Icon = icons.GetIconFor("RndDrafts"), Description = $"x{reward.Amount}" };
}
