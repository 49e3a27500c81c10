/*
 * Shows a dimmer over a column of buttons, with a panel of advice at the lower edge. Build creates
 * the two special buttons first, because the dimmer and the column both need them. One is raised
 * straight away; the hole around the other is opened by a small component when the page starts.
 */
using Brightloom.Engine.Ui.Controls;

namespace Brightloom.Vantra.Tools.Screens.Controls;

/// <summary>The dimmer: one place is seen and used through its hole, one control is raised above it.</summary>
internal static class HintPage
{
    public static Element Build()
    {
        var seen = new ActionButton("Through the hole", icon: "Ui/star") { Tone = ButtonTone.Yes, Width = 640 };
        var raised = new ActionButton("Raised", icon: "Ui/lantern") { Tone = ButtonTone.Call, Width = 640 };
        var dimmer = new Dimmer(Palette.Night.Fade(0.82f));
        dimmer.Raise(raised);
        return new Element
        {
            Width = Length.Fill,
            Height = Length.Fill,
            Logic = [new Opening(dimmer, seen)],
            Content =
            [
                new Column(60)
                {
                    // The button that is neither seen through the hole nor raised shows what the
                    // dimmer covers.
                    Content = [new Header("First night"), seen, new ActionButton("Out of reach") { Width = 640 }, raised],
                },
                dimmer,
                new Panel
                {
                    Anchor = At.Bottom,
                    Margin = new Edges(40, 0, 40, 60),
                    Width = Length.Fill,
                    MaxSize = new(1000, 400),
                    Content = [new Label("Tap the <color=gold>green button</color> to light your first lantern!", TextRoles.Name) { Wraps = true }],
                },
            ],
        };
    }

    private sealed class Opening(Dimmer dimmer, Element target) : Component
    {
        /// <summary>
        /// Waits for the start because in Build the target does not belong to any tree yet, so it
        /// has no place to open a hole around.
        /// </summary>
        protected override void OnStart() => dimmer.ClearAround(target);
    }
}
