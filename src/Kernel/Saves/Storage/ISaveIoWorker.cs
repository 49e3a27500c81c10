using Keystave.Saves.Format;

namespace Keystave.Saves.Storage;

/// <summary>A place that keeps saves, one for each group.</summary>
public interface ISaveIoWorker
{
    /// <summary>All groups that it has.</summary>
    /// <param name="parse">Throws when it is given bytes that can't be used.</param>
    Task<IReadOnlyList<SaveModel>> Read(Func<byte[], SaveModel> parse);

    /// <summary>Making the bytes takes a while: better not on the main thread. False when the new state could not be stored and the old one is still there.</summary>
    Task<bool> Write(string group, Lazy<byte[]> data);
}
