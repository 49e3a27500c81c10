namespace Brightloom.Vantra.Meta.Rewards.Views;

/// <summary>Decides what a tap on the cell of some rewards does. Bind another one for a kind that has more to tell than a bubble holds.</summary>
public interface IRewardInfoPresenter : IHandler<Reward>
{
    bool CanPresent(Reward reward);

    void Prepare(Reward reward, RewardView view);

    bool IHandler<Reward>.CanProcess(Reward thing) => CanPresent(thing);
}

/// <summary>Lets the right <see cref="IRewardInfoPresenter"/> decide what a tap on a reward's cell does.</summary>
public interface IRewardInfoPresenterRegistry
{
    void Prepare(Reward reward, RewardView view);
}

/// <inheritdoc cref="IRewardInfoPresenterRegistry"/>
internal sealed class RewardInfoPresenter(IReadOnlyList<IRewardInfoPresenter> presenters) : IRewardInfoPresenterRegistry
{
    public void Prepare(Reward reward, RewardView view) => presenters.FindFor(reward)?.Prepare(reward, view);
}

/// <summary>A tap on any reward opens a bubble with its name and what it is good for.</summary>
internal sealed class BubbleInfoPresenter(IRewardInfoBubbleProvider bubbles, IRewardInfoProvider infos) : IRewardInfoPresenter
{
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
