/*
 * Lists a switch for the frame rate, one for the log's errors and one for each feature that may be
 * suspended while the game runs. A switch gets its state when the page is built and afterwards
 * only reports changes to its callback. Features count suspension, so their value is turned round
 * both ways.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Ui.Controls;
using Keystave;

namespace Brightloom.Vantra.Tools.Table;

/// <summary>Switches parts of the application on and off until it ends.</summary>
internal sealed class SwitchTools : ScrollView
{
    /// <summary>
    /// Switched off, the limit is this; switched on, there is none. Any other limit is shown as on.
    /// </summary>
    private const int LowFrameRate = 30;

    public SwitchTools(IFeatureSet features, Screen screen, DeveloperLog log)
    {
        Width = Length.Fill;
        Content =
        [
            new Column(12)
            {
                Width = Length.Fill,
                Margin = new Edges(0, 0, 28, 0),
                Content =
                [
                    Line("Full frame rate", screen.FrameLimit != LowFrameRate, isOn => screen.FrameLimit = isOn ? null : LowFrameRate),
                    Line("Show errors at once", log.OpensOnErrors, isOn => log.OpensOnErrors = isOn),
                    .. features.AllFeatures.Where(feature => feature is { SupportsSuspension: true, IsReadAtStartOnly: false }).Select(feature =>
                        Line(feature.Id.Replace("feature.", ""), !feature.IsSuspended, isOn => feature.SetSuspendedTo(!isOn))),
                    new ActionButton("Test an error", Fail) { Width = Length.Fill, Tone = ButtonTone.No },
                ],
            },
        ];
    }

    private static NamedRow Line(string name, bool isOn, Action<bool> changed) => new(name, new Switch(isOn, changed));

    /// <summary>
    /// Thrown straight from the click, with nothing here to catch it.
    /// </summary>
    private static void Fail() => throw new InvalidOperationException("This is what an error looks like. A developer asked for it.");
}
