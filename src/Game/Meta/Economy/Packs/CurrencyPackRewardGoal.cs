/*
 * Accepts rewards of its own currency alone. Currencies are compared by reference, so both sides
 * must hold the same instance.
 */
using Brightloom.Vantra.Meta.Rewards.Presentation;

namespace Brightloom.Vantra.Meta.Economy.Packs;

/// <summary>On the counter of a currency.</summary>
public sealed class CurrencyPackRewardGoal(ICurrencyType currency) : TypedRewardGoal<CurrencyPackReward>
{
    protected override bool IsGoalForInternal(CurrencyPackReward reward) => reward.PackSummary.CurrencyType == currency;
}
