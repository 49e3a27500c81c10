using Brightloom.Engine.Drawing;

namespace Brightloom.Engine.Ui.Text;

/// <summary>How letters look.</summary>
/// <param name="Size">Height of the letters in design units, as type sizes are given.</param>
/// <param name="Outline">Width of the dark line around the letters, in design units.</param>
/// <param name="Drop">How far the outline also reaches down, which makes letters look thick.</param>
public readonly record struct TextStyle(
    float Size,
    FontWeight Weight,
    Color Color,
    float Outline = 0,
    Color OutlineColor = default,
    float Drop = 0);
