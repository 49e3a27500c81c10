/*
 * Builds a page that shows the buttons, purses and prices in their different states. It is a
 * single tree of elements made by one call, with nothing kept between calls. The actions given to
 * the purses are empty, so pressing them changes nothing.
 */
namespace Brightloom.Vantra.Tools.Screens.Controls;

/// <summary>
/// The grid covers the special cases side by side: a badge, a refusing tone, an icon beside text, a
/// button that cannot be used, a price that cannot be afforded, and one very long word that tests
/// how a label fits half the width.
/// </summary>
internal static class ButtonsPage
{
    /// <summary>
    /// Each call makes new elements. The column takes the whole height and shares out what is left
    /// over between its blocks, so adding a block narrows the gaps; the width stops at 1080.
    /// </summary>
    public static Element Build() => new Column(36)
    {
        Width = Length.Fill,
        Height = Length.Fill,
        MaxSize = new(1080, 4000),
        Padding = new Edges(40, 36, 40, 48),
        Justify = Justify.Between,
        Content =
        [
            new Row(24)
            {
                // The purses all fill, so they share the row's width. The middle one has no
                // action, to show that form beside the two that have one.
                Width = Length.Fill,
                Content =
                [
                    new Purse("Ui/energy", "24/30", () => { }) { Width = Length.Fill },
                    new Purse("Ui/gold", "12.4K") { Width = Length.Fill },
                    new Purse("Ui/gem", "380", () => { }) { Width = Length.Fill },
                ],
            },
            new Header("Lantern Shop"),
            new Panel
            {
                Width = Length.Fill,
                Content =
                [
                    new Label("Patch up the workshop", TextRoles.Heading),
                    new Label("Every stitch makes the lamplighter <color=gold>stronger for good</color>. The next one adds <b>+12 health</b>.", TextRoles.Body) { Wraps = true },
                    new Row(20)
                    {
                        Width = Length.Fill,
                        Content =
                        [
                            new ActionButton("Later") { Width = Length.Fill },
                            new ActionButton { Width = Length.Fill, Tone = ButtonTone.Yes, Content = [new Price("Ui/gold", "450")] },
                        ],
                    },
                ],
            },
            new Grid(2, 24)
            {
                Width = Length.Fill,
                Stretches = true,
                Content =
                [
                    new ActionButton("Claim") { Width = Length.Fill, Tone = ButtonTone.Yes, Badge = new Badge() },
                    new ActionButton("Leave") { Width = Length.Fill, Tone = ButtonTone.No },
                    new ActionButton("Missions", icon: "Icons/ClipboardCheck") { Width = Length.Fill },
                    new ActionButton("Locked", icon: "Ui/lock") { Width = Length.Fill, Interactable = false },
                    new ActionButton { Width = Length.Fill, Content = [new Price("Ui/gem", "1 200", isAffordable: false)] },
                    new ActionButton("Unterhaltungseinstellungen") { Width = Length.Fill },
                ],
            },
            new Row(24)
            {
                Content =
                [
                    new ActionButton(icon: "Icons/Home"),
                    new ActionButton(icon: "Icons/Cog"),
                    new ActionButton(icon: "Icons/TrophyVariant"),
                    new ActionButton(icon: "Ui/close") { Tone = ButtonTone.No },
                ],
            },
            new ActionButton("Light the lantern", icon: "Ui/lantern") { Tone = ButtonTone.Call, Height = 172, MinSize = new(720, 0) },
        ],
    };
}
