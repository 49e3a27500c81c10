using System.Numerics;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Framework.UI;

namespace Brightloom.Framework.Tutorial;

/// <summary>What points at a place.</summary>
public enum CursorType
{
    Finger,
    Arrow,
}

/// <summary>A hand that taps at a place, where the player is to do the same. The pointer goes through it.</summary>
public sealed class FingerPointingWindow : Window<FingerPointingWindow.Options>
{
    private const float Size = 210;

    /// <summary>Of the finger and of the arrow, as a share of the picture.</summary>
    private static readonly Vector2 Tip = new(0.42f, 0.06f);

    private readonly Image tutorialHand = new("Ui/hand", Size) { Pivot = Tip };
    private readonly Element place = new() { Anchor = At.TopLeft };
    private float? rotation;

    protected internal override WindowBackground Background => WindowBackground.None;

    protected internal override bool IsPopup => true;

    protected internal override Element Build()
    {
        tutorialHand.Picture = WindowOptions.CursorType == CursorType.Arrow ? "Ui/arrow" : "Ui/hand";
        place.Attach(tutorialHand);
        return new Element { Width = Length.Fill, Height = Length.Fill, BlocksInput = false, Content = [place] };
    }

    protected internal override void Initialize()
    {
        PointAt(WindowOptions.Getter());
        Object.Add(new Following(this));
    }

    private void PointAt(Vector2 target)
    {
        place.Offset = target - (Tip * Size);
        bool isLow = place.Offset.Y + Size > place.Canvas!.Size.Y;
        float wanted = WindowOptions.Rotation ?? (isLow ? 160 : -30);
        if (rotation != wanted)
        {
            rotation = wanted;
            Tap(wanted);
        }
    }

    private void Tap(float degrees)
    {
        (float sin, float cos) = MathF.SinCos(degrees * MathF.PI / 180);
        tutorialHand.Rotation = degrees;
        tutorialHand.Offset = default;
        tutorialHand.MoveTo(new Vector2(-sin, cos) * WindowOptions.Distance)
            .For(WindowOptions.Speed).After(WindowOptions.Delay).Ease(Ease.OutSine).Yoyo().Unscaled();
    }

    /// <summary>The finger stays with its place, which moves when the window gets another size.</summary>
    private sealed class Following(FingerPointingWindow finger) : Component, ILateUpdated
    {
        private bool isLost;

        public void LateUpdate(FrameClock clock)
        {
            if (!isLost && !finger.IsClosing)
            {
                // A place that is gone is reported once, not every frame.
                isLost = true;
                finger.PointAt(finger.WindowOptions.Getter());
                isLost = false;
            }
        }
    }

    /// <param name="Getter">Where its tip goes, in units of the canvas.</param>
    /// <param name="Speed">Seconds from one end of its way to the other.</param>
    /// <param name="Delay">Before it first moves.</param>
    /// <param name="Rotation">Clockwise in degrees; at 0 it comes from below. Null for wherever there is room for it.</param>
    /// <param name="Distance">How far it draws back.</param>
    public sealed record Options(
        Func<Vector2> Getter,
        float Speed = 0.5f,
        float Delay = 0.4f,
        float? Rotation = null,
        float Distance = 60,
        CursorType CursorType = CursorType.Finger) : IWindowOptions<FingerPointingWindow>;
}
