namespace Brightloom.Framework.Configuration;

/// <summary>
/// What the game needs of a service that hands out configurations. The fetch may run on any thread; the rest is only
/// called when it has ended well.
/// </summary>
public interface IRemoteConfigService
{
    Task Fetch();

    /// <summary>Makes what was fetched the current values.</summary>
    Task Activate();

    IReadOnlyCollection<string> GetKeys();

    string GetValue(string key);
}
