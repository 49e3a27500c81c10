/*
 * Shows one item beside whatever is worn in its slot, with buttons to upgrade, downgrade, put on
 * or take off. Build fills the cell and labels first and then lays them out; the labels stay in
 * fields, so Refresh can change their text in place after an upgrade. GetGain feeds both the
 * difference label and the tone of the equip button. What depends on the item being worn is chosen
 * once in Build, and since putting on and taking off both close the window, it needn't be chosen
 * again.
 */
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Meta.Equipment.GradeSkills;
using Brightloom.Vantra.Meta.Equipment.Outfit;

namespace Brightloom.Vantra.Meta.Equipment.Wardrobe;

/// <summary>All about one item, compared with what the hero wears: to put it on, take it off and upgrade it.</summary>
internal class EquipmentInfoWindow(
    IOutfit outfit, IEquipmentStatsProvider stats, IEquipmentMaxLevelProvider maxLevels, IPlayerStatsGetter hero) : Window<EquipmentInfoWindow.Options>
{
    private readonly MergeableItemView cell = new() { Width = 232, Height = 232 };
    private readonly Label stat = new("", TextRoles.Heading);
    private readonly Label level = new("", TextRoles.Value);
    private readonly Label difference = new("", TextRoles.Heading);

    private IEquipmentItem Item => WindowOptions.Item;

    /// <summary>
    /// Read anew from the outfit at each use, by the slot of the shown item; null when nothing is
    /// worn there. It equals Item when the shown item is itself worn.
    /// </summary>
    private IEquipmentItem? Worn => outfit.Get(Item.Type);

    protected override Element Build()
    {
        cell.InitWith(Item);
        // The level label beside the cell gives the level together with its maximum.
        cell.HideLevel();
        // The labels are created empty, so they get their text here before they are laid out.
        Refresh();
        return new WindowPanel(Item.Name(), Close, spacing: 26)
        {
            Content =
            [
                new Panel
                {
                    Width = Length.Fill,
                    Tint = Item.Grade.Color(),
                    Padding = new Edges(32, 30, 32, 38),
                    Content =
                    [
                        new Row(28)
                        {
                            Width = Length.Fill,
                            Content =
                            [
                                cell,
                                new Column(10)
                                {
                                    Width = Length.Fill,
                                    Content =
                                    [
                                        new Label(Item.Grade.Name(), TextRoles.Heading),
                                        new Row(12) { Content = [new Icon(StatIcon, 72), stat] },
                                        level,
                                    ],
                                },
                                Worn == Item ? null : Compare(),
                            ],
                        },
                    ],
                },
                new Label(Item.Description(), TextRoles.Body) { Width = Length.Fill, Wraps = true },
                new GradeSkillsDescriptionPanel(Item),
                BuildActions(),
            ],
        };
    }

    protected override void OnBackgroundClick() => Close();

    /// <summary>What can be done with it; null for nothing.</summary>
    protected virtual Element? BuildActions()
    {
        if (WindowOptions.IsPrize)
        {
            return null;
        }

        // One answer picks caption, action, tone and sound, so the four can't disagree. An unworn
        // item stands out only if the change loses nothing: a gain of 0 still gets Call, a gain of
        // -3 gets Plain.
        bool isWorn = Worn == Item;
        return new Column(26)
        {
            Width = Length.Fill,
            Content =
            [
                new Column(20) { Width = Length.Fill, Logic = [new EquipmentUpgradePanel(Item, OnUpgraded)] },
                new Row(20)
                {
                    Width = Length.Fill,
                    Content =
                    [
                        new ActionButton(icon: "Icons/ContentCut") { Width = 140, Logic = [new DowngradeWindowOpener(Item, Close)] },
                        new ActionButton(Localize.Key(isWorn ? "button.unequip" : "button.equip"), isWorn ? TakeOff : PutOn)
                        {
                            Width = Length.Fill,
                            Tone = isWorn || GetGain() < 0 ? ButtonTone.Plain : ButtonTone.Call,
                            Sound = isWorn ? "unequip" : "equip",
                            Logic = [new TutorialAnchor("equip")],
                        },
                    ],
                },
            ],
        };
    }

    /// <summary>
    /// Any type other than Attack gets the heart.
    /// </summary>
    private string StatIcon => stats.GetStatsFor(Item).Type == PlayerStatsType.Attack ? "Icons/Sword" : "Icons/Heart";

    /// <summary>What the hero wears in its place, and what he would gain or lose by the change.</summary>
    private Column Compare()
    {
        // With nothing worn the cell stays without an item, and the label under it counts the gain
        // from an empty slot.
        var wornCell = new MergeableItemView { Width = 140, Height = 140 };
        if (Worn is { } worn)
        {
            wornCell.InitWith(worn);
        }

        return new Column(8)
        {
            Content = [wornCell, difference],
        };
    }

    /// <summary>
    /// Hands the hero the difference in flat value and in percent, and he makes one number of them.
    /// An item of 50 with 10 percent against a worn one of 30 with none gives 20 and 10; against an
    /// empty slot, 50 and 10. For the worn item itself both are 0.
    /// </summary>
    private int GetGain()
    {
        IEquipmentItem? worn = Worn;
        PlayerStatsType type = stats.GetStatsFor(Item).Type;
        return hero.GetGain(type, ValueOf(Item) - ValueOf(worn), PercentOf(Item) - PercentOf(worn));

        int ValueOf(IEquipmentItem? item) => item is null ? 0 : stats.GetStatsFor(item).Value;

        // Sums only the modifiers of the shown item's stat type, for the worn item too: of 5 and
        // 10 for that type and 20 for another, 15 remain.
        int PercentOf(IEquipmentItem? item) => item is null ? 0 : GradeSkillBook.GetDescriptorFor(item).GetModifiersForGrade(item.Grade)
            .Where(modifier => modifier.Type == type).Sum(modifier => modifier.Value);
    }

    private void Refresh()
    {
        stat.Text = $"+{stats.GetStatsFor(Item).Value}";
        level.Text = Localize.Key("equipment.level", $"{Item.Level}/{maxLevels.GetMaxLevelFor(Item)}");
        int gain = GetGain();
        // The format has a part each for plus, minus and zero: 12 gives "+12", -12 gives "-12" and
        // 0 gives "=".
        difference.Text = $"{gain:+0;-0;=}";
        difference.Color = gain < 0 ? Theme.Price.TooHigh : Palette.Good;
    }

    private void OnUpgraded()
    {
        Refresh();
        cell.Swell();
        stat.Swell(1.3f);
        level.Swell(1.3f);
    }

    /// <summary>
    /// Closes afterwards because the button would otherwise keep the caption and action picked in
    /// Build.
    /// </summary>
    private void PutOn()
    {
        outfit.PutOn(Item);
        Close();
    }

    private void TakeOff()
    {
        // Empties the slot by type; the button leads here only if this item was the one in it.
        outfit.TakeOff(Item.Type);
        Close();
    }

    /// <param name="IsPrize">The player can still win it, so there is nothing to be done with it.</param>
    public record Options(IEquipmentItem Item, bool IsPrize = false) : IWindowOptions<EquipmentInfoWindow>;
}
