namespace Keystave.Configuration.Fetch;

/// <summary>A source of configuration texts by key.</summary>
public interface IConfigsFetcher
{
    void StartFetching(TimeSpan fetchLimitTime);

    /// <summary>Ends the fetch; only then are there keys and values.</summary>
    Task StopFetchingAndApply();

    IReadOnlyCollection<string> GetKeys();

    string GetValue(string key);

    bool HasKey(string key);

    /// <summary>
    /// Gives up the text of a key that can't be read, so that one that came with the game serves instead. False when it
    /// did come with the game: that is an error nobody can mend at run time.
    /// </summary>
    bool Reject(string key) => false;
}
