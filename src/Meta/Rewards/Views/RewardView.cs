namespace Brightloom.Vantra.Meta.Rewards.Views;

/// <summary>The cell of one reward. Rewards fly to their counters from the cells that show them.</summary>
public sealed class RewardView : Cell
{
    private Action? click;

    public RewardView(Reward reward, RewardViewModel viewModel)
        : base(viewModel.Icon, (int)viewModel.Grade, viewModel.Description ?? "")
    {
        Reward = reward;
        IsSingle = viewModel.IsSingle;
        Clicked += () => click?.Invoke();
    }

    public Reward Reward { get; }

    /// <summary>What a tap does, instead of what it did.</summary>
    public void SetRewardClick(Action action) => click = action;
}
