using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Analytics;

/// <summary>Adds parameters to events that others report. Mark the class with <see cref="EventDataExtensionAttribute"/>.</summary>
public abstract class AnalyticsEventDataExtensionProvider
{
    /// <param name="data">With what providers before this one have added.</param>
    public abstract bool CanProvideFor(string eventKey, IReadOnlyDictionary<string, object?> data);

    public abstract Dictionary<string, object?> GetExtensionParams();
}

/// <summary>Adds parameters to the events of one key.</summary>
public abstract class KeyAnalyticsEventDataExtensionProvider : AnalyticsEventDataExtensionProvider
{
    protected abstract string EventKey { get; }

    public sealed override bool CanProvideFor(string eventKey, IReadOnlyDictionary<string, object?> data) =>
        eventKey == EventKey && CanProvideForInternal(data);

    protected abstract bool CanProvideForInternal(IReadOnlyDictionary<string, object?> data);
}

/// <summary>On an <see cref="AnalyticsEventDataExtensionProvider"/>.</summary>
public sealed class EventDataExtensionAttribute : KeystaveAttribute;

/// <summary>Adds to an event what other features know about it.</summary>
public interface IAnalyticsEventDataExtender
{
    void Extend(string key, Dictionary<string, object?> data);
}

/// <inheritdoc cref="IAnalyticsEventDataExtender"/>
public sealed class AnalyticsEventDataExtender(
    IAttributedInstancesFactory<EventDataExtensionAttribute, AnalyticsEventDataExtensionProvider> factory) : IAnalyticsEventDataExtender
{
    // Made late: providers ask services that report to analytics themselves.
    private AnalyticsEventDataExtensionProvider[]? providers;

    public void Extend(string key, Dictionary<string, object?> data)
    {
        try
        {
            foreach (AnalyticsEventDataExtensionProvider provider in providers ??= [.. factory.GetInstances()])
            {
                if (provider.CanProvideFor(key, data))
                {
                    foreach ((string name, object? value) in provider.GetExtensionParams())
                    {
                        data[name] = value;
                    }
                }
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"The event {key} is reported as it came, without all that belongs to it");
        }
    }
}
