/*
 * Takes designs of one type from a config to the player's holder. The config creates the reward,
 * and the reward can create an equal config again. Once it is given, the processor adds the whole
 * amount to the drafts, while the two providers supply the texts and the picture and change
 * nothing.
 */
using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Rewards.Presentation;

namespace Brightloom.Vantra.Meta.Equipment.Rewards;

/// <summary>Designs of one type.</summary>
public sealed record DraftsReward(EquipmentType EquipType, int Amount) : Reward, IItemReward
{
    protected internal override RewardSound Sound => RewardSound.Pair("eqp_reward");

    public override RewardConfig CreateConfig() => new DesignsRewardConfig { EquipType = EquipType, Amount = Amount };
}

[RewardConfig("Designs")]
public sealed class DesignsRewardConfig : RewardConfig
{
    public DesignsRewardConfig()
    {
    }

    /// <summary>
    /// The subtype has to be the name of an EquipmentType in its exact case: Enum.Parse throws on
    /// an unknown one, so a bad row fails here and not when the reward is given.
    /// </summary>
    [CsvConfigConstructor]
    public DesignsRewardConfig(string subtype, int amount) => (EquipType, Amount) = (Enum.Parse<EquipmentType>(subtype), amount);

    public EquipmentType EquipType { get; set; }

    public int Amount { get; set; }

    public override Reward CreateReward() => new DraftsReward(EquipType, Amount);
}

[Install]
internal sealed class DraftsRewardProcessor(IDraftsHolder drafts) : TypedRewardProcessor<DraftsReward>
{
    protected override void ProcessInternal(DraftsReward reward, RewardGivingType givingType) => drafts.Add(reward.EquipType, reward.Amount);
}

[Install]
internal sealed class DraftsRewardInfoProvider : TypedRewardInfoProvider<DraftsReward>
{
    protected override RewardInfo GetViewModelForInternal(DraftsReward reward)
    {
        string? type = reward.EquipType.ReadableShortcut();
        return new RewardInfo("name_draft_" + type, "desc_draft_" + type);
    }
}

[Install]
internal sealed class DraftsRewardViewModelProvider(IEquipmentIconsProvider icons) : TypedRewardViewModelProvider<DraftsReward, RewardViewModel>
{
    /// <summary>
    /// The label shows the true amount, but the particles stay between 1 and 5: 3 designs give 3,
    /// 40 give 5.
    /// </summary>
    protected override RewardViewModel GetViewModelForInternal(DraftsReward reward) => new()
    {
        Icon = icons.GetIconFor(reward.EquipType, withBackground: true),
        Description = $"x{reward.Amount}",
        ParticleAmount = Math.Clamp(reward.Amount, 1, 5),
    };
}

/// <summary>Where new designs go: on the tab of the wardrobe.</summary>
public sealed class DesignsRewardGoal : TypedRewardGoal<DraftsReward>;
