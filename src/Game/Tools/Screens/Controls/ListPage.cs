/*
 * Builds a page with a header, section tabs and a long list of errands. The list creates ErrandRow
 * objects and has each fill itself by index.
 */
using Brightloom.Engine.Ui.Controls;

namespace Brightloom.Vantra.Tools.Screens.Controls;

internal static class ListPage
{
    public static Element Build() => new Column(32)
    {
        Width = Length.Fill,
        Height = Length.Fill,
        MaxSize = new(1080, 4000),
        Padding = new Edges(40, 40, 40, 32),
        Content =
        [
            new Header("Errands"),
            new SectionTabs("Today", "This week", "Deeds"),
            new Panel
            {
                Width = Length.Fill,
                Height = Length.Fill,
                Padding = new Edges(36, 36, 36, 44),
                Content =
                [
                    new ScrollList<ErrandRow>(() => new ErrandRow(), (row, index) => row.Show(index))
                    {
                        // With the spacing, a row takes 200 units. The 144 of the reward cell fits
                        // into the length of 184, so check ErrandRow when changing it.
                        Width = Length.Fill,
                        Height = Length.Fill,
                        Count = 1000,
                        CellLength = 184,
                        Spacing = 16,
                    },
                ],
            },
        ],
    };
}
