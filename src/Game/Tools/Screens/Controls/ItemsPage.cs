/*
 * Builds a page with a hero card, section tabs and a long scrolling grid of cells. The grid makes
 * its cells through one function and fills them through Show, which works out the look of each
 * from its index. Nothing is stored, so the same index looks the same each time.
 */
using Brightloom.Engine.Ui.Controls;

namespace Brightloom.Vantra.Tools.Screens.Controls;

internal static class ItemsPage
{
    /// <summary>
    /// Repeated in turn over the filled cells, so the length may change freely as long as it is not
    /// zero.
    /// </summary>
    private static readonly string[] Pictures = ["Ui/lantern", "Ui/chest", "Ui/star", "Drops/firework", "Drops/magnet", "Drops/tea"];

    public static Element Build() => new Column(32)
    {
        Width = Length.Fill,
        Height = Length.Fill,
        MaxSize = new(1080, 4000),
        Padding = new Edges(40, 40, 40, 40),
        Content =
        [
            new Header("Workbench"),
            new Panel
            {
                Width = Length.Fill,
                Content =
                [
                    new Row(32)
                    {
                        Width = Length.Fill,
                        Content =
                        [
                            new Cell("Characters/hero", 4, "Lv 12") { Width = 240, Height = 240 },
                            new Column(16)
                            {
                                Width = Length.Fill,
                                Content =
                                [
                                    new Label("Lamplighter's apprentice", TextRoles.Heading) { Width = Length.Fill, Align = At.Left },
                                    new Meter(Palette.Good, "840 / 1200") { Most = 1200, Value = 840 },
                                    new Meter(Palette.Gem, "Level 12") { Value = 0.35f },
                                ],
                            },
                        ],
                    },
                ],
            },
            new SectionTabs("Weapons", "Clothes", "Charms"),
            new Panel
            {
                Width = Length.Fill,
                Height = Length.Fill,
                Padding = new Edges(36, 36, 36, 44),
                Content =
                [
                    new ScrollList<Cell>(() => new Cell(), Show)
                    {
                        // 200 cells in 5 columns make 40 rows, far more than the 23 filled cells
                        // need, so that empty ones and scrolling can be seen too.
                        Width = Length.Fill,
                        Height = Length.Fill,
                        Padding = new Edges(12, 12, 12, 0),
                        Count = 200,
                        Columns = 5,
                        CellLength = 168,
                        Spacing = 14,
                    },
                ],
            },
        ],
    };

    /// <summary>
    /// Sets each property on every call, so nothing is left over from an index the cell showed
    /// before.
    /// </summary>
    private static void Show(Cell cell, int index)
    {
        cell.Picture = index < 23 ? Pictures[index % Pictures.Length] : null;
        cell.Grade = index % 6;
        // Even indexes below 20 show an amount and odd ones a level: 4 gives x29 and 5 gives Lv 5.
        // The locked cells, 20 to 22, have a picture but no caption.
        cell.Caption = index >= 20 ? "" : index % 2 == 0 ? $"x{(index * 7) + 1}" : $"Lv {index}";
        cell.IsChosen = index == 7;
        cell.IsLocked = index is >= 20 and < 23;
    }
}
