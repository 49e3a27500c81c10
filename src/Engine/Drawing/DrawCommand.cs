using Brightloom.Engine.Maths;

namespace Brightloom.Engine.Drawing;

/// <summary>A run of rectangles from one page within one clip.</summary>
/// <param name="Clip">In window pixels; null draws everywhere.</param>
public readonly record struct DrawCommand(TexturePage Page, Rect? Clip, int FirstQuad, int QuadCount);
