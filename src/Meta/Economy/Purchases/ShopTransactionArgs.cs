namespace Brightloom.Vantra.Meta.Economy.Purchases;

/// <summary>What is bought, and what the player gets for it. Without content the buyer acts on the answer of the shop.</summary>
/// <param name="MetadataGetter">Where it was bought, for reports.</param>
public sealed record ShopTransactionArgs(IPurchasable Purchasable, Func<IRewardsMetadata> MetadataGetter)
{
    /// <summary>Called once the price is paid, so it may draw the content by lot.</summary>
    public Func<Reward>? SingleContentGetter { get; init; }

    /// <summary>For more than one reward, in place of <see cref="SingleContentGetter"/>.</summary>
    public Func<IEnumerable<Reward>>? MultipleContentGetter { get; init; }

    /// <summary>How the player sees the content arrive: on the full screen, unless something else is said.</summary>
    public RewardGivingOptions RewardGivingOptions { get; init; } = RewardGivingOptions.FullScreen;

    public IReadOnlyList<Reward> GetContainedRewards() =>
        MultipleContentGetter is not null ? [.. MultipleContentGetter()]
        : SingleContentGetter is not null ? [SingleContentGetter()]
        : [];
}
