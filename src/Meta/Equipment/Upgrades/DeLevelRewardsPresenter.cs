using Brightloom.Engine.Drawing;
using Brightloom.Vantra.Meta.Rewards.Presentation;

namespace Brightloom.Vantra.Meta.Equipment.Upgrades;

/// <summary>Says that it gives back what the player had spent. Only for grants that name it.</summary>
internal sealed class DeLevelRewardsPresenter(IWindowBuilder windows, IRewardsAnimator animator, SceneHost scenes, Screen screen)
    : FullScreenRewardsPresenter(windows, animator, scenes, screen)
{
    public override Priority Priority => Priority.Low;

    protected override string Title => "refund.header";
}
