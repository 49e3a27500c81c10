using Brightloom.Vantra.Meta.Rewards.Presentation;

namespace Brightloom.Vantra.Meta.Energy.Views;

/// <summary>On the counter of the lobby.</summary>
public sealed class EnergyRewardGoal : TypedRewardGoal<EnergyReward>;
