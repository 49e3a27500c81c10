/*
 * Adds prices and two upgrade buttons to the object it sits on and buys levels for one item.
 * Refresh compares what the player has with the next price and sets texts, tones and the caption
 * of the second button; it runs on creation and after each successful tap. Both buttons lead to
 * Upgrade, which repeats TryUpgrade as long as asked and as long as the level rises, then
 * refreshes and tells the owner through the callback. If even the first try brings nothing, Notify
 * says why.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Equipment.Upgrades;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Equipment.Wardrobe;

/// <summary>Sells the next level of an item, or as many as the player can pay for. It is gone when there is none left.</summary>
/// <param name="upgraded">Called once for each tap that brought something.</param>
internal sealed class EquipmentUpgradePanel(IEquipmentItem item, Action upgraded) : Component
{
    private readonly TwoColoredText gold = new("", TextRoles.Value, Theme.Price.TooHigh);
    private readonly TwoColoredText designs = new("", TextRoles.Value, Theme.Price.TooHigh);
    private ActionButton next = null!;
    private ActionButton most = null!;

    [Inject]
    private IEquipmentUpgrader Upgrader { get; set; } = null!;

    [Inject]
    private IEquipmentUpgradeConfig Costs { get; set; } = null!;

    [Inject]
    private IEquipmentMaxLevelProvider MaxLevels { get; set; } = null!;

    [Inject]
    private IWallet Wallet { get; set; } = null!;

    [Inject]
    private IDraftsHolder Drafts { get; set; } = null!;

    [Inject]
    private IEquipmentIconsProvider Icons { get; set; } = null!;

    [Inject]
    private IReadOnlyList<INotEnoughCurrencyNotifier> Notifiers { get; set; } = [];

    [Inject]
    private IQuickPopUp PopUp { get; set; } = null!;

    [Inject]
    private ISoundProvider Sounds { get; set; } = null!;

    protected override void OnCreated()
    {
        Object.Attach(new Row(64)
        {
            Content =
            [
                new Row(10) { Content = [new Icon(SoftCurrency.Instance.Icon, 64), gold] },
                new Row(10) { Content = [new Icon(Icons.GetIconFor(item.Type, withBackground: true), 72), designs] },
            ],
        });
        // The second button starts with a blank caption, which Refresh replaces through its Label.
        Object.Attach(new Row(20)
        {
            Width = Length.Fill,
            Content =
            [
                next = new ActionButton(Localize.Key("equipment.upgrade"), () => Upgrade(toTheEnd: false).Forget(), "Wardrobe/raise") { Width = Length.Fill },
                most = new ActionButton(" ", () => Upgrade(toTheEnd: true).Forget()) { Width = Length.Fill },
            ],
        });
        // Comes last, as it writes to the texts and buttons made above.
        Refresh();
    }

    private void Refresh()
    {
        // No requirements means no further level to buy; the whole object goes, and nothing here
        // brings it back.
        if (Upgrader.GetUpgradeStatusFor(item).Requirements is not { } needed)
        {
            Object.Active = false;
            return;
        }

        // To the last button: rounded, a price just out of reach looks like what the player has.
        long ownGold = (long)Wallet.GetAmountOf<SoftCurrency>();
        int ownDesigns = Drafts.GetAmountOf(item.Type);
        // Gold was cut to whole coins above, so 99.8 against a price of 100 reads 99/100 and
        // counts as too little.
        gold.UpdateText($"{ownGold}/{needed.SoftNeeded}", ownGold < needed.SoftNeeded);
        designs.UpdateText($"{ownDesigns}/{needed.Designs}", ownDesigns < needed.Designs);
        // Only the tone changes, and Interactable is left alone: a tap without the means should
        // still reach Notify.
        next.Tone = most.Tone = ownGold < needed.SoftNeeded || ownDesigns < needed.Designs ? ButtonTone.Off : ButtonTone.Yes;
        int reachable = FindReachableLevel();
        // A level is named only if more than one step is in reach: from level 5, reaching 8 names
        // 8, while 6 or 5 gives the general caption.
        most.Label!.Text = reachable > item.Level + 1 ? Localize.Key("equipment.upgradeTo", reachable) : Localize.Key("equipment.upgradeMost");
    }

    /// <summary>How far the player's gold and designs go.</summary>
    private int FindReachableLevel()
    {
        // Plays the purchases through on copies, without buying. At level 5 with 250 gold and
        // prices of 100, 120 and 150 for the next steps, 150 and then 30 remain, the third step
        // fails, and the result is 7. Designs are counted down alongside, and whichever runs out
        // first ends it.
        double restGold = Wallet.GetAmountOf<SoftCurrency>();
        int restDesigns = Drafts.GetAmountOf(item.Type);
        int level = item.Level;
        while (level < MaxLevels.GetMaxLevelFor(item) && Costs.GetNeededResourcesFor(level) is { } cost)
        {
            restGold -= cost.SoftNeeded;
            restDesigns -= cost.Designs;
            // Leaves before the level is counted, so a step that can't be paid isn't included.
            if (restGold < 0 || restDesigns < 0)
            {
                break;
            }

            level++;
        }

        return level;
    }

    private async Task Upgrade(bool toTheEnd)
    {
        // Without a first level there is no sound, no refresh and no callback.
        if (!await TryUpgrade())
        {
            Notify();
            return;
        }

        // The condition does the work. Each round gains a level or ends the loop, and for the
        // single upgrade the check stops before a second try.
        while (toTheEnd && await TryUpgrade())
        {
        }

        Sounds.TryPlaySound("upgrade");
        Refresh();
        upgraded();
    }

    private async Task<bool> TryUpgrade()
    {
        // The upgrader changes the item itself, so a higher level afterwards is the sign of
        // success.
        int before = item.Level;
        await Upgrader.Upgrade(item);
        return item.Level > before;
    }

    /// <summary>Says what is missing.</summary>
    private void Notify()
    {
        // Asks for the status anew; a reason other than these two passes without a message.
        PossibleEquipmentUpgradeStatus status = Upgrader.GetUpgradeStatusFor(item);
        if (status.ResourcesStatus == UpgradeResourcesStatus.NotEnoughDesigns)
        {
            PopUp.Notify(Localize.Key("info.notEnough.drafts"));
        }
        else if (status.ResourcesStatus == UpgradeResourcesStatus.NotEnoughCurrency)
        {
            // Passes on the shortfall, not the price: 500 needed with 320 at hand gives 180.
            Notifiers.FindFor(SoftCurrency.Instance)?.NotifyAbout(status.Requirements!.SoftNeeded - Wallet.GetAmountOf<SoftCurrency>()).Forget();
        }
    }
}
