using Brightloom.Engine.Input;
using Brightloom.Engine.Ui;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>
/// Steers by dragging anywhere in the arena, or by the arrow keys and WASD, which act like a thumb that drags that way.
/// </summary>
public sealed class PlayerSteering(PlayerInput input, UiHost ui) : ISteeringSource
{
    private const float KeyDrag = 100;

    /// <summary>Where the press began that steers now; null while there is none.</summary>
    private Vector2? press;

    public Steering Get()
    {
        if (FindPress() is { } begun)
        {
            // What is pressed on a button stays with the button.
            press = ui.Pointer.Over is null ? begun : null;
        }

        if (!input.PointerHeld)
        {
            press = null;
        }

        return press is { } start ? new Steering { Start = start, Now = input.Pointer, IsHeld = true } : SteerByKeys();
    }

    /// <summary>Where the latest press of this step began: the thumb may have moved on since.</summary>
    private Vector2? FindPress()
    {
        for (int i = input.Events.Count - 1; i >= 0; i--)
        {
            if (input.Events[i].Kind == InputEventKind.PointerDown)
            {
                return input.Events[i].Position;
            }
        }

        return null;
    }

    private Steering SteerByKeys()
    {
        var direction = new Vector2(
            Side(input.IsHeld(Key.Right) || input.IsHeld(Key.D), input.IsHeld(Key.Left) || input.IsHeld(Key.A)),
            Side(input.IsHeld(Key.Down) || input.IsHeld(Key.S), input.IsHeld(Key.Up) || input.IsHeld(Key.W)));
        return new Steering { Now = direction * KeyDrag, IsHeld = direction != Vector2.Zero, IsByKeys = true };
    }

    private static float Side(bool forward, bool back) => (forward ? 1 : 0) - (back ? 1 : 0);
}
