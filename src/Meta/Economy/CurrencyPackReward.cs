/*
 * Carries a currency reward from its config to the wallet and the screen. The config and the
 * reward turn into each other, and both hold only the base amount and the categories. The
 * processor and the view model provider each ask the pack factory for the total when they run, so
 * a modifier registered in between makes the shown and the granted amount differ.
 */
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Rewards.Presentation;
using Newtonsoft.Json;

namespace Brightloom.Vantra.Meta.Economy;

/// <summary>Some of a currency, with the bonuses of the moment at which it is granted.</summary>
/// <param name="IsRefund">It was spent before and no longer counts as spent.</param>
public sealed record CurrencyPackReward(CurrencyPackSummary PackSummary, bool IsRefund = false) : Reward
{
    protected internal override RewardSound Sound => PackSummary.CurrencyType.Sound;

    /// <summary>
    /// Writes the base amount and not the total, or modifiers would count twice once the reward is
    /// created again from the config.
    /// </summary>
    public override RewardConfig CreateConfig() =>
        new CurrencyPackRewardConfig(PackSummary.CurrencyType.Name, PackSummary.BaseAmount)
        {
            Categories = [.. PackSummary.Categories],
            IsRefund = IsRefund,
        };
}

[RewardConfig("Currency")]
public sealed class CurrencyPackRewardConfig : RewardConfig
{
    public CurrencyPackRewardConfig()
    {
    }

    [CsvConfigConstructor]
    public CurrencyPackRewardConfig(string currencyName, int amount) => (CurrencyName, Amount) = (currencyName, amount);

    [JsonProperty("categories")]
    public string[] Categories { get; init; } = [];

    /// <summary>Or its alias.</summary>
    [JsonProperty("currencyName")]
    public string CurrencyName { get; init; } = "";

    [JsonProperty("amount")]
    public int Amount { get; init; }

    /// <summary>The short way to write a single one of <see cref="Categories"/>.</summary>
    [JsonProperty("category")]
    public string? Category { get; init; }

    [JsonProperty("isRefund")]
    public bool IsRefund { get; init; }

    public override Reward CreateReward()
    {
        // Category counts only while Categories is empty; with neither, the empty array makes the
        // summary take the default category.
        string[] categories = Categories.Length > 0 || string.IsNullOrEmpty(Category) ? Categories : [Category];
        // An unknown currency name throws here, and CurrencyExt.Factory must be set by then.
        return new CurrencyPackReward(new CurrencyPackSummary(CurrencyExt.Of(Amount, CurrencyName), categories), IsRefund);
    }
}

[Install]
internal sealed class CurrencyPackRewardProcessor(IWallet wallet, ICurrencyPackFactory packs) : TypedRewardProcessor<CurrencyPackReward>
{
    protected override void ProcessInternal(CurrencyPackReward reward, RewardGivingType givingType)
    {
        // With a base of 50, a modifier of 20 per cent gives 60; a discount larger than the base
        // gives 0, not a debt.
        Currency total = packs.GetPack(reward.PackSummary).GetTotalValue();
        if (reward.IsRefund)
        {
            wallet.Refund(total, ResourceOrigin.Unknown);
        }
        else
        {
            wallet.Add(total, ResourceOrigin.Unknown);
        }
    }
}

[Install]
internal sealed class CurrencyPackRewardInfoProvider : TypedRewardInfoProvider<CurrencyPackReward>
{
    protected override RewardInfo GetViewModelForInternal(CurrencyPackReward reward)
    {
        // Without an alias the keys are the bare "name_" and "desc_".
        string? alias = reward.PackSummary.CurrencyType.Alias;
        return new RewardInfo("name_" + alias, "desc_" + alias);
    }
}

[Install]
internal sealed class CurrencyRewardViewModelProvider(ICurrencyPackFactory packs) : TypedRewardViewModelProvider<CurrencyPackReward, RewardViewModel>
{
    protected override RewardViewModel GetViewModelForInternal(CurrencyPackReward reward)
    {
        Currency total = packs.GetPack(reward.PackSummary).GetTotalValue();
        // The particles follow the total within 1 to 15: a total of 0 still sends 1, and 500 sends
        // 15.
        return new RewardViewModel
        {
            Description = $"x{total.Amount}",
            Icon = total.Type.Icon,
            ParticleAmount = (int)Math.Clamp((double)total.Amount, 1, 15),
            Grade = total.Type.Grade,
        };
    }
}

/// <summary>On the counter of a currency: rewards of it fly there.</summary>
public sealed class CurrencyPackRewardGoal(ICurrencyType type) : TypedRewardGoal<CurrencyPackReward>
{
    /// <summary>
    /// Compared by reference, so the goal must be made with the currency's SingleInstance, which is
    /// what the factory hands out.
    /// </summary>
    protected override bool IsGoalForInternal(CurrencyPackReward reward) => reward.PackSummary.CurrencyType == type;
}
