namespace Brightloom.Engine.Frame;

/// <summary>Raises events whose handlers must all be reached, whatever the others do: the closing game saves in one of them.</summary>
public static class Handlers
{
    public static void Raise(Action? handlers, string name)
    {
        foreach (Action handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                handler();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, name);
            }
        }
    }

    public static void Raise<T>(Action<T>? handlers, T value, string name)
    {
        foreach (Action<T> handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                handler(value);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, name);
            }
        }
    }
}
