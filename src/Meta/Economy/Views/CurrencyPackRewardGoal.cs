using Brightloom.Vantra.Meta.Rewards.Presentation;

namespace Brightloom.Vantra.Meta.Economy.Views;

/// <summary>On the counter of a currency: rewards of it fly there.</summary>
public sealed class CurrencyPackRewardGoal(ICurrencyType type) : TypedRewardGoal<CurrencyPackReward>
{
    protected override bool IsGoalForInternal(CurrencyPackReward reward) => reward.PackSummary.CurrencyType == type;
}
