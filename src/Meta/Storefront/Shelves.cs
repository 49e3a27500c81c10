using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui.Painting;

namespace Brightloom.Vantra.Meta.Storefront;

/// <summary>Goods side by side on as many boards as they need, each with its price below the board.</summary>
internal sealed class Shelves : Grid
{
    /// <summary>Where goods stand, from the upper edge of their place.</summary>
    public const float Board = 300;
    public const float BoardThickness = 40;

    public Shelves(int columns = 3)
        : base(columns)
    {
        Width = Length.Fill;
        Stretches = true;
        Justify = Justify.Center;
    }

    protected override void Paint(Painter painter)
    {
        int rows = (Children.Count + Columns - 1) / Columns;
        for (int row = 0; row < rows; row++)
        {
            float y = (row * Size.Y / rows) + Board;
            painter.Fill(new Rect(0, y + BoardThickness, Size.X, 14), Palette.Outline.Fade(0.35f));
            painter.Fill(new Rect(0, y, Size.X, BoardThickness), Palette.Outline);
            painter.Fill(new Rect(0, y + 5, Size.X, BoardThickness - 10), Wood.Face);
            painter.Fill(new Rect(0, y + 5, Size.X, 9), Wood.Shine);
        }
    }
}
