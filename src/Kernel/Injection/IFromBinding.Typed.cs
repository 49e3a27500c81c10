namespace Keystave.Injection;

/// <summary>Like <see cref="IFromBinding"/> for a single interface, where the compiler can check the implementation.</summary>
public interface IFromBinding<in TInterface>
{
    IToTypeBinding ImplementedBy<T>()
        where T : TInterface;

    IToTypeBinding ImplementedBy(Type type);

    IToInstanceBinding ImplementedByInstance<T>(T toObject)
        where T : notnull, TInterface;
}
