using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Painting;

namespace Brightloom.Engine.Ui.Controls;

/// <summary>The thin mark that tells how much there is to scroll and where one is.</summary>
internal sealed class ScrollThumb : Element
{
    private const float Thick = 8;
    private readonly ScrollView view;

    public ScrollThumb(ScrollView view)
    {
        this.view = view;
        Width = Length.Fill;
        Height = Length.Fill;
        BlocksInput = false;
    }

    protected internal override void Paint(Painter painter)
    {
        // Content that goes on outside of its view has no edge that a thumb could lie on.
        if (view.End <= 0 || !view.Clips)
        {
            return;
        }

        float way = view.IsHorizontal ? Size.X : Size.Y;
        float length = Math.Max(60, way * way / (way + view.End));
        float at = (way - length) * Math.Clamp(view.Position / view.End, 0, 1);
        Rect place = view.IsHorizontal
            ? new Rect(at, Size.Y - Thick, length, Thick)
            : new Rect(Size.X - Thick, at, Thick, length);
        painter.Draw(painter.Pictures.Get("Ui/pill"), place, Color.White.Fade(0.35f));
    }
}
