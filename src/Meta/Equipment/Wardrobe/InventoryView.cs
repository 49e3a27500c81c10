/*
 * Shows the player's items in a scrolling grid with buttons for sorting, merging and supplies, and
 * holds the base class for whatever follows the inventory. An InventoryFollower only marks itself
 * outdated when an event comes, and its next Update calls Refresh. InventoryView then filters and
 * sorts the items, and the list asks ShowItem to fill cells by their index. Changes of level skip
 * this and only redraw the cells. Events are joined in OnCreated and left in OnDestroyed, so
 * whoever overrides one of these must call the base.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.Tutorial;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Equipment.Merging;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Equipment.Upgrades;
using Keystave;

namespace Brightloom.Vantra.Meta.Equipment.Wardrobe;

/// <summary>Base of what shows the inventory: however many items come and go in one step, it is refreshed once.</summary>
public abstract class InventoryFollower : Component, IUpdated
{
    /// <summary>
    /// Starts out true, so the first Update does the first Refresh and OnCreated needn't.
    /// </summary>
    private bool isOutdated = true;

    [Inject]
    private IEquipmentInventoryEventsEmitter Inventory { get; set; } = null!;

    [Inject]
    private IMaterialsEventEmitter Materials { get; set; } = null!;

    public void Update(FrameClock clock)
    {
        if (isOutdated)
        {
            // Cleared before the call: if Refresh itself sets off a change, the mark survives and
            // the next Update refreshes again.
            isOutdated = false;
            Refresh();
        }
    }

    protected abstract void Refresh();

    /// <summary>
    /// Cheap to call many times: ten items removed between two updates still cost one Refresh.
    /// </summary>
    protected void RefreshSoon() => isOutdated = true;

    protected override void OnCreated()
    {
        Inventory.ItemAdded += OnAdded;
        Inventory.ItemRemoved += OnRemoved;
        Materials.MaterialsAmountChanged += OnMaterials;
    }

    /// <summary>
    /// Otherwise the emitters would go on holding and calling a component that is gone.
    /// </summary>
    protected override void OnDestroyed()
    {
        Inventory.ItemAdded -= OnAdded;
        Inventory.ItemRemoved -= OnRemoved;
        Materials.MaterialsAmountChanged -= OnMaterials;
    }

    /// <summary>
    /// Which item it was and why doesn't matter here, since Refresh reads everything anew.
    /// </summary>
    private void OnAdded(IEquipmentItem item, AddingType reason) => RefreshSoon();

    private void OnRemoved(IEquipmentItem item, RemovingType reason) => RefreshSoon();

    private void OnMaterials(MaterialsAmountChangedArgs change) => RefreshSoon();
}

/// <summary>All that the player owns and the hero doesn't wear, to look at, sort and merge.</summary>
public sealed class InventoryView : InventoryFollower
{
    private const float ButtonHeight = 116;

    /// <summary>One size for all buttons of the row, with room for long words.</summary>
    private static readonly TextStyle RowText = TextRoles.SmallValue with { Size = 34 };

    private readonly Label sortedBy = new("", RowText);
    /// <summary>
    /// In the order shown: a cell's index points into this list, so it and the Count of the scroll
    /// list must change together.
    /// </summary>
    private IReadOnlyList<IEquipmentItem> items = [];
    /// <summary>
    /// Asked for once per Refresh, so that filling a cell takes only a lookup.
    /// </summary>
    private HashSet<IEquipmentItem> mergeable = [];
    private ScrollList<MergeableItemView> list = null!;
    private Column empty = null!;
    /// <summary>
    /// Made in OnCreated, as it needs the injected Preferences.
    /// </summary>
    private StoredPreference<SortingType> sorting = null!;

    [Inject]
    private IInventory Inventory { get; set; } = null!;

    [Inject]
    private IInventoryViewFilter Filter { get; set; } = null!;

    [Inject]
    private IInventoryViewRefreshRequester Requests { get; set; } = null!;

    [Inject]
    private IEquipmentViewAlerter Alerter { get; set; } = null!;

    [Inject]
    private IPossibleMergesChecker Merges { get; set; } = null!;

    [Inject]
    private IEquipmentUpgradedEventEmitter Upgrades { get; set; } = null!;

    [Inject]
    private IEquipmentDeLeveledEventEmitter DeLevels { get; set; } = null!;

    [Inject]
    private Preferences Preferences { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        sorting = new StoredPreference<SortingType>(Preferences, "inventory.sorting", SortingType.ByQuality);
        // MergePossibleMark and MergeAllButton switch the Badge of their button without a null
        // check, so both buttons must be given one.
        Object.Attach(new Row(20)
        {
            Width = Length.Fill,
            Content =
            [
                new ActionButton(clicked: SwitchSorting)
                {
                    Width = Length.Share(0.9f),
                    Height = ButtonHeight,
                    Content = [new Icon("Icons/SortVariant", 44), sortedBy],
                },
                new ActionButton(Localize.Key("merge.open"), icon: "Wardrobe/sew")
                {
                    TextStyle = RowText,
                    Width = Length.Share(1.15f),
                    Height = ButtonHeight,
                    Badge = new Badge(),
                    Logic = [new WindowOpener<MergeWindow>(), new MergePossibleMark()],
                },
                new ActionButton(Localize.Key("merge.all"))
                {
                    TextStyle = RowText,
                    Width = Length.Fill,
                    Height = ButtonHeight,
                    Tone = ButtonTone.Yes,
                    Badge = new Badge(),
                    Logic = [new MergeAllButton()],
                },
                new ActionButton(icon: "Drops/draft") { Height = ButtonHeight, Logic = [new WindowOpener<SuppliesWindow>()] },
            ],
        });
        // The notice and the list share one place. The list makes its cells with the first
        // function and fills them through ShowItem.
        Object.Attach(new Element
        {
            Width = Length.Fill,
            Height = Length.Fill,
            Content =
            [
                empty = new Column(24)
                {
                    Content = [new Icon("Icons/Hanger", 150), new Label(Localize.Key("wardrobe.empty"), TextRoles.Name) { Width = 760, Wraps = true, LineSpacing = 1.1f }],
                },
                list = new ScrollList<MergeableItemView>(() => new MergeableItemView(ShowAbout) { Logic = [new TutorialAnchor("equipment")] }, ShowItem)
                {
                    Width = Length.Fill,
                    Height = Length.Fill,
                    Columns = 5,
                    CellLength = Theme.Cell.Size,
                    Spacing = 20,
                },
            ],
        });
        // Joined only after the list exists, because OnLevel uses it at once.
        Requests.RefreshRequested += RefreshSoon;
        Alerter.Alerting += RefreshSoon;
        Upgrades.ItemUpgraded += OnLevel;
        DeLevels.ItemDeLeveled += OnLevel;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Requests.RefreshRequested -= RefreshSoon;
        Alerter.Alerting -= RefreshSoon;
        Upgrades.ItemUpgraded -= OnLevel;
        DeLevels.ItemDeLeveled -= OnLevel;
    }

    protected override void Refresh()
    {
        items = [.. Inventory.Items.Where(item => !Filter.ShouldHide(item))];
        mergeable = [.. Merges.GetMergeableItems()];
        Sort();
        // Counts what the filter left, so the notice also appears when the player has items but
        // all of them are hidden.
        empty.Active = items.Count == 0;
    }

    /// <summary>
    /// Redraws the cells at once but doesn't sort: even by level, the order stays until the next
    /// Refresh.
    /// </summary>
    private void OnLevel(IEquipmentItem item) => list.Refresh();

    private void SwitchSorting()
    {
        // Goes round 0, 1, 2 and back to 0. The 3 is the number of sorting types and has to grow
        // with them.
        sorting.Value = (SortingType)(((int)sorting.Value + 1) % 3);
        RefreshSoon();
        // Jumps to the top without motion; the new order itself follows with the next Update.
        list.ScrollTo(0, seconds: 0);
    }

    /// <summary>
    /// Each case gives the ending of the caption's key and an order with two tie-breakers. By
    /// quality, two items of one grade go by slot, and within the slot the higher level comes
    /// first; full ties keep the order of the inventory. A value with no case throws.
    /// </summary>
    private void Sort()
    {
        (string name, IOrderedEnumerable<IEquipmentItem> sorted) = sorting.Value switch
        {
            SortingType.ByQuality => ("quality", items.OrderByDescending(item => item.Grade).ThenBy(item => item.Type).ThenByDescending(item => item.Level)),
            SortingType.BySlot => ("slot", items.OrderBy(item => item.Type).ThenByDescending(item => item.Grade).ThenByDescending(item => item.Level)),
            SortingType.ByLevel => ("level", items.OrderByDescending(item => item.Level).ThenByDescending(item => item.Grade).ThenBy(item => item.Type)),
            _ => throw new InvalidOperationException($"Nobody knows how to sort {sorting.Value}."),
        };
        sortedBy.Text = Localize.Key("button.equip.sort." + name);
        // The query runs only here, over the old list, and the field changes once the new one is
        // complete.
        items = [.. sorted];
        // Set after the items, so that no index handed to ShowItem can lie beyond them.
        list.Count = items.Count;
        list.Refresh();
    }

    private void ShowItem(MergeableItemView cell, int index)
    {
        cell.InitWith(items[index]);
        // Asked anew for each cell, unlike the possible merges, which come from the last Refresh.
        cell.IsAlerted = Alerter.IsAlerted(items[index]);
        cell.IsMergePossible = mergeable.Contains(items[index]);
    }

    /// <summary>
    /// The cast holds because the cells of this list are filled from equipment items only.
    /// </summary>
    private void ShowAbout(IMergeableItem item) => Windows.Open(new EquipmentInfoWindow.Options((IEquipmentItem)item));
}

/// <summary>What stands first in the inventory. The device remembers it: the names never change.</summary>
public enum SortingType
{
    /// <summary>
    /// SwitchSorting calculates with these numbers, so they must run from 0 without a gap.
    /// </summary>
    ByQuality = 0,
    BySlot = 1,
    ByLevel = 2,
}
