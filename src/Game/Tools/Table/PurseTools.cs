/*
 * Changes the player's belongings through the game's own wallet and rewarder. PurseTools stacks
 * one CurrencyDebugPanel for each listed currency, then a button for a mixed set of rewards and
 * one that resets the local save. Each panel keeps its own amount to add, which the step buttons
 * change and the preferences remember. The panels give silently, the mixed set in full screen.
 */
using Brightloom.Engine.Resources;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Tools.Launcher;

namespace Brightloom.Vantra.Tools.Table;

/// <summary>Makes the player rich or poor, or somebody who has never played.</summary>
internal sealed class PurseTools : Column
{
    private static readonly RewardsMetadata Metadata = new() { Source = "debug" };

    public PurseTools(IWallet wallet, IRewarder rewarder, Preferences preferences, ILocalSaveResetter save)
        : base(16)
    {
        // A currency added here gets its panel without further code, but needs a Name of its own,
        // as the stored amount is filed under it.
        ICurrencyType[] currencies =
        [
            SoftCurrency.Instance, HardCurrency.Instance, RevivalCoin.Instance, Atom.Instance, SilverKey.Instance, GoldKey.Instance,
        ];
        Width = Length.Fill;
        Content =
        [
            .. currencies.Select(currency => new CurrencyDebugPanel(currency, wallet, rewarder, preferences)),
            new ActionButton("A bit of everything", GiveRewards, "Ui/chest") { Width = Length.Fill },
            new ActionButton("Forget this player and quit", save.Reset) { Width = Length.Fill, Tone = ButtonTone.No },
        ];

        void GiveRewards() => rewarder.GiveRewards(
            [
                new CurrencyPackReward(new CurrencyPackSummary(CurrencyExt.Of<SoftCurrency>(1500), "debug")),
                new CurrencyPackReward(new CurrencyPackSummary(CurrencyExt.Of<HardCurrency>(1100), "debug")),
                new EquipmentReward("good.ar.001"),
                new EquipmentReward("exc1.gl.005"),
                new RandomDraftsReward(100),
                new EnergyReward(3),
                new ExperienceReward(250),
            ],
            RewardGivingOptions.FullScreen,
            Metadata);
    }
}

/// <summary>What the player has of one currency: gives as much as wanted, in steps of ten times more or less, or takes all.</summary>
internal sealed class CurrencyDebugPanel : Row
{
    /// <summary>
    /// Also keeps the step within an int: the largest product before the limit is 10,000,000.
    /// </summary>
    private const int MaxAmountToAdd = 1_000_000;

    private readonly ICurrencyType currency;
    private readonly Preferences preferences;
    private readonly Label amountText = new("", TextRoles.Value) { Width = 130 };
    private int currentAmount;

    public CurrencyDebugPanel(ICurrencyType currency, IWallet wallet, IRewarder rewarder, Preferences preferences)
        : base(12)
    {
        (this.currency, this.preferences) = (currency, preferences);
        var purse = new Purse(currency.Icon, "") { Width = Length.Fill };
        purse.Add(new CurrencyIndicator(currency));
        Width = Length.Fill;
        // Minus divides by ten but stops at 1, since from 0 no multiplication would lead up again:
        // 100, 10, 1, 1. Plus stops at the maximum.
        Content =
        [
            purse,
            Small("-", () => SetAmount(Math.Max(currentAmount / 10, 1))),
            amountText,
            Small("+", () => SetAmount(Math.Min(currentAmount * 10, MaxAmountToAdd))),
            new ActionButton("Add", AddCurrent) { Tone = ButtonTone.Call },
            Small("0", Reset),
        ];
        // Comes after the fields are set, because Key reads the currency. The first time, the
        // amount is 100.
        SetAmount((int)preferences.GetFloat(Key, 100));

        void AddCurrent()
        {
            // Reads the amount at the click, so it is the one that the row shows.
            var reward = new CurrencyPackReward(new CurrencyPackSummary(new Currency(currentAmount, currency)));
            rewarder.GiveReward(reward, RewardGivingOptions.Silent, new RewardsMetadata { Source = "debug" });
        }

        // Spends exactly what the wallet holds at the click, which leaves nothing.
        void Reset() => wallet.Spend(new Currency(wallet.GetAmountOf(currency), currency));
    }

    private string Key => "currency_debug_" + currency.Name;

    private static ActionButton Small(string text, Action clicked) => new(text, clicked) { Width = 100, MinSize = default };

    private void SetAmount(int amount)
    {
        currentAmount = amount;
        // Stored as a float, which holds whole numbers up to the maximum exactly.
        preferences.Set(Key, (float)amount);
        amountText.Text = new Amount(amount).ToString();
    }
}
