namespace Brightloom.Vantra.Meta.Rewards.Model;

/// <summary>How a grant is shown.</summary>
/// <param name="CustomPresenterType">The class of the presenter, with <see cref="RewardGivingType.Custom"/> only.</param>
public sealed record RewardGivingOptions(RewardGivingType Type, Type? CustomPresenterType = null)
{
    public static RewardGivingOptions Silent => new(RewardGivingType.Silent);

    public static RewardGivingOptions FullScreen => new(RewardGivingType.FullScreen);

    public static RewardGivingOptions Animated => new(RewardGivingType.Animated);

    public static RewardGivingOptions WithCustomPresenter<T>()
        where T : IRewardsPresenter => new(RewardGivingType.Custom, typeof(T));
}

/// <summary>How the player sees a grant.</summary>
public enum RewardGivingType
{
    /// <summary>Not at all: the rewards are there at once.</summary>
    Silent,

    /// <summary>In a window of their own, from which they fly to their counters.</summary>
    FullScreen,

    /// <summary>They fly from the cells that show them already.</summary>
    Animated,

    /// <summary>As a presenter decides that the options name.</summary>
    Custom,
}

/// <summary>Where a grant comes from.</summary>
public interface IRewardsMetadata
{
    bool PurchasedWithRealMoney { get; }

    /// <summary>The feature that grants, such as "episode".</summary>
    string? Source { get; }

    /// <summary>What it was there, such as the number of the episode.</summary>
    string? SubSource { get; }
}

/// <inheritdoc cref="IRewardsMetadata"/>
public sealed record RewardsMetadata : IRewardsMetadata
{
    public bool PurchasedWithRealMoney { get; set; }

    public string? Source { get; set; }

    public string? SubSource { get; set; }
}
