/*
 * Reports each write as done without evaluating the lazy bytes, and reads an empty list without
 * calling parse.
 */
using Keystave.Saves.Format;

namespace Keystave.Saves.Storage;

/// <summary>Keeps nothing.</summary>
internal sealed class StubSaveIoWorker : ISaveIoWorker
{
    public Task<IReadOnlyList<SaveModel>> Read(Func<byte[], SaveModel> parse) => Task.FromResult<IReadOnlyList<SaveModel>>([]);

    public Task<bool> Write(string group, Lazy<byte[]> data) => Task.FromResult(true);
}
