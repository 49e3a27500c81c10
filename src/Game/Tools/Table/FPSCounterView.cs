/*
 * Measures the frame rate by counting paints and dividing them by the real time since the last
 * reading. Counter sits on the label, counts in Paint and renews text and colour in Update about
 * twice a second. The feature only decides whether the number is shown.
 */
using System.Globalization;
using Brightloom.Engine.Drawing;
using Keystave;

namespace Brightloom.Vantra.Tools.Table;

/// <summary>Shows developers in a corner how many pictures the window shows each second.</summary>
[AppFeature]
public sealed class FrameRateMonitorFeature : AppFeature
{
    public override string Id => "feature.fpsmonitor";

    public override bool SupportsSuspension => true;

    public override bool IsActiveByDefault => false;
}

internal sealed class FPSCounterView : Label
{
    public FPSCounterView(GameLoop loop, IFeatureSet features)
        : base("", TextRoles.Value)
    {
        Anchor = At.BottomRight;
        Margin = 12;
        Add(new Counter(loop, this, features.GetFeature<FrameRateMonitorFeature>()!));
    }

    /// <summary>The slower, the more alarming.</summary>
    internal static Color ColorOf(double framesPerSecond) => framesPerSecond switch
    {
        < 10 => Color.Hex("#FF0000"),
        < 30 => Color.Hex("#FFEB04"),
        < 45 => Color.Hex("#00FF00"),
        _ => Color.White,
    };

    private sealed class Counter(GameLoop loop, Label label, AppFeature feature) : Component, IUpdated, IPainted
    {
        private const double Period = 0.5;

        private int pictures;
        private double since;

        public int Layer => 0;

        public void Paint(DrawList list) => pictures++;

        public void Update(FrameClock clock)
        {
            double passed = loop.RealSeconds - since;
            if (passed < Period)
            {
                return;
            }

            // Divides by the time really passed, as an update seldom falls exactly on the half
            // second: 13 pictures in 0.52 seconds give 25.0, coloured as below 30.
            double rate = pictures / passed;
            (pictures, since) = (0, loop.RealSeconds);
            // Counting goes on while suspended, so the number is current soon after it is switched
            // on.
            label.Text = feature.IsSuspended ? "" : rate.ToString("F1", CultureInfo.InvariantCulture);
            label.Style = TextRoles.Value with { Color = ColorOf(rate) };
        }
    }
}
