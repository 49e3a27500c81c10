/*
 * Takes the place of a run's local save worker, so tests can count write attempts and have them
 * refused.
 */
using Keystave.Saves;
using Keystave.Saves.Format;

namespace Keystave.Tests.Saves;

/// <summary>Counts what is written instead of writing it.</summary>
internal sealed class MemoryDisk : ISaveIoWorker
{
    public int Writes { get; private set; }

    public bool IsFull { get; set; }

    public static MemoryDisk Of(SaveRun run)
    {
        var disk = new MemoryDisk();
        run.Resolve<SaveWorkers>().Local = disk;
        return disk;
    }

    /// <summary>
    /// Finds no saves, as for a new player.
    /// </summary>
    public Task<IReadOnlyList<SaveModel>> Read(Func<byte[], SaveModel> parse) => Task.FromResult<IReadOnlyList<SaveModel>>([]);

    /// <summary>
    /// Counts refused attempts too and never asks for the data.
    /// </summary>
    public Task<bool> Write(string group, Lazy<byte[]> data)
    {
        Writes++;
        return Task.FromResult(!IsFull);
    }
}
