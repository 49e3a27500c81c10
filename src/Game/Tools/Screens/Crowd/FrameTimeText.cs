using System.Globalization;

namespace Brightloom.Vantra.Tools.Screens.Crowd;

/// <summary>Writes twice a second how long the machine works for a picture, on average and at worst.</summary>
internal sealed class FrameTimeText(GameLoop loop, Label label) : Component, IUpdated
{
    private const int Steps = 30;

    private double sum;
    private double worst;

    public void Update(FrameClock clock)
    {
        sum += loop.BusySeconds;
        worst = Math.Max(worst, loop.BusySeconds);
        if (clock.Step % Steps == 0)
        {
            label.Text = string.Create(CultureInfo.InvariantCulture, $"{sum / Steps * 1000:0.0} ms a frame, at most {worst * 1000:0.0}");
            (sum, worst) = (0, 0);
        }
    }
}
