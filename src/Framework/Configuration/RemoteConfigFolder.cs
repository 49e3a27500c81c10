namespace Brightloom.Framework.Configuration;

/// <summary>
/// Stands in for a service: hands out the files of a folder by their names without ending. Overrides, A/B tests and what
/// a device keeps of them can be tried out with it.
/// </summary>
public sealed class RemoteConfigFolder(string path) : IRemoteConfigService
{
    private Dictionary<string, string> fetched = [];
    private Dictionary<string, string> active = [];

    public async Task Fetch()
    {
        var texts = new Dictionary<string, string>();
        foreach (string file in Directory.EnumerateFiles(path))
        {
            texts[Path.GetFileNameWithoutExtension(file)] = await File.ReadAllTextAsync(file);
        }

        fetched = texts;
    }

    public Task Activate()
    {
        active = fetched;
        return Task.CompletedTask;
    }

    public IReadOnlyCollection<string> GetKeys() => active.Keys;

    public string GetValue(string key) => active[key];
}
