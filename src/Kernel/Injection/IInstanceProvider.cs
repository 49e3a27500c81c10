namespace Keystave.Injection;

/// <summary>Creates a new object at every call, with its constructor's services and its injected members.</summary>
public interface IInstanceProvider
{
    T GetInstance<T>();

    T GetInstance<T>(Type type);

    object GetInstance(Type type);
}
