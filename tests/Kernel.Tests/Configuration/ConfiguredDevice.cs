/*
 * Sets up a temporary folder with the sample configurations and starts apps on it. A test first
 * changes the shipped files, the remote texts or the preferences and then calls Start, which runs
 * the configuration commands in order. Folder, remote texts and log outlast a single start, so a
 * second one finds what the first has kept.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Keystave.Commands;
using Keystave.Configuration;
using Keystave.Configuration.Fetch;

namespace Keystave.Tests.Configuration;

/// <summary>A device on which a game with the sample configurations is started, again and again if a test wants that.</summary>
internal sealed class ConfiguredDevice : IDisposable
{
    private readonly UserFolder folder = UserFolder.Temporary();
    private readonly LogLines log = new();

    public ConfiguredDevice()
    {
        Directory.CreateDirectory(folder.PathOf("resources/Configs"));
        foreach ((string name, string text) in Samples.Files)
        {
            Save(name, text);
        }
    }

    public List<string> Lines => log.With("");

    public List<string> Errors => log.Complaints;

    public bool IsServiceSuspended { get; set; }

    public RemoteTexts Remote { get; } = [];

    /// <summary>
    /// Set by the last step of the chain and reset by each start, so it stays false if an earlier
    /// step ends the sequence.
    /// </summary>
    public bool IsLaunched { get; private set; }

    public void Save(string file, string text) => File.WriteAllText(folder.PathOf("resources/Configs/" + file), text);

    public void Delete(string file) => File.Delete(folder.PathOf("resources/Configs/" + file));

    /// <summary>Starts the game up to the end of the configurations.</summary>
    public TestApp Start(Action<Preferences>? prepare = null)
    {
        var resources = new ResourceFiles(folder.PathOf("resources"));
        // These preferences are closed before the app opens its own on the same folder, so the app
        // starts with what the test has prepared.
        using (var preferences = new Preferences(folder, new GameLoop(Platform.Headless()).Waits))
        {
            prepare?.Invoke(preferences);
        }

        TestApp app = new TestApp(Platform.Headless() with { Resources = resources, Folder = folder }).Start();
        // The remote texts and the suspension have to be in place before the commands below begin
        // to fetch.
        app.Resolve<IConfigsConfigurator>().RegisterRemoteFetcher(Remote);
        app.Resolve<IFeatureSet>().GetFeature<RemoteConfigsFeature>()!.SetSuspendedTo(IsServiceSuspended);
        IsLaunched = false;
        app.Resolve<IExecutor>().Execute<TrackVersionRunCommand>()
            .AndThen<ApplyLocalOnlyConfigsCommand>()
            .AndThen<StartFetchingConfigsCommand>()
            .AndThen<ApplyFetchedConfigsCommand>()
            .AndThen<ReportActiveAbTestsCommand>()
            .AndThen(() => IsLaunched = true);
        // Writes out what this run has kept, as the app is handed back running and the next start
        // reads the same folder.
        app.Resolve<Preferences>().Flush();
        return app;
    }

    public void Dispose()
    {
        log.Dispose();
        folder.Delete();
    }
}
