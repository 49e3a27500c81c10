/*
 * Carries a typed property as four numbers through delegates, so that code holding only a Channel
 * and an untyped target can move it.
 */
using System.Numerics;

namespace Brightloom.Engine.Motion;

/// <summary>A <see cref="Channel"/> that knows whose property it is and of what type; made by <c>Channel.Of</c>.</summary>
public sealed class Channel<TTarget, TValue> : Channel
    where TTarget : class
{
    private readonly Func<TTarget, Vector4> read;
    private readonly Action<TTarget, Vector4> write;
    /// <summary>
    /// Must lay out the numbers as read does and write expects: the Vector2 (3, 4) becomes (3, 4,
    /// 0, 0).
    /// </summary>
    private readonly Func<TValue, Vector4> pack;

    internal Channel(string name, Func<TTarget, Vector4> read, Action<TTarget, Vector4> write, Func<TValue, Vector4> pack)
        : base(name)
    {
        this.read = read;
        this.write = write;
        this.pack = pack;
    }

    internal Vector4 Pack(TValue value) => pack(value);

    /// <summary>
    /// The cast throws InvalidCastException for a target of another type, before the delegate runs.
    /// </summary>
    internal override Vector4 Read(object target) => read((TTarget)target);

    internal override void Write(object target, Vector4 value) => write((TTarget)target, value);
}
