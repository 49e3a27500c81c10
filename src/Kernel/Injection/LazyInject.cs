namespace Keystave.Injection;

/// <inheritdoc cref="ILazyGetter{T}"/>
internal sealed class LazyInject<T>(IResolver resolver) : ILazyGetter<T>
    where T : class
{
    private T? instance;

    public T Value => instance ??= resolver.Resolve<T>();
}
