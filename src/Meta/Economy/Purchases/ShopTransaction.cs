namespace Brightloom.Vantra.Meta.Economy.Purchases;

/// <summary>A price that was paid, and what it was paid for. A purchase with two prices is two transactions.</summary>
public sealed record ShopTransaction(
    IResolvedPrice ResolvedPrice, IRewardsMetadata Metadata, IReadOnlyList<Reward> ObtainedContent, IPurchasable Purchasable);
