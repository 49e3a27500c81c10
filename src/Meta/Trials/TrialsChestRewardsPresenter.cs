using System.Globalization;
using Brightloom.Engine.Drawing;
using Brightloom.Vantra.Meta.Rewards.Presentation;
using Brightloom.Vantra.Meta.Storefront.Chests;

namespace Brightloom.Vantra.Meta.Trials;

/// <summary>Opens the chest that a trial guards, for grants that ask for it; their sub-source is the number of the trial.</summary>
public sealed class TrialsChestRewardsPresenter(IWindowBuilder windows, IRewardsAnimator animator, SceneHost scenes, Screen screen)
    : TypedChestRewardsPresenter(windows, animator, scenes, screen)
{
    /// <param name="difficulty">From 0.</param>
    public static string PictureOf(int difficulty) => $"Trials/chest-{difficulty + 1}";

    protected override string PictureOf(string box) => PictureOf(TrialsBattleMode.DifficultyOf(int.Parse(box, CultureInfo.InvariantCulture)));
}
