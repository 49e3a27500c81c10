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
