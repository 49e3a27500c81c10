/*
 * Builds a window with two grids, one for designs and one for materials. Each heap of materials is
 * turned into an item by the factory and put in a cell while the window is built, whereas the
 * designs are filled in by a component when it is created, by way of a rewards panel. Nothing here
 * listens for changes, so the amounts are those of that moment.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Equipment.Rewards;

namespace Brightloom.Vantra.Meta.Equipment.Wardrobe;

/// <summary>What the player has besides items: designs to upgrade them, and materials to merge them.</summary>
internal sealed class SuppliesWindow(IDraftsHolder designs, IMaterialsHolder materials, IMaterialFactory materialFactory) : Window
{
    private const int Columns = 6;
    private const float Gap = 8;
    private const float Side = 128;

    protected override Element Build() => new WindowPanel(Localize.Key("supplies.header"), Close)
    {
        Content =
        [
            Explain("supplies.designs"),
            new Grid(Columns, Gap) { Logic = [new DesignsInventoryView(designs, Side)] },
            Explain("supplies.materials"),
            new Grid(Columns, Gap) { Content = [.. materials.GetAll().Select(ShowMaterial)] },
        ],
    };

    protected override void OnBackgroundClick() => Close();

    private static Label Explain(string key) => new(Localize.Key(key), TextRoles.Name) { Width = Length.Fill, Wraps = true };

    private MergeableItemView ShowMaterial(EquipmentTypeWithGradeArgs heap)
    {
        var view = new MergeableItemView { Width = Side, Height = Side, IsSingle = true };
        view.InitWith(materialFactory.PrepareMaterial(heap.Grade, heap.Type));
        // Must follow InitWith, which ends by setting the caption to the level text and would wipe
        // out the amount. A heap of 12 reads "x12".
        view.Caption = $"x{heap.Amount}";
        return view;
    }
}

/// <summary>Fills a grid with the designs of each type. A tap on them says what they are for.</summary>
internal sealed class DesignsInventoryView(IDraftsHolder designs, float cellSize) : Component
{
    protected override void OnCreated()
    {
        RewardsPanel panel = Object.Add(new RewardsPanel { CellSize = cellSize });
        // The task isn't awaited, so the loop below relies on the views being there as soon as the
        // call returns.
        panel.InitWith(designs.GetAll().Select(heap => new DraftsReward(heap.Type, heap.Amount)), animate: false).Forget();
        foreach (RewardView view in panel.Views)
        {
            view.IsSingle = true;
        }
    }
}
