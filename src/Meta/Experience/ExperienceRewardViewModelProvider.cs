/*
 * Builds what is shown for an experience reward: an amount of 25 gives "x25", with the icon looked
 * up under "Exp" and 12 particles for any amount.
 */
using Brightloom.Framework.Utils.Icons;

namespace Brightloom.Vantra.Meta.Experience;

[Install]
internal sealed class ExperienceRewardViewModelProvider(IIconsProvider icons) : TypedRewardViewModelProvider<ExperienceReward, RewardViewModel>
{
    protected override RewardViewModel GetViewModelForInternal(ExperienceReward reward) => new()
    {
        Description = $"x{reward.Amount}",
        Icon = icons.GetIconFor("Exp"),
        ParticleAmount = 12,
    };
}
