/*
 * Gives the player one piece of equipment, named by an exact id or drawn from a pattern. A pattern
 * has to go through the replacer first, which turns it into a reward with an exact id; the
 * processor then makes that item and puts it into the inventory. Until the draw, the texts and the
 * icon are general ones, since the item isn't known. After it, they follow from the grade and type
 * in the id.
 */
using Brightloom.Framework.Utils.Random;
using Brightloom.Framework.Utils;
using Brightloom.Vantra.Meta.Rewards.Presentation;

namespace Brightloom.Vantra.Meta.Equipment.Rewards;

/// <summary>A reward that is a thing, not a currency.</summary>
public interface IItemReward
{
    int Amount { get; }
}

/// <summary>One item.</summary>
/// <param name="EquipId">Its id, or a pattern such as "norm.*.*": then it is any one of those.</param>
public sealed record EquipmentReward(string EquipId) : Reward, IItemReward
{
    public int Amount => 1;

    public bool IsWildCard => EquipId.Contains('*');

    protected internal override RewardSound Sound => RewardSound.Pair("eqp_reward");

    /// <summary>
    /// Null for a pattern, which has no single type and set to name yet.
    /// </summary>
    protected internal override string? ShownName => IsWildCard ? null : EquipmentExtensions.GetTypeAndSet(EquipId);

    public override RewardConfig CreateConfig() => new EquipmentRewardConfig { EquipId = EquipId };
}

[RewardConfig("Equipment")]
public sealed class EquipmentRewardConfig : RewardConfig
{
    public EquipmentRewardConfig()
    {
    }

    /// <summary>
    /// The amount has no effect, as this reward is one item: a row with 3 still gives one.
    /// </summary>
    [CsvConfigConstructor]
    public EquipmentRewardConfig(string subtype, int amount) => EquipId = subtype;

    public string EquipId { get; set; } = "";

    public override Reward CreateReward() => new EquipmentReward(EquipId);
}

/// <summary>Draws the item that a pattern stands for.</summary>
[Install]
internal sealed class EquipmentRewardReplacer(IEquipmentRegistry registry) : TypedRewardReplacer<EquipmentReward>
{
    protected override bool CanReplaceInternal(EquipmentReward reward) => reward.IsWildCard;

    /// <summary>
    /// The drawn id has no asterisk, so CanReplaceInternal turns the new reward down and it isn't
    /// drawn again.
    /// </summary>
    protected override IEnumerable<Reward> ReplaceInternal(EquipmentReward reward) =>
        [new EquipmentReward(registry.GetEquipmentIdsByPattern(reward.EquipId).ToArray().RandomElement())];
}

[Install]
internal sealed class EquipmentRewardProcessor(IInventory inventory, IEquipmentFactory factory) : TypedRewardProcessor<EquipmentReward>
{
    /// <summary>
    /// The id is used as it stands, so it must be an exact one by now. The item starts at level 1.
    /// </summary>
    protected override void ProcessInternal(EquipmentReward reward, RewardGivingType givingType) =>
        inventory.Add(factory.Prepare(reward.EquipId, 1), AddingType.Reward);
}

[Install]
internal sealed class EquipmentRewardInfoProvider : TypedRewardInfoProvider<EquipmentReward>
{
    protected override RewardInfo GetViewModelForInternal(EquipmentReward reward)
    {
        // Leaves before the parsing below, because a pattern such as "norm.*.*" has no type to
        // read.
        if (reward.IsWildCard)
        {
            return new RewardInfo("name_random_eqpt", "desc_random_eqpt");
        }

        // The arms must go from the highest grade down, as the first match wins. Steps share the
        // texts of their main grade: EpicPlus3 is below Legendary but above Epic, so it gives
        // "epc". Grades under Excellent have no steps and use their own shortcut.
        string grade = EquipmentExtensions.ParseGrade(reward.EquipId) switch
        {
            >= EquipmentGrade.Legendary => "leg",
            >= EquipmentGrade.Epic => "epc",
            >= EquipmentGrade.Excellent => "exc",
            var lower => lower.Shortcut()!,
        };
        string kind = $"{grade}_{EquipmentExtensions.ParseType(reward.EquipId).ReadableShortcut()}";
        return new RewardInfo("name_" + kind, "desc_" + kind);
    }
}

[Install]
internal sealed class EquipmentRewardViewModelProvider(IEquipmentIconsProvider equipment, IIconsProvider icons)
    : TypedRewardViewModelProvider<EquipmentReward, RewardViewModel>
{
    /// <summary>
    /// Excellent and Epic, with their steps, share RewardGrade.Epic. Unlike the texts, the grade is
    /// parsed for patterns too.
    /// </summary>
    protected override RewardViewModel GetViewModelForInternal(EquipmentReward reward) => new()
    {
        Icon = reward.IsWildCard ? icons.GetIconFor("RndEquip") : equipment.GetIconFor(reward.EquipId),
        IsSingle = true,
        Grade = EquipmentExtensions.ParseGrade(reward.EquipId) switch
        {
            >= EquipmentGrade.Legendary => RewardGrade.Legendary,
            >= EquipmentGrade.Excellent => RewardGrade.Epic,
            EquipmentGrade.Better => RewardGrade.Better,
            EquipmentGrade.Good => RewardGrade.Good,
            _ => RewardGrade.Normal,
        },
    };
}

/// <summary>An item that the player will own can be looked at in the wardrobe: its cell only shows it.</summary>
internal sealed class EquipmentRewardInfoPresenter : IRewardInfoPresenter
{
    public Priority Priority => Priority.High;

    /// <summary>
    /// Turns patterns down, as there is no particular item to look at yet.
    /// </summary>
    public bool CanPresent(Reward reward) => reward is EquipmentReward { IsWildCard: false };

    public void Prepare(Reward reward, RewardView view) => view.DisableRewardButton();
}

[Install]
internal sealed class EquipmentRewardsInstaller : ModuleInstaller
{
    /// <summary>
    /// The presenter has no Install attribute of its own, so it is registered here.
    /// </summary>
    public override void Install(IServicesRegistry services) =>
        services.Add<IRewardInfoPresenter>().ImplementedBy<EquipmentRewardInfoPresenter>().AsSingleton();
}

/// <summary>Where new items go: on the tab of the wardrobe.</summary>
public sealed class EquipmentRewardGoal : TypedRewardGoal<EquipmentReward>;
