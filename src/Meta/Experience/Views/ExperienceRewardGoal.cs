/*
 * Closes the generic reward goal over ExperienceReward and adds no behaviour of its own.
 */
using Brightloom.Vantra.Meta.Rewards.Presentation;

namespace Brightloom.Vantra.Meta.Experience.Views;

internal sealed class ExperienceRewardGoal : TypedRewardGoal<ExperienceReward>;
