using Brightloom.Engine.Resources;
using Keystave.Configuration;
using Keystave.Configuration.Fetch;

namespace Brightloom.Vantra.Simulation;

/// <summary>The episode tables in the folder "Episodes" of the player's data: they take the place of the shipped ones.</summary>
internal sealed class SimulationFetcher(UserFolder folder) : IConfigsFetcher
{
    private readonly Dictionary<string, string> files = [];

    public void StartFetching(TimeSpan fetchLimitTime)
    {
        string path = folder.PathOf("Episodes");
        foreach (string file in Directory.Exists(path) ? Directory.EnumerateFiles(path, "ep_*.csv") : [])
        {
            files[Path.GetFileNameWithoutExtension(file)] = file;
        }
    }

    public Task StopFetchingAndApply() => Task.CompletedTask;

    public IReadOnlyCollection<string> GetKeys() => files.Keys;

    public string GetValue(string key) => File.ReadAllText(files[key]) is { Length: > 0 } text ? text : throw new KeystaveException($"{files[key]} is empty.");

    public bool HasKey(string key) => files.ContainsKey(key);

    /// <summary>The shipped table would play in its place, and nobody would notice.</summary>
    public bool Reject(string key) => files.TryGetValue(key, out string? file)
        ? throw new KeystaveException($"{file} can't be read; the log says why.")
        : false;
}

internal sealed class AssignSimulationRemoteFetcherCommand(IConfigsConfigurator configs, UserFolder folder) : ExecutableCommand
{
    protected override void ExecuteInternal() => configs.RegisterRemoteFetcher(new SimulationFetcher(folder));
}
