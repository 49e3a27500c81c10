namespace Brightloom.Vantra.Meta.Rewards.Model;

/// <summary>Where a grant comes from.</summary>
public interface IRewardsMetadata
{
    bool PurchasedWithRealMoney { get; }

    /// <summary>The feature that grants, such as "episode".</summary>
    string? Source { get; }

    /// <summary>What it was there, such as the number of the episode.</summary>
    string? SubSource { get; }
}
