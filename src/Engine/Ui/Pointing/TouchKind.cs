/*
 * Tells Touch.Raise which event to fire; a kind without an arm there fires WheelTurned.
 */
namespace Brightloom.Engine.Ui.Pointing;

internal enum TouchKind
{
    PressedInside,
    Pressed,
    Released,
    Clicked,
    Entered,
    Exited,
    DragStarted,
    Dragged,
    DragEnded,
    WheelTurned,
}
