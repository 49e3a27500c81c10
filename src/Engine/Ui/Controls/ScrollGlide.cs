using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;

namespace Brightloom.Engine.Ui.Controls;

/// <summary>Moves a scroll view under the finger, lets it run on when thrown and pulls it back behind its ends.</summary>
internal sealed class ScrollGlide(ScrollView view) : Component, IUpdated
{
    private const float KeptPerStep = 0.966f;
    private const float SlowestSpeed = 25;
    private const float FastSpeed = 250;

    // How much of a move shows when the content is already pulled over its end.
    private const float Stretch = 0.5f;
    private float movedInStep;
    private float pulled;
    private float speed;

    public bool IsHeld { get; private set; }

    /// <summary>Fast enough that a finger on it means to stop it.</summary>
    public bool IsFast => Math.Abs(speed) > FastSpeed;

    public void Stop() => speed = 0;

    public void StartDrag()
    {
        IsHeld = !view.Locked;
        pulled = view.Position;
        speed = 0;
        movedInStep = 0;
    }

    public void Drag(float moved)
    {
        if (!IsHeld)
        {
            return;
        }

        pulled -= moved;
        movedInStep -= moved;
        float inside = Math.Clamp(pulled, 0, view.End);
        float over = Math.Abs(pulled - inside) * Stretch;
        float length = Math.Max(1, view.ViewLength);

        // The further over the end, the harder it pulls back; never more than a whole view.
        view.Position = inside + (MathF.Sign(pulled - inside) * length * over / (length + over));
    }

    public void EndDrag()
    {
        if (!IsHeld)
        {
            return;
        }

        IsHeld = false;
        float restsAt = view.Position + (speed * FrameClock.StepSeconds / (1 - KeptPerStep));
        if (view.Snap > 0)
        {
            // One throw turns to the next page at most.
            float from = view.Position;
            view.ScrollTo(view.RestNear(Math.Clamp(restsAt, from - (view.Snap / 2), from + (view.Snap / 2))), 0.35f);
        }
        else
        {
            ReturnInside();
        }
    }

    public void Update(FrameClock clock)
    {
        if (IsHeld)
        {
            // The speed of the last few steps: a finger that rested before it left doesn't throw.
            speed = (speed * 0.6f) + (movedInStep / FrameClock.StepSeconds * 0.4f);
            movedInStep = 0;
        }
        else if (speed != 0)
        {
            view.Position += speed * clock.UnscaledDelta;
            bool isOver = view.Position < 0 || view.Position > view.End;
            speed *= isOver ? KeptPerStep * 0.7f : KeptPerStep;
            if (Math.Abs(speed) < (isOver ? FastSpeed : SlowestSpeed))
            {
                speed = 0;
                ReturnInside();
            }
        }
    }

    protected internal override void OnDisabled()
    {
        IsHeld = false;
        speed = 0;
    }

    private void ReturnInside()
    {
        if (speed == 0 && (view.Position < 0 || view.Position > view.End))
        {
            view.ScrollTo(view.Position, 0.35f);
        }
    }
}
