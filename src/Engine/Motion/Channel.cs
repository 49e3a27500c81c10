using System.Numerics;
using Brightloom.Engine.Drawing;

namespace Brightloom.Engine.Motion;

/// <summary>
/// One property that can be moved, such as the position of an element. Keep each in a static field: an object has at most
/// one tween for each of its channels. Every kind of value travels as four numbers, so that all tweens are of one type.
/// </summary>
public abstract class Channel(string name)
{
    public string Name { get; } = name;

    public static Channel<TTarget, float> Of<TTarget>(string name, Func<TTarget, float> get, Action<TTarget, float> set)
        where TTarget : class => new(
            name,
            target => new Vector4(get(target)),
            (target, value) => set(target, value.X),
            value => new Vector4(value));

    public static Channel<TTarget, Vector2> Of<TTarget>(string name, Func<TTarget, Vector2> get, Action<TTarget, Vector2> set)
        where TTarget : class => new(
            name,
            target => new Vector4(get(target), 0, 0),
            (target, value) => set(target, value.AsVector2()),
            value => new Vector4(value, 0, 0));

    public static Channel<TTarget, Color> Of<TTarget>(string name, Func<TTarget, Color> get, Action<TTarget, Color> set)
        where TTarget : class => new(
            name,
            target => Pack(get(target)),
            (target, value) => set(target, Unpack(value)),
            Pack);

    public override string ToString() => Name;

    internal abstract Vector4 Read(object target);

    internal abstract void Write(object target, Vector4 value);

    private static Vector4 Pack(Color color) => new(color.R, color.G, color.B, color.A);

    private static Color Unpack(Vector4 value)
    {
        // Easings that go past their goal leave the range of a colour.
        value = Vector4.Clamp(value + new Vector4(0.5f), Vector4.Zero, new Vector4(255));
        return new Color((byte)value.X, (byte)value.Y, (byte)value.Z, (byte)value.W);
    }
}
