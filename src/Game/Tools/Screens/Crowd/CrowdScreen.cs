/*
 * Sets up the crowd arena and a panel at the bottom with the frame time and two sliders. The
 * sliders write straight into the arena's turnover, which reads the new values at its next update.
 * A separate component gathers the loop's busy time and writes it into the label that the panel
 * shows.
 */
using System.Globalization;

namespace Brightloom.Vantra.Tools.Screens.Crowd;

/// <summary>Thousands of creeps chase the pointer, press past each other, unravel and come back: what a battle can take.</summary>
internal static class CrowdScreen
{
    public static void Build(Scene scene, GameLoop loop)
    {
        CrowdArena arena = scene.Add(new CrowdArena(loop));
        Turnover turnover = arena.Turnover;
        // The panel shows this label and the logic component writes to it, so both must get the
        // same one.
        var frameTime = new Label("", TextRoles.Value);
        scene.Attach(new Canvas(loop.Ui)).Attach(new Panel(8)
        {
            Width = Length.Fill,
            MaxSize = new(1000, 600),
            Margin = 32,
            Anchor = At.Bottom,
            Content =
            [
                frameTime,
                Dial("Creeps", turnover.Creeps, most: 6000, step: 250, value => turnover.Creeps = value),
                Dial("Deaths a second", turnover.DeathsPerSecond, most: 600, step: 20, value => turnover.DeathsPerSecond = value),
            ],
            Logic = [new FrameTimeText(loop, frameTime)],
        });
    }

    /// <summary>
    /// The starting value goes to both the slider and the number; later the slider's handler keeps
    /// the number in step with what it passes on.
    /// </summary>
    private static Row Dial(string name, int value, int most, int step, Action<int> changed)
    {
        var number = new Label(Text(value), TextRoles.Value) { Width = 130 };
        var slider = new ValueSlider(chosen =>
        {
            changed((int)chosen);
            number.Text = Text((int)chosen);
        })
        {
            Most = most,
            Step = step,
            Value = value,
        };
        return new Row(24)
        {
            Width = Length.Fill,
            Content = [new Label(name, TextRoles.Name) { Width = 320, Align = At.Left }, slider, number],
        };
    }

    private static string Text(int number) => number.ToString("N0", CultureInfo.InvariantCulture);
}

/// <summary>Writes twice a second how long the machine works for a picture, on average and at worst.</summary>
internal sealed class FrameTimeText(GameLoop loop, Label label) : Component, IUpdated
{
    /// <summary>
    /// The length of a measuring window in steps, and also the divisor of the average, so the two
    /// stay matched.
    /// </summary>
    private const int Steps = 30;

    private double sum;
    private double worst;

    public void Update(FrameClock clock)
    {
        sum += loop.BusySeconds;
        worst = Math.Max(worst, loop.BusySeconds);
        if (clock.Step % Steps == 0)
        {
            // Seconds become milliseconds: a sum of 0.24 over 30 steps reads 8.0. Both values then
            // start again, so the worst belongs to one window only.
            label.Text = string.Create(CultureInfo.InvariantCulture, $"{sum / Steps * 1000:0.0} ms a frame, at most {worst * 1000:0.0}");
            (sum, worst) = (0, 0);
        }
    }
}
