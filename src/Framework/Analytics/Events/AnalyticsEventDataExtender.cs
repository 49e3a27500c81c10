/*
 * Runs an event past the extension providers, which add their parameters to the caller's own
 * dictionary.
 */
using Keystave.Injection;

namespace Brightloom.Framework.Analytics.Events;

/// <inheritdoc cref="IAnalyticsEventDataExtender"/>
public sealed class AnalyticsEventDataExtender(
    IAttributedInstancesFactory<EventDataExtensionAttribute, AnalyticsEventDataExtensionProvider> factory) : IAnalyticsEventDataExtender
{
    // Made late: providers ask services that report to analytics themselves.
    private AnalyticsEventDataExtensionProvider[]? providers;

    public void Extend(string key, Dictionary<string, object?> data)
    {
        // The try spans the whole loop: a provider that throws ends it, and what earlier ones
        // added stays.
        try
        {
            // Stored only once all instances exist, so a failed creation is tried again with the
            // next event.
            foreach (AnalyticsEventDataExtensionProvider provider in providers ??= [.. factory.GetInstances()])
            {
                if (provider.CanProvideFor(key, data))
                {
                    foreach ((string name, object? value) in provider.GetExtensionParams())
                    {
                        // Replaces a parameter of the same name, so the last provider wins.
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
