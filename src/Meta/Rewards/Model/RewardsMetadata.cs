/*
 * A record compares by value, so packs can match on separately created metadata.
 */
namespace Brightloom.Vantra.Meta.Rewards.Model;

/// <inheritdoc cref="IRewardsMetadata"/>
public sealed record RewardsMetadata : IRewardsMetadata
{
    public bool PurchasedWithRealMoney { get; set; }

    public string? Source { get; set; }

    public string? SubSource { get; set; }
}
