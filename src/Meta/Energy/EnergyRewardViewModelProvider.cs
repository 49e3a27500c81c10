/*
 * Turns an energy reward into what the screen shows: icon, amount and particles.
 */
using Brightloom.Framework.Utils.Icons;

namespace Brightloom.Vantra.Meta.Energy;

[Install]
internal sealed class EnergyRewardViewModelProvider(IIconsProvider icons) : TypedRewardViewModelProvider<EnergyReward, RewardViewModel>
{
    /// <summary>
    /// An amount of 1 counts as single; particles stop at 5, so 20 energy still shows 5.
    /// </summary>
    protected override RewardViewModel GetViewModelForInternal(EnergyReward reward) => new()
    {
        Icon = icons.GetIconFor("Energy"),
        IsSingle = reward.Amount == 1,
        Description = $"x{reward.Amount}",
        ParticleAmount = Math.Min(reward.Amount, 5),
    };
}
