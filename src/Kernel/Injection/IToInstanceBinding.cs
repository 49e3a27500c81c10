namespace Keystave.Injection;

/// <summary>The last word of a binding to a ready object; it may be left out.</summary>
public interface IToInstanceBinding
{
    /// <summary>The object has injected members: fill them when everything is bound.</summary>
    IToInstanceBinding QueueInstanceForInjection();
}
