/*
 * Turns the state that the drawing library holds into events for PlayerInput. Each Poll reports
 * movement first, then the button, the wheel, keys and typed text, so a press lands where the
 * pointer is now. The window's events must be fetched anew before each Poll, or the same press
 * would be reported twice. Between looks it remembers the keys that are down, the last pointer
 * position and the presses that QuickClicks counted but the library has not shown.
 */
using System.Numerics;
using Brightloom.Engine.Input;
using Raylib_cs;

namespace Brightloom.Desktop.Window;

/// <summary>Reports what the window's pointer and keys do to the game.</summary>
internal sealed class RaylibInput(PlayerInput input, QuickClicks quickClicks)
{
    /// <summary>
    /// Several keys may lead to one: both Shifts are one Shift, and the Super keys count as
    /// Control. Keys without an entry are dropped, though the text they type still arrives.
    /// </summary>
    private static readonly Dictionary<KeyboardKey, Key> Keys = new()
    {
        [KeyboardKey.Escape] = Key.Escape,
        [KeyboardKey.Enter] = Key.Enter,
        [KeyboardKey.KpEnter] = Key.Enter,
        [KeyboardKey.Tab] = Key.Tab,
        [KeyboardKey.Space] = Key.Space,
        [KeyboardKey.Backspace] = Key.Backspace,
        [KeyboardKey.Delete] = Key.Delete,
        [KeyboardKey.Up] = Key.Up,
        [KeyboardKey.Down] = Key.Down,
        [KeyboardKey.Left] = Key.Left,
        [KeyboardKey.Right] = Key.Right,
        [KeyboardKey.Home] = Key.Home,
        [KeyboardKey.End] = Key.End,
        [KeyboardKey.PageUp] = Key.PageUp,
        [KeyboardKey.PageDown] = Key.PageDown,
        [KeyboardKey.LeftShift] = Key.Shift,
        [KeyboardKey.RightShift] = Key.Shift,
        [KeyboardKey.LeftControl] = Key.Control,
        [KeyboardKey.RightControl] = Key.Control,
        [KeyboardKey.LeftSuper] = Key.Control,
        [KeyboardKey.RightSuper] = Key.Control,
        [KeyboardKey.A] = Key.A,
        [KeyboardKey.B] = Key.B,
        [KeyboardKey.C] = Key.C,
        [KeyboardKey.D] = Key.D,
        [KeyboardKey.E] = Key.E,
        [KeyboardKey.S] = Key.S,
        [KeyboardKey.V] = Key.V,
        [KeyboardKey.W] = Key.W,
        [KeyboardKey.X] = Key.X,
        [KeyboardKey.F1] = Key.F1,
        [KeyboardKey.F2] = Key.F2,
        [KeyboardKey.F3] = Key.F3,
        [KeyboardKey.F5] = Key.F5,
        [KeyboardKey.F6] = Key.F6,
        [KeyboardKey.F7] = Key.F7,
        [KeyboardKey.F8] = Key.F8,
        [KeyboardKey.F12] = Key.F12,
        [KeyboardKey.Grave] = Key.Backquote,
    };

    /// <summary>
    /// Holds only keys that have an entry in Keys, so looking them up there can't fail.
    /// </summary>
    private readonly List<KeyboardKey> held = [];
    /// <summary>
    /// Outside the window, so that a pointer resting at 0, 0 is reported at the first look too.
    /// </summary>
    private Vector2 pointer = new(-1);
    private int unseenPresses;
    private int unseenBefore;

    /// <summary>Asks the window what happened. Often within a frame, so that a quick tap is not swallowed between two looks.</summary>
    /// <param name="pixelsPerPoint">The window counts in points, the game in pixels.</param>
    public void Poll(float pixelsPerPoint)
    {
        Vector2 now = Raylib.GetMousePosition() * pixelsPerPoint;
        if (now != pointer)
        {
            pointer = now;
            input.PointerMove(now);
        }

        PollButton(now);

        float wheel = Raylib.GetMouseWheelMove();
        if (wheel != 0)
        {
            input.Report(new InputEvent(InputEventKind.Wheel, now, Wheel: wheel));
        }

        // The list of pressed keys also has those that were let go again since the last look.
        for (int code = Raylib.GetKeyPressed(); code != 0; code = Raylib.GetKeyPressed())
        {
            if (Keys.TryGetValue((KeyboardKey)code, out Key key))
            {
                input.KeyDown(key);
                held.Add((KeyboardKey)code);
            }
        }

        // Backwards, because RemoveAt moves the later entries down. A key tapped between two looks
        // was added just above and is let go here, so the game gets both its down and its up.
        for (int i = held.Count - 1; i >= 0; i--)
        {
            KeyboardKey code = held[i];
            if (!Raylib.IsKeyDown(code))
            {
                held.RemoveAt(i);
                input.KeyUp(Keys[code]);
            }
            else if (Raylib.IsKeyPressedRepeat(code))
            {
                // Goes through Report with the Repeated mark, so it isn't taken for a new press.
                input.Report(new InputEvent(InputEventKind.KeyDown, Key: Keys[code], Repeated: true));
            }
        }

        for (int character = Raylib.GetCharPressed(); character != 0; character = Raylib.GetCharPressed())
        {
            input.Report(new InputEvent(InputEventKind.Text, now, Character: character));
        }
    }
    /// <summary>
    /// Balances two counts of the same presses: QuickClicks adds, the library's own presses take
    /// away. An ordinary press ends at 0, even if the library is first and the count is -1 for one
    /// look. A tap that the library missed leaves 1; the next look still finds 1 and makes up a
    /// press and a release.
    /// </summary>
    private void PollButton(Vector2 now)
    {
        unseenPresses += quickClicks.Take();
        if (Raylib.IsMouseButtonPressed(MouseButton.Left))
        {
            unseenPresses--;
            input.PointerDown(now);
        }

        if (Raylib.IsMouseButtonReleased(MouseButton.Left))
        {
            input.PointerUp(now);
        }

        // Both sources are a moment apart, so only a press that is still unseen at the next look was missed.
        bool wasMissed = unseenPresses > 0 && unseenBefore > 0 && !Raylib.IsMouseButtonDown(MouseButton.Left);
        // QuickClicks also counts clicks in other programs, so the pointer must be over this
        // window.
        if (wasMissed && Raylib.IsCursorOnScreen())
        {
            input.PointerDown(now);
            input.PointerUp(now);
        }

        // Several missed presses become one tap. The count is cleared even when the pointer was
        // elsewhere, or clicks in other programs would turn into a tap once it came back.
        unseenPresses = wasMissed ? 0 : unseenPresses;
        unseenBefore = unseenPresses;
    }
}
