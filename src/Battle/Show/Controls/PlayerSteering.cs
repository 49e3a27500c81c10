using Brightloom.Engine.Input;
using Brightloom.Engine.Ui;

namespace Brightloom.Vantra.Battle.Show.Controls;

/// <summary>
/// Steers by dragging anywhere in the arena, or by the arrow keys and WASD, which act like a thumb that drags that way.
/// </summary>
public sealed class PlayerSteering(PlayerInput input, UiHost ui) : ISteeringSource
{
    private const float KeyDrag = 100;

    private int lastPress;
    private bool isOnArena;

    public Steering Get()
    {
        // Also one from the end of a pause: whoever has chosen a card grabs the stick before the window is gone.
        if (lastPress != input.Presses)
        {
            lastPress = input.Presses;

            // What is pressed on a button stays with the button.
            isOnArena = ui.Pointer.Over is not { Exists: true };
        }

        return input.PointerHeld && isOnArena ? new Steering { Start = input.Press, Now = input.Pointer, IsHeld = true } : SteerByKeys();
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
