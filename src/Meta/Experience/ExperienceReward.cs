/*
 * Makes experience a kind of reward: the config creates the reward record, the processor adds its
 * amount to the player's experience, and the two providers supply what is shown for it. The record
 * and its config convert into each other by copying Amount alone.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Meta.Rewards.Presentation;

namespace Brightloom.Vantra.Meta.Experience;

/// <summary>Experience for the player's level.</summary>
public sealed record ExperienceReward(int Amount) : Reward
{
    protected internal override RewardSound Sound => RewardSound.Pair("exp_reward");

    public override RewardConfig CreateConfig() => new ExperienceRewardConfig { Amount = Amount };
}

[RewardConfig("Experience")]
public sealed class ExperienceRewardConfig : RewardConfig
{
    public ExperienceRewardConfig()
    {
    }

    /// <summary>
    /// The subtype is accepted because reward cells come as kind, which one and how many;
    /// experience has no variants, so it is dropped.
    /// </summary>
    [CsvConfigConstructor]
    public ExperienceRewardConfig(string subtype, int amount) => Amount = amount;

    public int Amount { get; set; }

    public override Reward CreateReward() => new ExperienceReward(Amount);
}

[Install]
internal sealed class ExperienceRewardProcessor(IPlayerExperience experience) : TypedRewardProcessor<ExperienceReward>
{
    /// <summary>
    /// The amount has counted by the time Add returns; its task only covers the showing, so giving
    /// the reward doesn't wait for it.
    /// </summary>
    protected override void ProcessInternal(ExperienceReward reward, RewardGivingType givingType) => experience.Add(reward.Amount).Forget();
}

[Install]
internal sealed class ExperienceRewardInfoProvider : TypedRewardInfoProvider<ExperienceReward>
{
    protected override RewardInfo GetViewModelForInternal(ExperienceReward reward) => new("name_exp", "desc_exp");
}

[Install]
internal sealed class ExperienceRewardViewModelProvider : TypedRewardViewModelProvider<ExperienceReward, RewardViewModel>
{
    protected override RewardViewModel GetViewModelForInternal(ExperienceReward reward) => new()
    {
        Description = $"x{new Amount(reward.Amount)}",
        Icon = "Drops/bead-3",
        ParticleAmount = 12,
    };
}

internal sealed class ExperienceRewardGoal : TypedRewardGoal<ExperienceReward>;
