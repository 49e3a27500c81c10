/*
 * Lets the player put a single merge together by hand. MergeTable keeps the state: a recipe, null
 * until a primary item is chosen, and the parts chosen so far. Tap, TakeBack and Reset change it
 * and end in Show, which draws places, description, button and list from it. Merge passes the
 * choice to the merger, opens the success window and then gives refunds, while the inventory's
 * events make the table start over. MergedItemDescription also serves the success window.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Equipment.Merging;
using Brightloom.Vantra.Meta.Equipment.Upgrades;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Equipment.Wardrobe;

/// <summary>Where the player merges by hand: first the item that is to get better, then what it takes.</summary>
internal sealed class MergeWindow : Window
{
    protected override Element Build() => new WindowPanel(Localize.Key("merge.header"), Close)
    {
        Content = [new Column(22) { Width = Length.Fill, Logic = [new MergeTable()] }],
    };

    protected override void OnBackgroundClick() => Close();
}

/// <summary>On the button that opens the <see cref="MergeWindow"/>: its badge says that there is something to merge.</summary>
internal sealed class MergePossibleMark : InventoryFollower
{
    [Inject]
    private IPossibleMergesChecker Merges { get; set; } = null!;

    /// <summary>
    /// Must sit on an ActionButton that has a Badge.
    /// </summary>
    protected override void Refresh() => ((ActionButton)Object).Badge!.Active = Merges.HasPossibleMerges();
}

/// <summary>
/// The places for one merge, and below them everything that can take part in one: items, and each unit of a material. Once
/// there is a primary item, only what its recipe takes can be chosen. Any change of the inventory begins anew.
/// </summary>
internal sealed class MergeTable : InventoryFollower
{
    private const float ListHeight = 700;
    private readonly MergePlace primaryPlace = new();
    /// <summary>
    /// Holds the chosen parts by index: the first part lies in the first place. A recipe for one
    /// part hides the second place.
    /// </summary>
    private readonly MergePlace[] partPlaces = [new(), new()];
    private readonly MergePlace goalPlace = new();
    private readonly MergedItemDescription description = new();
    /// <summary>
    /// In the order chosen. It can't outgrow the recipe, as CanBeChosen refuses everything once the
    /// count is reached.
    /// </summary>
    private readonly List<IMergeableItem> parts = [];
    /// <summary>
    /// What the list shows, in its order; ShowItem looks up cells by index here.
    /// </summary>
    private List<IMergeableItem> all = [];
    private HashSet<IMergeableItem> mergeable = [];
    /// <summary>
    /// Decides what a tap means: while null it picks the primary item, afterwards a part.
    /// </summary>
    private MergeRequirements? recipe;
    private ScrollList<MergeableItemView> list = null!;
    private ActionButton mergeButton = null!;
    private Label hint = null!;

    [Inject]
    private IInventory Inventory { get; set; } = null!;

    [Inject]
    private IMaterialsHolder Materials { get; set; } = null!;

    [Inject]
    private IMaterialFactory MaterialFactory { get; set; } = null!;

    [Inject]
    private IMergeableItemContainer Container { get; set; } = null!;

    [Inject]
    private IPossibleMergesChecker Merges { get; set; } = null!;

    [Inject]
    private IMergeRequirementsProvider Recipes { get; set; } = null!;

    [Inject]
    private IEquipmentMerger Merger { get; set; } = null!;

    [Inject]
    private IEquipmentDeLeveler DeLeveler { get; set; } = null!;

    [Inject]
    private IEquipmentStatsProvider Stats { get; set; } = null!;

    [Inject]
    private IEquipmentMaxLevelProvider MaxLevels { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    [Inject]
    private ISoundProvider Sounds { get; set; } = null!;

    private bool IsReady => recipe is not null && parts.Count == recipe.Count;

    protected override void OnCreated()
    {
        base.OnCreated();
        // A tap on the primary item drops the whole choice, not just that item.
        primaryPlace.Tapped = Reset;
        for (int i = 0; i < partPlaces.Length; i++)
        {
            // Each handler needs its own copy: the loop has a single i, which would be 2 for both
            // by the time of a tap.
            int index = i;
            partPlaces[i].Tapped = () => TakeBack(index);
        }

        Object.Attach(new Row(14)
        {
            Content = [primaryPlace, new Icon("Icons/Plus", 48), partPlaces[0], partPlaces[1], new Icon("Icons/ArrowRightBold", 56), goalPlace],
        });
        // Hint and description share this space, and Show turns on one or the other.
        Object.Attach(new Element
        {
            Height = 150,
            Width = Length.Fill,
            Content = [description, hint = new Label(Localize.Key("merge.hint"), TextRoles.Name) { Width = Length.Fill, Wraps = true }],
        });
        Object.Attach(list = new ScrollList<MergeableItemView>(() => new MergeableItemView(Tap), ShowItem)
        {
            Width = Length.Fill,
            Height = ListHeight,
            Columns = 4,
            CellLength = Theme.Cell.Size,
            Spacing = 20,
        });
        Object.Attach(mergeButton = new ActionButton(Localize.Key("merge.go"), () => Merge().Forget(), "Wardrobe/sew") { Width = Length.Fill, Tone = ButtonTone.Call });
    }

    protected override void Refresh()
    {
        // A heap of 3 becomes three separate entries, so each unit can be chosen on its own; an
        // empty heap adds none.
        all =
        [
            .. Inventory.Items,
            .. from heap in Materials.GetAll()
               from _ in Enumerable.Range(0, heap.Amount)
               select MaterialFactory.PrepareMaterial(heap.Grade, heap.Type),
        ];
        mergeable = [.. Merges.GetMergeableItems()];
        // Also drops the current choice, whose items may no longer be in the inventory.
        Reset();
    }

    private void Tap(IMergeableItem item)
    {
        if (recipe is null)
        {
            Begin(item);
        }
        else if (CanBeChosen(item))
        {
            parts.Add(item);
            Sounds.TryPlaySound("fuse_secondary");
            Show();
        }

        LeadKeyboard();
    }

    /// <summary>Who plays by keys needn't look for the next part, nor walk through the whole list to the button.</summary>
    private void LeadKeyboard()
    {
        // Does nothing before a primary item is chosen, without a canvas, or when the keyboard has
        // no button.
        if (recipe is null || ((Element)Object).Canvas?.Ui is not { ButtonOfKeyboard: not null } ui)
        {
            return;
        }

        // Show has only just refreshed the list; its cells must be in place before one of them can
        // be looked up below.
        list.LayOutNow();
        if (IsReady)
        {
            ui.Focus.Set(mergeButton);
        }
        else
        {
            // What lacks a part can only be taken back.
            IMergeableItem? next = all.Find(CanBeChosen);
            Element shown = next is null ? primaryPlace : list;
            // Looks for the cell of the next part or, with none to be had, the view in the primary
            // place, where a press resets. If no cell fits, the focus stays where it is.
            ui.Focus.Set(shown.FindBelow<MergeableItemView>().Find(cell => next is null || cell.MergeableItem == next) ?? ui.Focus.Element);
        }
    }

    private void Begin(IMergeableItem item)
    {
        // Materials can't be the primary item, and an item without a recipe can't either: the tap
        // then changes nothing.
        recipe = item is IEquipmentItem primary ? Recipes.GetRequirementsFor(primary) : null;
        if (recipe is null)
        {
            return;
        }

        Sounds.TryPlaySound("fuse_main");
        // Acceptable parts come first, and among them materials before items, since false sorts
        // before true. The primary item stands behind the others of its group, then higher grades
        // lead. The entries stay the same objects, which IsUsed depends on.
        all =
        [
            .. all.OrderByDescending(recipe.IsAcceptable)
                .ThenBy(other => other is IEquipmentItem)
                .ThenBy(other => other == item)
                .ThenByDescending(other => other.Grade),
        ];
        // The parts that fit are now at the top, wherever the player had scrolled to.
        list.ScrollTo(0, seconds: 0);
        Show();
    }

    private void TakeBack(int place)
    {
        // A tap on a place not yet filled does nothing. Removing the first of two parts moves the
        // second into its place.
        if (place < parts.Count)
        {
            parts.RemoveAt(place);
            Show();
        }
    }

    private void Reset()
    {
        recipe = null;
        parts.Clear();
        // Only reorders: items before materials, those that can be merged first, then by grade and
        // Id, both falling.
        all =
        [
            .. all.OrderByDescending(item => item is IEquipmentItem)
                .ThenByDescending(mergeable.Contains)
                .ThenByDescending(item => item.Grade)
                .ThenByDescending(item => item.Id, StringComparer.Ordinal),
        ];
        Show();
    }

    /// <summary>
    /// Draws everything from recipe, parts and all, so it has to follow any change to them.
    /// </summary>
    private void Show()
    {
        primaryPlace.Show(recipe?.PrimaryItem);
        goalPlace.Show(recipe?.GoalItem);
        for (int i = 0; i < partPlaces.Length; i++)
        {
            // Without a recipe both places are visible and empty.
            partPlaces[i].Active = i < (recipe?.Count ?? partPlaces.Length);
            // A chosen part is shown in full. A place still open shows a pale picture of what the
            // recipe wants, and without a recipe there is nothing.
            partPlaces[i].Show(i < parts.Count ? parts[i] : recipe is null ? null : Container.GetItem(recipe.Part), isOwned: i < parts.Count);
        }

        hint.Active = recipe is null;
        description.Active = recipe is not null;
        if (recipe is not null)
        {
            description.Compare(recipe.PrimaryItem, recipe.GoalItem, Stats, MaxLevels);
        }

        mergeButton.Interactable = IsReady;
        list.Count = all.Count;
        list.Refresh();
    }

    private void ShowItem(MergeableItemView cell, int index)
    {
        IMergeableItem item = all[index];
        // Before there is a recipe, what can be upgraded counts as free; afterwards, only what
        // still fits.
        bool isFree = recipe is null ? item.IsUpgradeable : CanBeChosen(item);
        cell.InitWith(item);
        cell.IsChosen = IsUsed(item);
        // Once the recipe is full nothing else is free, so all but the chosen ones turn pale.
        cell.Opacity = isFree || cell.IsChosen ? 1 : 0.35f;
        cell.IsMergePossible = isFree && mergeable.Contains(item);
    }

    /// <summary>
    /// Needs a recipe: callers check for null first, since IsReady is false without one and the
    /// next test would then fail.
    /// </summary>
    private bool CanBeChosen(IMergeableItem item) => !IsReady && recipe!.IsAcceptable(item) && !IsUsed(item);

    /// <summary>Two units of a material are equal, and still two.</summary>
    private bool IsUsed(IMergeableItem item) => item == recipe?.PrimaryItem || parts.Exists(part => ReferenceEquals(part, item));

    private async Task Merge()
    {
        // Copies the parts, because the merge changes the inventory and the Refresh that follows
        // clears the list while this method is still waiting. The recipe is there, as the button
        // works only when IsReady.
        var merging = new MergingEquipment(recipe!.PrimaryItem, [.. parts]);
        // On null no window opens, no refunds are given, and the choice isn't cleared here.
        if (await Merger.PerformMerge(merging) is { } merged)
        {
            await Windows.Open(new EquipmentMergeSuccessWindow.Options(merging, merged)).WaitForClosed();
            await DeLeveler.GiveRefunds();
        }
    }
}

/// <summary>Holds one thing that takes part in a merge, or shows what is missing.</summary>
internal sealed class MergePlace : Element
{
    private const float Side = 150;
    private readonly Cell free = new() { Width = Side, Height = Side, Interactable = false };
    private readonly MergeableItemView view;

    public MergePlace()
    {
        // Tapped is read at the moment of the tap, so it can be set after construction; a place
        // without one ignores taps.
        view = new MergeableItemView(_ => Tapped?.Invoke()) { Width = Side, Height = Side };
        Content = [free, view];
    }

    public Action? Tapped { get; set; }

    /// <param name="item">Null for nothing.</param>
    /// <param name="isOwned">Off: it only shows what belongs here.</param>
    public void Show(IMergeableItem? item, bool isOwned = true)
    {
        // With the view off, only the free cell remains to be seen.
        view.Active = item is not null;
        if (item is not null)
        {
            view.InitWith(item);
            // Set in both cases, as the same view is used again and may still be pale from the
            // last item.
            view.Opacity = isOwned ? 1 : 0.4f;
            if (!isOwned)
            {
                view.HideLevel();
            }
        }
    }
}

/// <summary>What gets better when one item becomes another.</summary>
internal sealed class MergedItemDescription : Column
{
    private readonly Label name = new("", TextRoles.Name);
    private readonly Label level = new("", TextRoles.Value);
    private readonly Label stat = new("", TextRoles.Value);

    public MergedItemDescription()
        : base(10)
    {
        Width = Length.Fill;
        Content = [name, new Row(64) { Content = [level, stat] }];
    }

    /// <summary>
    /// Takes the name of the stat from the old item and puts both values behind it.
    /// </summary>
    public void Compare(IEquipmentItem old, IEquipmentItem merged, IEquipmentStatsProvider stats, IEquipmentMaxLevelProvider maxLevels)
    {
        PlayerStats before = stats.GetStatsFor(old);
        name.Text = $"{merged.Name()} · {merged.Grade.Name()}";
        level.Text = Localize.Key("merge.maxLevel", Change(maxLevels.GetMaxLevelFor(old), maxLevels.GetMaxLevelFor(merged)));
        stat.Text = $"{before.Type.Name()} {Change(before.Value, stats.GetStatsFor(merged).Value)}";
    }

    /// <summary>
    /// Equal numbers are written once: 20 and 20 give "20", while 20 and 30 give "20 → 30" with the
    /// second coloured.
    /// </summary>
    private static string Change(int before, int after) => before == after ? $"{after}" : $"{before} → <color=#8BD450>{after}</color>";
}
