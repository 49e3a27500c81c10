namespace Keystave.Injection;

/// <summary>A service that is looked up when it is first needed, not when its user is created.</summary>
public interface ILazyGetter<out T>
{
    T Value { get; }
}
