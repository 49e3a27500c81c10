/*
 * Describes every experience reward by the same name_exp and desc_exp, whatever its amount.
 */
namespace Brightloom.Vantra.Meta.Experience;

[Install]
internal sealed class ExperienceRewardInfoProvider : TypedRewardInfoProvider<ExperienceReward>
{
    protected override RewardInfo GetViewModelForInternal(ExperienceReward reward) => new("name_exp", "desc_exp");
}
