using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;

namespace Keystave.Saves.Storage;

/// <summary>The two places where saves are kept. There is nothing behind the remote one until a module registers a store.</summary>
public sealed class SaveWorkers : IDisposable
{
    private readonly LocalSaveWorker disk;

    internal SaveWorkers(UserFolder folder, AppLife app, SaveNotices notices) => Local = disk = new LocalSaveWorker(folder, app, notices);

    public ISaveIoWorker Local { get; set; }

    public ISaveIoWorker Remote { get; set; } = new StubSaveIoWorker();

    /// <summary>The services end, and others may read the files at once, as in a test that starts the game again.</summary>
    public void Dispose() => disk.WriteAllWaiting();
}
