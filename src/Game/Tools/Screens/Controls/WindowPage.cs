/*
 * Builds a fixed sample of a reward window over a page of buttons. The content runs from back to
 * front: the ordinary buttons page, a dimmer in the night colour faded by 0.75, and then the panel
 * with its stars, rewards and two actions. The amounts are literals, the close handler is empty
 * and the two buttons get no click handler, so the page shows how things look and changes no
 * player data.
 */
using Brightloom.Engine.Ui.Controls;

namespace Brightloom.Vantra.Tools.Screens.Controls;

internal static class WindowPage
{
    public static Element Build() => new()
    {
        Width = Length.Fill,
        Height = Length.Fill,
        Content =
        [
            ButtonsPage.Build(),
            new Dimmer(Palette.Night.Fade(0.75f)),
            new WindowPanel("Night survived", close: () => { })
            {
                // The third star differs from the first by its tint alone; both are 150 wide
                // beside a middle one of 200.
                Content =
                [
                    new Label("You kept the lantern burning", TextRoles.Name),
                    new Row(18)
                    {
                        Content = [new Icon("Ui/star", 150), new Icon("Ui/star", 200), new Icon("Ui/star", 150) { Tint = Palette.PanelEdge }],
                    },
                    new Grid(4, 20)
                    {
                        Justify = Justify.Center,
                        Content =
                        [
                            new Cell("Ui/gold", 0, "1.2K"),
                            new Cell("Ui/gem", 2, "15"),
                            new Cell("Ui/chest", 3),
                            new Cell("Drops/tea", 1, "x3"),
                            new Cell("Ui/lantern", 4),
                            new Cell("Drops/firework", 5, "x2"),
                        ],
                    },
                    new Row(20)
                    {
                        Width = Length.Fill,
                        Content =
                        [
                            new ActionButton("Home") { Width = Length.Fill },
                            new ActionButton("Collect") { Width = Length.Share(1.6f), Tone = ButtonTone.Call },
                        ],
                    },
                ],
            },
        ],
    };
}
