using Newtonsoft.Json.Linq;

namespace Brightloom.Vantra.Meta.Rewards.Pending;

/// <summary>A stored reward that this build can't read. It is written back as it was, for a build that can.</summary>
internal sealed class UnknownRewardConfig(JToken json) : RewardConfig
{
    public JToken Json => json;

    public override Reward CreateReward() => throw new KeystaveException($"This build doesn't know the reward {json}");
}
