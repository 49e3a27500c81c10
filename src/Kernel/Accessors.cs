using System.Reflection;

namespace Keystave;

/// <summary>
/// Reads and writes properties that are only known as the game runs. Reflection would write and compile code of its own for
/// each of them, which takes longer than all that a start does with it.
/// </summary>
internal static class Accessors
{
    private static readonly MethodInfo MakeGetter = MethodOf(nameof(TypedGetter));
    private static readonly MethodInfo MakeSetter = MethodOf(nameof(TypedSetter));

    public static Func<object, object?> GetterOf(PropertyInfo property) =>
        (Func<object, object?>)MakeGetter.MakeGenericMethod(property.DeclaringType!, property.PropertyType).Invoke(null, [property.GetMethod])!;

    public static Action<object, object?> SetterOf(PropertyInfo property) =>
        (Action<object, object?>)MakeSetter.MakeGenericMethod(property.DeclaringType!, property.PropertyType).Invoke(null, [property.SetMethod])!;

    private static Func<object, object?> TypedGetter<TOwner, TValue>(MethodInfo method)
        where TOwner : class
    {
        Func<TOwner, TValue> get = method.CreateDelegate<Func<TOwner, TValue>>();
        return owner => get((TOwner)owner);
    }

    private static Action<object, object?> TypedSetter<TOwner, TValue>(MethodInfo method)
        where TOwner : class
    {
        Action<TOwner, TValue> set = method.CreateDelegate<Action<TOwner, TValue>>();
        return (owner, value) => set((TOwner)owner, value is null ? default! : (TValue)value);
    }

    private static MethodInfo MethodOf(string name) => typeof(Accessors).GetMethod(name, BindingFlags.Static | BindingFlags.NonPublic)!;
}
