using Brightloom.Engine.Frame;

namespace Brightloom.Vantra.Style.Look;

/// <summary>
/// Four white corners around the button that the keyboard would press. Nothing else in the game has such a frame, and they
/// breathe, to be found at a glance on light and dark ground.
/// </summary>
public sealed class FocusFrame : Element
{
    private const float Air = 18;
    private readonly int above;
    private Button? button;

    /// <param name="above">Buttons on canvases up to this order have another frame, which lies below the windows and notices.</param>
    public FocusFrame(UiHost ui, int above = int.MinValue)
    {
        this.above = above;
        Width = Length.Fill;
        Height = Length.Fill;
        BlocksInput = false;
        Add(new Follower(this, ui));
    }

    private Rect? Place { get; set => Set(ref field, value, Change.Look); }

    /// <summary>It fades with its button.</summary>
    private float Visibility { get; set => Set(ref field, value, Change.Look); }

    protected override void Paint(Painter painter)
    {
        if (Place is { } place)
        {
            painter.Draw(painter.Pictures.Get("Ui/keys"), place, Color.White.Fade(Visibility));
            if (Visibility == 1)
            {
                button?.FindBelow<EdgeMark>().ForEach(painter.PaintRaised);
            }
        }
    }

    private bool IsFor(Button button) => button.Canvas!.Order > above && button.Canvas.Order <= Canvas!.Order;

    private sealed class Follower(FocusFrame frame, UiHost ui) : Component, IUpdated
    {
        private const float BreathsPerSecond = 1.2f;

        /// <summary>A button that is only pale, as it can't be used now, has a frame in full light.</summary>
        private const float TimesBrighter = 4;

        public void Update(FrameClock clock)
        {
            float breath = 4 * MathF.Sin((float)(clock.UnscaledNow * BreathsPerSecond * Math.Tau));
            frame.button = ui.ButtonOfKeyboard is { } found && frame.IsFor(found) ? found : null;
            frame.Place = frame.button?.BoundsOnCanvas().Shrink(-Air - breath);
            float opacity = 1;
            for (Element? at = frame.button; at is not null; at = at.Parent as Element)
            {
                opacity *= at.Opacity;
            }

            frame.Visibility = Math.Min(1, opacity * TimesBrighter);
        }
    }
}
