/*
 * Carries revival coins as a reward from config to wallet and screen. The config creates the
 * reward and the reward can create its config again, with Amount as all that passes between them.
 * Once given, the processor adds the amount to the wallet, while the other providers supply its
 * texts and looks.
 */
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Rewards.Presentation;

namespace Brightloom.Vantra.Meta.Progression;

public sealed record RevivalCoinReward(int Amount) : Reward
{
    public override RewardConfig CreateConfig() => new RevivalCoinRewardConfig { Amount = Amount };
}

[RewardConfig("revival_coin")]
public sealed class RevivalCoinRewardConfig : RewardConfig
{
    public RevivalCoinRewardConfig()
    {
    }

    /// <summary>
    /// The subtype is accepted but dropped, as only the amount matters here.
    /// </summary>
    [CsvConfigConstructor]
    public RevivalCoinRewardConfig(string subtype, int amount) => Amount = amount;

    public int Amount { get; set; }

    public override Reward CreateReward() => new RevivalCoinReward(Amount);
}

[Install]
internal sealed class RevivalCoinRewardProcessor(IWallet wallet) : TypedRewardProcessor<RevivalCoinReward>
{
    protected override void ProcessInternal(RevivalCoinReward reward, RewardGivingType givingType) =>
        wallet.Add(CurrencyExt.Of<RevivalCoin>(reward.Amount), ResourceOrigin.Unknown);
}

[Install]
internal sealed class RevivalCoinRewardInfoProvider : TypedRewardInfoProvider<RevivalCoinReward>
{
    protected override RewardInfo GetViewModelForInternal(RevivalCoinReward reward) => new("name_revival_coin", "desc_revival_coin");
}

[Install]
internal sealed class RevivalCoinRewardViewModelProvider : TypedRewardViewModelProvider<RevivalCoinReward, RewardViewModel>
{
    /// <summary>
    /// An amount of 8 reads "x8" but sends out 5 particles, the cap; 3 sends 3.
    /// </summary>
    protected override RewardViewModel GetViewModelForInternal(RevivalCoinReward reward) => new()
    {
        Icon = RevivalCoin.Instance.Icon,
        IsSingle = reward.Amount == 1,
        Description = $"x{reward.Amount}",
        ParticleAmount = Math.Min(reward.Amount, 5),
    };
}

/// <summary>On what is lit with them, as nothing counts them before the hero needs one.</summary>
public sealed class RevivalCoinRewardGoal : RewardGoal
{
    /// <summary>
    /// Coins also come as a currency pack, as in the stage's rewards, so both forms must match.
    /// </summary>
    public override bool IsGoalFor(Reward reward) =>
        reward is RevivalCoinReward or CurrencyPackReward { PackSummary.CurrencyType: RevivalCoin };
}
