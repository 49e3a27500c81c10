using Brightloom.Engine.Tasks;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Vantra.Meta.Equipment.Merging;
using Brightloom.Vantra.Meta.Equipment.Upgrades;

namespace Brightloom.Vantra.Meta.Equipment.Wardrobe;

/// <summary>Unpicks what was sewn: gives back what the levels of an item have cost, or what it was merged with.</summary>
internal sealed class EquipmentDowngradeWindow(IEquipmentDeLeveler deLeveler, IEquipmentDownGrader downGrader)
    : Window<EquipmentDowngradeWindow.Options>
{
    protected override bool HideUnderlyingWindows => true;

    private IEquipmentItem Item => WindowOptions.Item;

    protected override Element Build()
    {
        EquipmentDeLeveledResources? refund = deLeveler.GetRefundFor(Item);
        EquipmentDowngradedResources? parts = downGrader.GetDownGradeStatusFor(Item);
        var tabs = new SectionTabs(Localize.Key("downgrade.levels"), Localize.Key("downgrade.grade"));
        Element[] pages =
        [
            new DowngradeComponentsPanel(Item, "downgrade.levels", DeLevel, refund is null ? [] : [ViewOf(Item)], refund),
            new DowngradeComponentsPanel(Item, "downgrade.grade", Downgrade, parts is null ? [] : [ViewOf(parts.PrimaryItem), ViewOf(parts.AdditionalItems)], refund),
        ];
        tabs.Group.Pages = pages;
        tabs.Group.Selected = refund is null && parts is not null ? 1 : 0;
        return new WindowPanel(Localize.Key("downgrade.header"), Close) { Content = [tabs, new Element { Width = Length.Fill, Content = pages }] };
    }

    protected override void OnBackgroundClick() => Close();

    /// <summary>As it will be: at level 1.</summary>
    private static MergeableItemView ViewOf(IEquipmentItem item)
    {
        var view = new MergeableItemView();
        view.InitWith(item);
        view.Caption = Localize.Key("equipment.lv", 1);
        return view;
    }

    private static MergeableItemView ViewOf(IReadOnlyList<IMergeableItem> materials)
    {
        var view = new MergeableItemView();
        view.InitWith(materials[0]);
        view.Caption = $"x{materials.Count}";
        return view;
    }

    private void DeLevel()
    {
        deLeveler.DeLevel(Item);
        Complete();
    }

    private void Downgrade()
    {
        downGrader.PerformDowngrade(Item);
        Complete();
    }

    private void Complete()
    {
        WindowOptions.DowngradeCompletedCallback();
        Close();
        deLeveler.GiveRefunds().Forget();
    }

    public sealed record Options(IEquipmentItem Item, Action DowngradeCompletedCallback) : IWindowOptions<EquipmentDowngradeWindow>;
}

/// <summary>What the player would have instead of an item, and the button that does it.</summary>
internal sealed class DowngradeComponentsPanel : Column
{
    /// <param name="textKey">Its texts: why it can't be done, and what it does.</param>
    /// <param name="results">What becomes of the item; none if it can't be done.</param>
    /// <param name="refund">Null if the item has cost nothing.</param>
    public DowngradeComponentsPanel(
        IEquipmentItem item, string textKey, Action complete, ReadOnlySpan<Element?> results, EquipmentDeLeveledResources? refund)
        : base(36)
    {
        bool isPossible = results.Length > 0;
        var rewards = new RewardsPanel();
        var outcome = new Row(20) { Content = results, Logic = [rewards] };
        var current = new MergeableItemView { Width = 220, Height = 220 };
        current.InitWith(item);
        Width = Length.Fill;
        Content =
        [
            current,
            new Icon("Icons/ArrowDownBold", 84) { Active = isPossible },
            outcome,
            new Label(Localize.Key(textKey + (isPossible ? ".body" : ".impossible")), TextRoles.Name) { Width = Length.Fill, Wraps = true },
            new ActionButton(Localize.Key("downgrade.go"), complete) { Width = Length.Fill, Tone = ButtonTone.Call, Interactable = isPossible },
        ];
        Logic = [new Filler(rewards, isPossible && refund is not null ? refund.Rewards : [])];
    }

    private sealed class Filler(RewardsPanel panel, IReadOnlyList<Reward> rewards) : Component
    {
        protected override void OnStart() => panel.InitWith(rewards, animate: false).Forget();
    }
}

/// <summary>On a button: opens the window that unpicks an item.</summary>
internal sealed class DowngradeWindowOpener(IEquipmentItem item, Action completed) : WindowOpener<EquipmentDowngradeWindow>
{
    protected override IWindowOptions<EquipmentDowngradeWindow> ProvideOptions() => new EquipmentDowngradeWindow.Options(item, completed);
}
