using Brightloom.Engine;

namespace Brightloom.Vantra.Meta.Rewards.Info;

/// <summary>A tap on any reward opens a bubble with its name and what it is good for.</summary>
internal sealed class BubbleInfoPresenter(IRewardInfoBubbleProvider bubbles, IRewardInfoProvider infos) : IRewardInfoPresenter
{
    public Priority Priority => Priority.Simple;

    public bool CanPresent(Reward reward) => true;

    public void Prepare(Reward reward, RewardView view) => view.SetRewardClick(() => Present(reward, view));

    private void Present(Reward reward, RewardView view)
    {
        if (infos.GetInfoFor(reward) is { } info)
        {
            bubbles.Show(Localize.Key(info.LocalizationNameKey), Localize.Key(info.LocalizationDescriptionKey, info.ExtraParams), view);
        }
        else
        {
            Log.Error($"Can't find localization for {reward.GetType().Name} reward");
        }
    }
}
