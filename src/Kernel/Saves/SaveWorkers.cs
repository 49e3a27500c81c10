using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Keystave.Saves.Format;

namespace Keystave.Saves;

/// <summary>A place that keeps saves, one for each group.</summary>
public interface ISaveIoWorker
{
    /// <summary>All groups that it has.</summary>
    /// <param name="parse">Throws when it is given bytes that can't be used.</param>
    Task<IReadOnlyList<SaveModel>> Read(Func<byte[], SaveModel> parse);

    /// <summary>Making the bytes takes a while: better not on the main thread. False when the new state could not be stored and the old one is still there.</summary>
    Task<bool> Write(string group, Lazy<byte[]> data);
}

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

/// <summary>Keeps nothing.</summary>
internal sealed class StubSaveIoWorker : ISaveIoWorker
{
    public Task<IReadOnlyList<SaveModel>> Read(Func<byte[], SaveModel> parse) => Task.FromResult<IReadOnlyList<SaveModel>>([]);

    public Task<bool> Write(string group, Lazy<byte[]> data) => Task.FromResult(true);
}
