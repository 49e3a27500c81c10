/*
 * Closes the generic reward goal over ExperienceReward and adds no members of its own.
 */
using Brightloom.Vantra.Meta.Rewards.Presentation;

namespace Brightloom.Vantra.Meta.Experience;

internal sealed class ExperienceRewardGoal : TypedRewardGoal<ExperienceReward>;
