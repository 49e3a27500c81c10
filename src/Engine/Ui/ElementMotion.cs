/*
 * Pairs each animated property with a static channel that reads and writes it, and starts tweens
 * towards a goal through that channel. Writes go through the property's own setter, which reports
 * Change.Look, so the canvas is painted again but nothing is measured anew. The returned Tween is
 * where the caller sets the duration.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;

namespace Brightloom.Engine.Ui;

/// <summary>
/// The motions of an element: <c>card.FadeTo(0).For(0.2f)</c>. None of them moves the layout.
/// </summary>
public static class ElementMotion
{
    private static readonly Channel<Element, Vector2> OffsetChannel =
        Channel.Of<Element>("offset", element => element.Offset, (element, value) => element.Offset = value);

    private static readonly Channel<Element, Vector2> ScaleChannel =
        Channel.Of<Element>("scale", element => element.Scale, (element, value) => element.Scale = value);

    /// <summary>
    /// The setter keeps degrees as given, without wrapping: 370 looks like 10 but is another value
    /// to turn from.
    /// </summary>
    private static readonly Channel<Element, float> RotationChannel =
        Channel.Of<Element>("rotation", element => element.Rotation, (element, value) => element.Rotation = value);

    private static readonly Channel<Element, float> OpacityChannel =
        Channel.Of<Element>("opacity", element => element.Opacity, (element, value) => element.Opacity = value);

    /// <summary>
    /// Typed to Image because Element has no Tint.
    /// </summary>
    private static readonly Channel<Image, Color> TintChannel =
        Channel.Of<Image>("tint", image => image.Tint, (image, value) => image.Tint = value);

    /// <summary>Shown this far from its place in the layout.</summary>
    public static Tween MoveTo(this Element element, Vector2 offset) => element.Tween(OffsetChannel, offset);

    /// <summary>
    /// One factor for both axes: 1.2 becomes (1.2, 1.2), about the element's Pivot.
    /// </summary>
    public static Tween ScaleTo(this Element element, float scale) => element.Tween(ScaleChannel, new Vector2(scale));

    public static Tween ScaleTo(this Element element, Vector2 scale) => element.Tween(ScaleChannel, scale);

    public static Tween TurnTo(this Element element, float degrees) => element.Tween(RotationChannel, degrees);

    /// <summary>
    /// At 0 the element is still Active, so it keeps its room in the layout.
    /// </summary>
    public static Tween FadeTo(this Element element, float opacity) => element.Tween(OpacityChannel, opacity);

    public static Tween ColorTo(this Image image, Color tint) => image.Tween(TintChannel, tint);
}
