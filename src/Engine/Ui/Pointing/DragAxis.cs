namespace Brightloom.Engine.Ui.Pointing;

/// <summary>Which way the pointer must move at first for an element to take the drag.</summary>
public enum DragAxis
{
    None,
    Horizontal,
    Vertical,
    Any,
}
