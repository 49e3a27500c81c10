using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Painting;

namespace Brightloom.Engine.Ui;

/// <summary>
/// A picture by its name. It takes its own size unless another is given; pictures with borders stretch between them, others
/// keep their shape within the frame.
/// </summary>
public class Image : Element
{
    public Image(string? picture = null)
    {
        Picture = picture;
    }

    public Image(string picture, float size)
        : this(picture)
    {
        Width = size;
        Height = size;
    }

    /// <summary>The name of the picture; null shows nothing.</summary>
    public string? Picture { get; set => Set(ref field, value, Change.Content); }

    /// <summary>Which frame of an animated picture is shown; they begin anew after the last.</summary>
    public int FrameIndex { get; set => Set(ref field, value, Change.Look); }

    public Color Tint { get; set => Set(ref field, value, Change.Look); } = Color.White;

    /// <summary>Fills the frame although that changes the picture's shape.</summary>
    public bool Stretches { get; set => Set(ref field, value, Change.Look); }

    protected internal override bool Yields => false;

    protected internal override void Paint(Painter painter)
    {
        if (Picture is null || Tint.A == 0)
        {
            return;
        }

        Picture[] frames = painter.Pictures.Frames(Picture);
        Picture picture = frames[FrameIndex % frames.Length];
        var target = new Rect(0, 0, Size.X, Size.Y);
        if (picture.Slice == Vector4.Zero && !Stretches)
        {
            float scale = Math.Min(Size.X / picture.Size.X, Size.Y / picture.Size.Y);
            target = At.Place(target, picture.Size * scale, At.Center);
        }

        painter.Draw(picture, target, Tint);
    }

    protected override Vector2 MeasureContent(Vector2 room)
    {
        if (Picture is null)
        {
            return Vector2.Zero;
        }

        Vector2 size = (Canvas ?? throw new InvalidOperationException($"{this} has no size before it is on a canvas."))
            .Ui.Pictures.Get(Picture).Size;

        // With one side given, the other follows the shape of the picture.
        return Width.IsFixed ? size * (Width.Units / size.X)
            : Height.IsFixed ? size * (Height.Units / size.Y)
            : size;
    }
}
