using Keystave.Modules;

namespace Keystave.Saves;

/// <summary>On a <see cref="Saveable{T}"/>: it is bound as one service under all these interfaces.</summary>
public sealed class SaveableAttribute(params Type[] bindTo) : KeystaveAttribute
{
    public IReadOnlyList<Type> BindTo { get; } = bindTo;
}
