namespace Keystave.Injection;

/// <summary>Gives bound services on request. Prefer an injected member, which says openly what a class needs.</summary>
public interface IResolver
{
    T Resolve<T>();

    object Resolve(Type type);
}
