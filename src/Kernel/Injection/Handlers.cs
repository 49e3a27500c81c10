using System.Collections;
using Keystave.Modules;

namespace Keystave.Injection;

/// <summary>
/// One of a family in which each is for some kinds of things, as each price has its spender. Whoever has such a thing finds
/// its handler with <see cref="Handlers.For"/>.
/// </summary>
public interface IHandler<in TThing>
{
    /// <summary>Of several that can process a thing the one with the highest priority does, and of equal ones the first.</summary>
    Priority Priority => Priority.Simple;

    bool CanProcess(TThing thing);
}

public static class Handlers
{
    /// <summary>Who is for this thing; null if nobody is.</summary>
    public static THandler? FindFor<THandler, TThing>(this IEnumerable<THandler> family, TThing thing)
        where THandler : class, IHandler<TThing> =>
        family.Where(handler => handler.CanProcess(thing)).MaxBy(handler => handler.Priority);

    /// <summary>Who is for this thing. That nobody is, is a mistake of whoever made this kind of things.</summary>
    public static THandler For<THandler, TThing>(this IEnumerable<THandler> family, TThing thing)
        where THandler : class, IHandler<TThing> =>
        family.FindFor(thing) ?? throw new KeystaveException(
            $"There is no {typeof(THandler).Name} for {thing}. Add one where {thing?.GetType().Name} is declared, as the others of its kind do.");
}

/// <summary>
/// All classes marked with <see cref="InstallAttribute"/> that are a <typeparamref name="T"/>, with their services. They are
/// created when the first one is looked for, as they may need whoever looks for them.
/// </summary>
public sealed class Installed<T>(IAttributedInstancesFactory<InstallAttribute, T> factory) : IEnumerable<T>
{
    private T[] All => field ??= [.. factory.GetInstances()];

    public IEnumerator<T> GetEnumerator() => All.AsEnumerable().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
