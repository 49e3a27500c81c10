using System.Numerics;

namespace Brightloom.Engine.Input;

public enum InputEventKind
{
    PointerDown,
    PointerMove,
    PointerUp,
    Wheel,
    KeyDown,
    KeyUp,
    Text,
}

/// <summary>One thing the player did, in the order it happened.</summary>
/// <param name="Position">The pointer's place in window pixels, Y down; for <see cref="InputEventKind.Wheel"/> too.</param>
/// <param name="Wheel">Notches, up positive.</param>
/// <param name="Repeated">The key is held and repeats itself, as wanted in a text field.</param>
public readonly record struct InputEvent(InputEventKind Kind, Vector2 Position = default, Key Key = Key.None, float Wheel = 0, int Character = 0, bool Repeated = false);
