using Brightloom.Engine.Resources;
using Keystave.Modules;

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

/// <summary>The texts that ship with the game: the files in resources/Configs by their names without ending.</summary>
internal sealed class LocalResourcesFetcher(ResourceFiles resources) : IConfigsFetcher
{
    private readonly Dictionary<string, (string Path, DateTime Written, string Text)> texts = [];

    public void StartFetching(TimeSpan fetchLimitTime = default)
    {
        if (texts.Count > 0)
        {
            return;
        }

        foreach (string path in resources.In("Configs"))
        {
            string key = Path.GetFileNameWithoutExtension(path);
            if (!texts.TryAdd(key, (path, resources.TimeOf(path), resources.ReadText(path))))
            {
                throw new KeystaveException($"Both {texts[key].Path} and {path} are the configuration \"{key}\": remove one.");
            }
        }
    }

    public Task StopFetchingAndApply() => Task.CompletedTask;

    public IReadOnlyCollection<string> GetKeys() => texts.Keys;

    public string GetValue(string key) => texts[key].Text;

    public bool HasKey(string key) => texts.ContainsKey(key);

    /// <summary>Reads the files again that were written since, and gives back the keys of those that say something else now.</summary>
    public List<string> ReadAgain()
    {
        var changed = new List<string>();
        foreach ((string key, (string path, DateTime written, string text)) in texts)
        {
            DateTime time = resources.TimeOf(path);
            if (time == written)
            {
                continue;
            }

            string now = resources.ReadText(path);
            texts[key] = (path, time, now);
            if (now != text)
            {
                changed.Add(key);
            }
        }

        return changed;
    }
}
