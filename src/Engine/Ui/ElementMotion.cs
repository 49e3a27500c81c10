using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Ui.Text;

namespace Brightloom.Engine.Ui;

/// <summary>
/// The motions of an element: <c>card.FadeTo(0).For(0.2f)</c>. Only <see cref="SizeTo"/> moves the layout with it.
/// </summary>
public static class ElementMotion
{
    public static readonly Channel<Element, Vector2> OffsetChannel =
        Channel.Of<Element>("offset", element => element.Offset, (element, value) => element.Offset = value);

    public static readonly Channel<Element, Vector2> ScaleChannel =
        Channel.Of<Element>("scale", element => element.Scale, (element, value) => element.Scale = value);

    public static readonly Channel<Element, float> RotationChannel =
        Channel.Of<Element>("rotation", element => element.Rotation, (element, value) => element.Rotation = value);

    public static readonly Channel<Element, float> OpacityChannel =
        Channel.Of<Element>("opacity", element => element.Opacity, (element, value) => element.Opacity = value);

    public static readonly Channel<Element, Vector2> SizeChannel =
        Channel.Of<Element>("size", element => element.Size, (element, value) => (element.Width, element.Height) = (value.X, value.Y));

    public static readonly Channel<Image, Color> TintChannel =
        Channel.Of<Image>("tint", image => image.Tint, (image, value) => image.Tint = value);

    public static readonly Channel<Label, Color> TextColorChannel =
        Channel.Of<Label>("text colour", label => label.Color, (label, value) => label.Color = value);

    /// <summary>Shown this far from its place in the layout.</summary>
    public static Tween MoveTo(this Element element, Vector2 offset) => element.Tween(OffsetChannel, offset);

    public static Tween ScaleTo(this Element element, float scale) => element.Tween(ScaleChannel, new Vector2(scale));

    public static Tween ScaleTo(this Element element, Vector2 scale) => element.Tween(ScaleChannel, scale);

    public static Tween TurnTo(this Element element, float degrees) => element.Tween(RotationChannel, degrees);

    public static Tween FadeTo(this Element element, float opacity) => element.Tween(OpacityChannel, opacity);

    /// <summary>Grows or shrinks to a fixed size; what stands around it makes room.</summary>
    public static Tween SizeTo(this Element element, Vector2 size) => element.Tween(SizeChannel, size);

    public static Tween ColorTo(this Image image, Color tint) => image.Tween(TintChannel, tint);

    public static Tween ColorTo(this Label label, Color color) => label.Tween(TextColorChannel, color);
}
