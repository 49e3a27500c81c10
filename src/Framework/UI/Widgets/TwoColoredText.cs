using Brightloom.Engine.Drawing;
using Brightloom.Engine.Ui.Text;

namespace Brightloom.Framework.UI.Widgets;

/// <summary>A text that has a second colour for when something is the matter, such as a price that is too high.</summary>
public sealed class TwoColoredText(string text, TextStyle style, Color secondaryColor) : Label(text, style)
{
    private readonly Color mainColor = style.Color;

    public void UpdateText(string value, bool useSecondaryColor)
    {
        Text = value;
        Color = useSecondaryColor ? secondaryColor : mainColor;
    }
}
