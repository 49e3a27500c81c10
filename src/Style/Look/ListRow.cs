/*
 * A full-width button with a click sound whose block changes colour with its state; the caller
 * sets IsChosen, and a change asks for a new look.
 */
using Brightloom.Vantra.Audio.Components;

namespace Brightloom.Vantra.Look;

/// <summary>A quiet button as wide as its list: what it holds matters more than itself.</summary>
public class ListRow : Button
{
    public ListRow(bool isChosen = false, Action? clicked = null)
        : base(clicked)
    {
        IsChosen = isChosen;
        Width = Length.Fill;
        Height = 100;
        Add(new TapButton());
        Padding = new Edges(28, 8, 28, 8);
    }

    public bool IsChosen { get; set => Set(ref field, value, Change.Look); }

    protected override void Paint(Painter painter)
    {
        // Being chosen wins over hovering, so a chosen row doesn't react to the pointer; pressing
        // still lightens it, by 12% at a pressure of 1.
        Color color = IsChosen ? Palette.PanelEdge : IsHovered ? Palette.Raised : Palette.Raised.Fade(0.45f);
        painter.Draw(painter.Pictures.Get("Ui/block"), new Rect(0, 0, Size.X, Size.Y), Color.Mix(color, Color.White, Pressure * 0.12f));
    }
}
