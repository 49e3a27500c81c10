using Brightloom.Vantra.Meta.Rewards.Kinds;
using Brightloom.Vantra.Meta.Rewards.Model;
using Keystave.Modules;

namespace Brightloom.Vantra.Meta.Experience;

[Install]
internal sealed class ExperienceRewardInfoProvider : TypedRewardInfoProvider<ExperienceReward>
{
    protected override RewardInfo GetViewModelForInternal(ExperienceReward reward) => new("name_exp", "desc_exp");
}
