/*
 * Merges in one tap whatever full sets of equal items there are below excellent, then shows the
 * outcome. MergeAllButton works upwards grade by grade, so that what one pass makes can be a part
 * in the next, and its list of results drops whatever was used up again. Afterwards the machine's
 * window opens and closes by itself, the rewards follow, and refunds come last. Materials aren't
 * used here.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Vantra.Meta.Equipment.Merging;
using Brightloom.Vantra.Meta.Equipment.Upgrades;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Equipment.Wardrobe;

/// <summary>On a button: makes all that can be made of items below excellent, and of what comes of them.</summary>
internal sealed class MergeAllButton : InventoryFollower
{
    [Inject]
    private IInventory Inventory { get; set; } = null!;

    [Inject]
    private IPossibleMergesChecker Merges { get; set; } = null!;

    [Inject]
    private IMergeRequirementsProvider Recipes { get; set; } = null!;

    [Inject]
    private IEquipmentMerger Merger { get; set; } = null!;

    [Inject]
    private IEquipmentDeLeveler DeLeveler { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    /// <summary>
    /// The component must sit on an ActionButton, and Refresh also needs that button to have a
    /// Badge.
    /// </summary>
    private ActionButton Button => (ActionButton)Object;

    protected override void OnCreated()
    {
        base.OnCreated();
        Button.Clicked += () => MergeAll().Forget();
    }

    /// <summary>
    /// Looks only at grades below excellent, because MergeAll doesn't touch the others.
    /// </summary>
    protected override void Refresh() =>
        Button.Interactable = Button.Badge!.Active = Merges.GetMergeableItems().Any(item => !item.Grade.IsExcellentAndHigher());

    private async Task MergeAll()
    {
        var results = new List<IEquipmentItem>();
        // Relies on the grades being numbered in rising order. With three to a merge, nine equal
        // Normal items become three, and if these are equal and still below excellent, the next
        // pass makes one of them.
        for (EquipmentGrade grade = EquipmentGrade.Normal; !grade.IsExcellentAndHigher(); grade++)
        {
            await MergeAll(grade, results);
        }

        if (results.Count > 0)
        {
            // Each window is waited for, so the rewards don't open over the machine and the
            // refunds come after both.
            await Windows.Open<EquipmentMergeAllSuccessWindow>().WaitForClosed();
            await Windows.Open(new EquipmentMergeAllRewardsWindow.Options(results)).WaitForClosed();
            await DeLeveler.GiveRefunds();
        }
    }

    /// <param name="results">What the player gets to see in the end: not what was merged on.</param>
    private async Task MergeAll(EquipmentGrade grade, List<IEquipmentItem> results)
    {
        IEnumerable<IEquipmentItem> items = Inventory.Items.Where(item => item.Grade == grade).OrderBy(item => item.Type).ThenBy(item => item.Set);
        // The array fixes the groups before the first merge, as merging changes the inventory the
        // query reads from.
        foreach (IGrouping<string, IEquipmentItem> copies in items.GroupBy(item => item.Id).ToArray())
        {
            // The recipe counts only the additional parts, and the primary item makes one more: a
            // Count of 2 needs 3 copies. One copy can speak for its whole group.
            int needed = Recipes.GetRequirementsFor(copies.First())!.Count + 1;
            // The last chunk may be short: seven copies at three each give 3, 3 and 1, and the
            // single one is left alone.
            foreach (IEquipmentItem[] parts in copies.Chunk(needed).Where(parts => parts.Length == needed))
            {
                // The first copy is the primary item. If the merger returns null, the results stay
                // as they are.
                if (await Merger.PerformMerge(new MergingEquipment(parts[0], parts[1..])) is { } merged)
                {
                    // A part may itself have come from an earlier pass; it is used up now and
                    // mustn't be shown as a reward.
                    results.RemoveAll(parts.Contains);
                    results.Add(merged);
                }
            }
        }
    }
}

/// <summary>The tailor's machine rattles for a moment.</summary>
internal sealed class EquipmentMergeAllSuccessWindow : Window
{
    /// <summary>
    /// Closes without a tap after 1.2 seconds, which lets the waiting MergeAll go on.
    /// </summary>
    protected override Element Build() => new SewingMachine { Logic = [new PlaySoundOnStart("fuse_main"), new CloseWindowAfterOpened(1.2f)] };
}

/// <summary>All that came of merging everything.</summary>
internal sealed class EquipmentMergeAllRewardsWindow : Window<EquipmentMergeAllRewardsWindow.Options>
{
    private const int MostColumns = 4;
    private const int MostRows = 5;
    private const float Gap = 24;

    protected override Element Build()
    {
        IReadOnlyList<IEquipmentItem> results = WindowOptions.MergeResults;
        // Needs at least one result, since the next line divides by this; MergeAll opens the
        // window only if it has some.
        int columns = Math.Min(results.Count, MostColumns);
        // Rounds up: 6 results in 4 columns take 2 rows. 23 would take 6 but get 5, and the rest
        // is reached by scrolling.
        int rows = Math.Min((results.Count + columns - 1) / columns, MostRows);
        return new WindowPanel(Localize.Key("merge.all.header"))
        {
            Content =
            [
                new ScrollList<MergeableItemView>(() => new MergeableItemView(), (cell, index) => cell.InitWith(results[index]))
                {
                    // In the height, each row brings a gap and one is taken off again, as gaps lie
                    // only between rows: 3 rows have 2.
                    Width = Length.Fill,
                    Height = (rows * (Theme.Cell.Size + Gap)) - Gap,
                    Columns = columns,
                    CellLength = Theme.Cell.Size,
                    Spacing = Gap,
                    Count = results.Count,
                },
                new ActionButton(Localize.Key("button.ok"), Close) { Width = Length.Fill, Tone = ButtonTone.Call, Logic = [new BackButton()] },
            ],
        };
    }

    protected override void OnBackgroundClick() => Close();

    public sealed record Options(IReadOnlyList<IEquipmentItem> MergeResults) : IWindowOptions<EquipmentMergeAllRewardsWindow>;
}
