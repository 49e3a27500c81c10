namespace Keystave.Injection;

/// <summary>A service that is looked up when it is first needed, not when its user is created.</summary>
public interface ILazyGetter<out T>
{
    T Value { get; }
}

/// <inheritdoc cref="ILazyGetter{T}"/>
internal sealed class LazyInject<T>(IResolver resolver) : ILazyGetter<T>
    where T : class
{
    private T? instance;

    public T Value => instance ??= resolver.Resolve<T>();
}
