using System.Numerics;

namespace Brightloom.Engine.Ui.Pointing;

/// <summary>What the pointer did, in units of the canvas; <see cref="Element.FromCanvas"/> turns a place into an element's own.</summary>
/// <param name="Moved">How far it came since the last event.</param>
/// <param name="Start">Where it was pressed.</param>
/// <param name="Wheel">Notches, up positive.</param>
public readonly record struct PointerAction(Vector2 Position, Vector2 Moved = default, Vector2 Start = default, float Wheel = 0);
