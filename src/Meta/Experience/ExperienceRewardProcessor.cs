/*
 * Adds a granted reward's amount to the player's experience at once, without waiting for the level
 * bar or celebrations.
 */
using Brightloom.Engine.Tasks;

namespace Brightloom.Vantra.Meta.Experience;

[Install]
internal sealed class ExperienceRewardProcessor(IPlayerExperience experience) : TypedRewardProcessor<ExperienceReward>
{
    protected override void ProcessInternal(ExperienceReward reward, RewardGivingType givingType) => experience.Add(reward.Amount).Forget();
}
