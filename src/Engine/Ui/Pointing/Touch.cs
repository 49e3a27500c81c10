namespace Brightloom.Engine.Ui.Pointing;

/// <summary>
/// What the pointer does on one element. The front-most element below the pointer gets the press and stays its owner: the
/// release goes there wherever it happens, and it is a click only if it happens on it. When the pointer moves, the nearest
/// element that drags that way takes over, so a list scrolls although the press was on a button in it.
/// </summary>
public sealed class Touch
{
    /// <summary>The pointer went down on it or on anything in it; comes before <see cref="Pressed"/>.</summary>
    public event Action<PointerAction>? PressedInside;

    public event Action<PointerAction>? Pressed;

    /// <summary>The press is over: by a release anywhere, or because a drag took it away.</summary>
    public event Action<PointerAction>? Released;

    public event Action<PointerAction>? Clicked;

    public event Action<PointerAction>? Entered;

    public event Action<PointerAction>? Exited;

    public event Action<PointerAction>? DragStarted;

    public event Action<PointerAction>? Dragged;

    public event Action<PointerAction>? DragEnded;

    /// <summary>The wheel turned over it. Whoever listens keeps the wheel from what is around it.</summary>
    public event Action<PointerAction>? WheelTurned;

    /// <summary>The drags it takes; none while it is only pressed and clicked.</summary>
    public DragAxis Drags { get; set; }

    internal bool HearsWheel => WheelTurned is not null;

    internal void Raise(TouchKind kind, in PointerAction action)
    {
        Action<PointerAction>? listeners = kind switch
        {
            TouchKind.PressedInside => PressedInside,
            TouchKind.Pressed => Pressed,
            TouchKind.Released => Released,
            TouchKind.Clicked => Clicked,
            TouchKind.Entered => Entered,
            TouchKind.Exited => Exited,
            TouchKind.DragStarted => DragStarted,
            TouchKind.Dragged => Dragged,
            TouchKind.DragEnded => DragEnded,
            _ => WheelTurned,
        };
        listeners.Raise(action, kind.ToString());
    }
}
