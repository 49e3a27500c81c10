using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Ui.Painting;

namespace Brightloom.Vantra.Tools.Screens.Motion;

/// <summary>One easing as a thread of stitches, with a bead that runs along it.</summary>
internal sealed class EasingPlot : Element
{
    private const int Stitches = 30;
    private readonly Ease ease;
    private readonly Color color;

    public EasingPlot(Ease ease, Color color)
    {
        this.ease = ease;
        this.color = color;
        Width = Length.Fill;
        Height = Length.Fill;
    }

    /// <summary>Where the bead is, from 0 to 1.</summary>
    public float Time { get; set => Set(ref field, value, Change.Look); }

    protected override void Paint(Painter painter)
    {
        painter.Draw(painter.Pictures.Get("Ui/patch"), new Rect(0, 0, Size.X, Size.Y), Palette.Well, 0.45f);
        Picture stitch = painter.Pictures.Get("Ui/stitch");
        for (int i = 0; i <= Stitches; i++)
        {
            float time = i / (float)Stitches;
            float size = time <= Time ? 9 : 6;
            Draw(stitch, At(time), size, time <= Time ? color : color.Fade(0.6f));
        }

        Vector2 bead = At(Time);
        Draw(painter.Pictures.Get("Effects/glow"), bead, 84, color.Fade(0.8f));
        Draw(painter.Pictures.Get("Ui/knob"), bead, 26, Palette.Text);

        void Draw(Picture picture, Vector2 middle, float size, Color tint) =>
            painter.Draw(picture, new Rect(middle.X - (size / 2), middle.Y - (size / 2), size, size), tint);
    }

    /// <summary>Room is left above and below for those that shoot past their goal.</summary>
    private Vector2 At(float time) => new(
        24 + ((Size.X - 48) * time),
        (Size.Y * 0.75f) - (Size.Y * 0.5f * ease.At(time)));
}
