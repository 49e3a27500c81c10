/*
 * Serves configuration texts from the dictionary that it is itself: a test adds a text under its
 * key, and starting or stopping a fetch changes nothing.
 */
using Keystave.Configuration.Fetch;

namespace Keystave.Tests.Configuration;

/// <summary>A remote service that answers at once.</summary>
internal sealed class RemoteTexts : Dictionary<string, string>, IConfigsFetcher
{
    public void StartFetching(TimeSpan fetchLimitTime)
    {
    }

    public Task StopFetchingAndApply() => Task.CompletedTask;

    public IReadOnlyCollection<string> GetKeys() => Keys;

    public string GetValue(string key) => this[key];

    public bool HasKey(string key) => ContainsKey(key);
}
