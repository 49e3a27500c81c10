using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Text;
using Brightloom.Vantra.Look;

namespace Brightloom.Vantra.Tools.Screens.Controls;

internal static class ItemsPage
{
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
                Content = [new Grid(5, 17) { Content = [.. Enumerable.Range(0, 20).Select(Build)] }],
            },
        ],
    };

    private static Cell Build(int i) => i switch
    {
        >= 18 => new Cell(),
        >= 15 => new Cell(Pictures[i % 6], i % 6) { IsLocked = true },
        _ => new Cell(Pictures[i % 6], i % 6, i % 2 == 0 ? $"x{(i * 7) + 1}" : $"Lv {i}")
        {
            IsChosen = i == 7,
            Content = [i == 2 ? new Badge("3") : null],
        },
    };
}
