using System.Numerics;

namespace Brightloom.Engine.Input;

/// <summary>
/// What the player does, one snapshot a step. The window reports here as things happen; a test or a simulation reports
/// through the same methods.
/// </summary>
public sealed class PlayerInput
{
    private readonly HashSet<Key> held = [];
    private List<InputEvent> coming = [];
    private List<InputEvent> events = [];

    /// <summary>Everything that happened since the last step, in order.</summary>
    public IReadOnlyList<InputEvent> Events => events;

    /// <summary>In window pixels, Y down.</summary>
    public Vector2 Pointer { get; private set; }

    public bool PointerHeld { get; private set; }

    /// <summary>Where the latest press began.</summary>
    public Vector2 Press { get; private set; }

    /// <summary>How many presses there have been: tells a new one also to somebody who didn't look for a while.</summary>
    public int Presses { get; private set; }

    public bool IsHeld(Key key) => held.Contains(key);

    /// <summary>The key went down since the last step.</summary>
    public bool WentDown(Key key)
    {
        foreach (InputEvent happened in events)
        {
            if (happened.Kind == InputEventKind.KeyDown && happened.Key == key && !happened.Repeated)
            {
                return true;
            }
        }

        return false;
    }

    public void Report(InputEvent happened) => coming.Add(happened);

    public void PointerDown(Vector2 at) => Report(new InputEvent(InputEventKind.PointerDown, at));

    public void PointerMove(Vector2 to) => Report(new InputEvent(InputEventKind.PointerMove, to));

    public void PointerUp(Vector2 at) => Report(new InputEvent(InputEventKind.PointerUp, at));

    public void KeyDown(Key key) => Report(new InputEvent(InputEventKind.KeyDown, Key: key));

    public void KeyUp(Key key) => Report(new InputEvent(InputEventKind.KeyUp, Key: key));

    /// <summary>Makes all that was reported the snapshot of the coming step.</summary>
    public void BeginStep()
    {
        (events, coming) = (coming, events);
        coming.Clear();
        foreach (InputEvent happened in events)
        {
            switch (happened.Kind)
            {
                case InputEventKind.PointerDown:
                    (Pointer, PointerHeld) = (happened.Position, true);
                    Press = happened.Position;
                    Presses++;
                    break;
                case InputEventKind.PointerMove:
                    Pointer = happened.Position;
                    break;
                case InputEventKind.PointerUp:
                    (Pointer, PointerHeld) = (happened.Position, false);
                    break;
                case InputEventKind.KeyDown:
                    held.Add(happened.Key);
                    break;
                case InputEventKind.KeyUp:
                    held.Remove(happened.Key);
                    break;
            }
        }
    }
}
