using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Meta.Experience;

namespace Brightloom.Vantra.Meta.Rewards.Presentation;

/// <summary>The usual show: rewards appear in a window of their own, or in cells that are there already, and fly to their counters.</summary>
public class FullScreenRewardsPresenter(IWindowBuilder windows, IRewardsAnimator animator, SceneHost scenes, Screen screen)
    : RewardsPresenter
{
    public override Priority Priority => Priority.High;

    protected IWindowBuilder Windows { get; } = windows;

    /// <summary>The key of what stands above the rewards.</summary>
    protected virtual string Title => "rewards.header";

    [Inject]
    private IPlayerExperience Experience { get; set; } = null!;

    public override Task<IReadOnlyList<Reward>> TryProcess(RewardsPresenterArgs args) =>
        args.GivingType == RewardGivingType.Silent ? Task.FromResult<IReadOnlyList<Reward>>([]) : base.TryProcess(args);

    protected override IEnumerable<Reward> GetRewardsToProcess(IReadOnlyList<Reward> rewards) => rewards;

    protected override Task Process(
        IReadOnlyList<Reward> rewards, Action<Reward> rewardProcessingCallback, RewardGivingType rewardGivingType, IRewardsMetadata metadata)
    {
        if (rewardGivingType != RewardGivingType.Animated)
        {
            return ShowInWindow(rewards, Title, rewardProcessingCallback);
        }

        FlyAndUnwrap(rewards, rewardProcessingCallback).Forget();
        return Task.CompletedTask;
    }

    /// <summary>What was a surprise until now is in no cell: it comes last, each piece large and with its name.</summary>
    private async Task FlyAndUnwrap(IReadOnlyList<Reward> rewards, Action<Reward> rewardProcessingCallback)
    {
        IReadOnlyList<RewardView> views = scenes.All<RewardView>();
        ILookup<bool, Reward> all = rewards.ToLookup(reward => reward.ShownName is not null && FindCell(reward, views) is null);
        await Fly([.. all[false]], views, rewardProcessingCallback);

        // A new level that has flown in is celebrated before.
        await Experience.WhenSeen();
        foreach (Reward surprise in all[true])
        {
            await ShowInWindow([surprise], surprise.ShownName!, rewardProcessingCallback);
        }
    }

    /// <summary>Over when the window closes, so that whoever has more to show can go on while these fly.</summary>
    private async Task ShowInWindow(IReadOnlyList<Reward> rewards, string title, Action<Reward> rewardProcessingCallback)
    {
        RewardsWindow window = Windows.Open(new RewardsWindow.Options(rewards, title));
        await window.WaitForClosing();
        Fly(rewards, window.Views, rewardProcessingCallback).Forget();
    }

    private Task Fly(IReadOnlyList<Reward> rewards, IReadOnlyList<RewardView> views, Action<Reward> rewardProcessingCallback) =>
        animator.Animate(rewards, reward => PlaceOf(reward, views), rewardProcessingCallback);

    private Vector2 PlaceOf(Reward reward, IReadOnlyList<RewardView> views) =>
        FindCell(reward, views) is { Exists: true } view ? view.BoundsOnCanvas().Center : screen.Units / 2;

    private static RewardView? FindCell(Reward reward, IReadOnlyList<RewardView> views) =>
        views.FirstOrDefault(view => ReferenceEquals(view.Reward, reward));
}

/// <summary>What the player gets, from wherever it comes.</summary>
internal sealed class RewardsWindow(Screen screen, IPictures pictures) : RewardsShow<RewardsWindow.Options>(screen, pictures)
{
    protected override IReadOnlyList<Reward> Rewards => WindowOptions.Rewards;

    protected override string Title => Localize.Key(WindowOptions.Title);

    public sealed record Options(IReadOnlyList<Reward> Rewards, string Title) : IWindowOptions<RewardsWindow>;
}
