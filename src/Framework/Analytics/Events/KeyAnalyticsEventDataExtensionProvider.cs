/*
 * Ties an extension provider to one event key: the sealed check compares keys exactly, case
 * included, and asks the subclass about the data only on a match.
 */
namespace Brightloom.Framework.Analytics.Events;

/// <summary>Adds parameters to the events of one key.</summary>
public abstract class KeyAnalyticsEventDataExtensionProvider : AnalyticsEventDataExtensionProvider
{
    protected abstract string EventKey { get; }

    public sealed override bool CanProvideFor(string eventKey, IReadOnlyDictionary<string, object?> data) =>
        eventKey == EventKey && CanProvideForInternal(data);

    protected abstract bool CanProvideForInternal(IReadOnlyDictionary<string, object?> data);
}
