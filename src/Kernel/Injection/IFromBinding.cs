namespace Keystave.Injection;

/// <summary>The second word of a binding: what stands behind the interfaces.</summary>
public interface IFromBinding
{
    IToTypeBinding ImplementedBy<T>();

    IToTypeBinding ImplementedBy(Type type);

    IToInstanceBinding ImplementedByInstance<T>(T toObject)
        where T : notnull;
}
