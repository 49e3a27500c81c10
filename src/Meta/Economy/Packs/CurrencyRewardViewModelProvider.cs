/*
 * Describes a currency reward for the screen by its total after the modifiers of the moment, which
 * can differ from the base amount in the reward.
 */
using Brightloom.Framework.Utils.Icons;

namespace Brightloom.Vantra.Meta.Economy.Packs;

[Install]
internal sealed class CurrencyRewardViewModelProvider(ICurrencyPackFactory packs, IIconsProvider icons)
    : TypedRewardViewModelProvider<CurrencyPackReward, RewardViewModel>
{
    protected override RewardViewModel GetViewModelForInternal(CurrencyPackReward reward)
    {
        Currency total = packs.GetPack(reward.PackSummary).GetTotalValue();
        // The icon is looked up by the currency's Name, not its alias.
        return new RewardViewModel
        {
            Description = $"x{total.Amount}",
            Icon = icons.GetIconFor(total.Type.Name),
            ParticleAmount = 15,
            Grade = total.Type is HardCurrency ? RewardGrade.Epic : RewardGrade.Normal,
        };
    }
}
