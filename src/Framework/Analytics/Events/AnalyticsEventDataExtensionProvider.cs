namespace Brightloom.Framework.Analytics.Events;

/// <summary>Adds parameters to events that others report. Mark the class with <see cref="EventDataExtensionAttribute"/>.</summary>
public abstract class AnalyticsEventDataExtensionProvider
{
    /// <param name="data">With what providers before this one have added.</param>
    public abstract bool CanProvideFor(string eventKey, IReadOnlyDictionary<string, object?> data);

    public abstract Dictionary<string, object?> GetExtensionParams();
}
