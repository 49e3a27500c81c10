using System.Runtime.CompilerServices;

namespace Brightloom.Engine;

/// <summary>
/// Keeps an error in one place from what comes after it. Raise every event like this: <c>LevelUp.Raise(level)</c>. All
/// listeners are reached, whatever the others do, and what goes wrong in one is logged once. A plain call of an event is
/// only right where that error has to stop what raises it.
/// </summary>
public static class Safely
{
    // Some events are raised in every frame. Those whose listeners are gone are forgotten.
    private static readonly ConditionalWeakTable<Delegate, OnceLog> Logs = [];

    public static void Raise(this Action? listeners, [CallerArgumentExpression(nameof(listeners))] string name = "") =>
        Reach(listeners, 0, static (listener, _) => listener(), name);

    public static void Raise<T>(this Action<T>? listeners, T value, [CallerArgumentExpression(nameof(listeners))] string name = "")
        where T : allows ref struct =>
        Reach(listeners, value, static (listener, value) => listener(value), name);

    public static void Raise<T1, T2>(
        this Action<T1, T2>? listeners, T1 first, T2 second, [CallerArgumentExpression(nameof(listeners))] string name = "") =>
        Reach(listeners, (first, second), static (listener, values) => listener(values.first, values.second), name);

    public static void Raise<T1, T2, T3>(
        this Action<T1, T2, T3>? listeners,
        T1 first,
        T2 second,
        T3 third,
        [CallerArgumentExpression(nameof(listeners))] string name = "") =>
        Reach(listeners, (first, second, third), static (listener, values) => listener(values.first, values.second, values.third), name);

    /// <summary>For one thing among several that don't depend on each other; its error is logged.</summary>
    /// <param name="context">Says in the log what failed.</param>
    public static void Run(Action action, string context)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, context);
        }
    }

    /// <param name="call">Knows no more than what it is given, so that raising an event allocates nothing.</param>
    private static void Reach<TListener, TValues>(TListener? listeners, TValues values, Action<TListener, TValues> call, string name)
        where TListener : Delegate
        where TValues : allows ref struct
    {
        foreach (TListener listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                call(listener, values);
            }
            catch (Exception exception)
            {
                Logs.GetOrCreateValue(listener).Exception(exception, $"A listener of {name}");
            }
        }
    }
}
