using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Rewards.Views;

/// <summary>Fills the row, column or grid that it is on with the cells of rewards.</summary>
public sealed class RewardsPanel : Component
{
    private readonly List<RewardView> views = [];
    private int fillings;

    /// <summary>From one cell to the next where they appear one after the other.</summary>
    public float ShowDelay { get; init; } = 0.08f;

    /// <summary>Of each cell; null for the usual one.</summary>
    public float? CellSize { get; init; }

    /// <summary>The player has them already: the keyboard leads on, and only the pointer asks what they are.</summary>
    public bool AreGiven { get; init; }

    /// <summary>The cells, in the order of their rewards.</summary>
    public IReadOnlyList<RewardView> Views => views;

    [Inject]
    private IRewardViewModelProvider ViewModelProvider { get; set; } = null!;

    [Inject]
    private IRewardInfoPresenterRegistry Presenter { get; set; } = null!;

    [Inject]
    private ISoundProvider SoundProvider { get; set; } = null!;

    [Inject]
    private Waits Waits { get; set; } = null!;

    /// <summary>Shows these rewards instead of those before. A reward that can't be shown is logged and left out.</summary>
    /// <param name="animate">They pop up one after the other, each with a sound; the task ends after the last.</param>
    public async Task InitWith(IEnumerable<Reward> rewards, bool animate)
    {
        Clear();
        int filling = ++fillings;
        foreach (Reward reward in rewards)
        {
            TryAdd(reward);
        }

        if (!animate)
        {
            return;
        }

        // All have their places from the start, so none is pushed aside by the next.
        views.ForEach(view => view.Opacity = 0);
        foreach (RewardView view in views.ToArray())
        {
            SoundProvider.TryPlaySound("rewards_appear");
            _ = view.PopIn();
            await Waits.UnscaledSeconds(ShowDelay, Object.Lifetime);
            if (filling != fillings)
            {
                return;
            }
        }
    }

    public void Clear()
    {
        views.ForEach(view => view.Destroy());
        views.Clear();
    }

    private void TryAdd(Reward reward)
    {
        try
        {
            var view = new RewardView(reward, (RewardViewModel)ViewModelProvider.GetViewModelFor(reward)) { KeysPassBy = AreGiven };
            if (CellSize is { } size)
            {
                (view.Width, view.Height) = (size, size);
            }

            Presenter.Prepare(reward, view);
            views.Add(Object.Attach(view));
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Showing {reward}");
        }
    }
}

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

    /// <summary>It only explains itself.</summary>
    protected override int Appeal => -1;

    /// <summary>What a tap does, instead of what it did.</summary>
    public void SetRewardClick(Action action) => click = action;

    /// <summary>A tap goes through to what is behind, such as "Tap to go on".</summary>
    public void DisableRewardButton()
    {
        Interactable = false;
        BlocksInput = false;
    }
}
