using System.Collections.Concurrent;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Keystave.Saves.Format;

namespace Keystave.Saves;

/// <summary>
/// Keeps each group in a file of its own, "save.main.dat", and the state before it in "save.main.dat.bak". The disk may
/// take its time, so it is waited for on another thread, except when the game closes.
/// </summary>
/// <remarks>To look into one written with the shipped settings: <c>tail -c +18 save.main.dat | gunzip</c></remarks>
internal sealed class LocalSaveWorker : ISaveIoWorker
{
    private const string Backup = ".bak";

    /// <summary>The newest state of each group that isn't written yet: whoever gets to the disk first writes that one.</summary>
    private readonly ConcurrentDictionary<string, Lazy<byte[]>> waiting = [];
    private readonly Lock disk = new();
    private readonly UserFolder folder;
    private readonly AppLife app;
    private readonly SaveNotices notices;
    private readonly OnceLog log = new();

    public LocalSaveWorker(UserFolder folder, AppLife app, SaveNotices notices)
    {
        this.folder = folder;
        this.app = app;
        this.notices = notices;
        app.Closing += WriteAllWaiting;
    }

    public static IEnumerable<string> FilesIn(UserFolder folder) => folder.Find("save.*.dat");

    public Task<bool> Write(string group, Lazy<byte[]> data)
    {
        waiting[group] = data;
        return app.IsClosing ? Task.FromResult(WriteWaiting(group)) : Task.Run(() => WriteWaiting(group));
    }

    public Task<IReadOnlyList<SaveModel>> Read(Func<byte[], SaveModel> parse)
    {
        var groups = new List<SaveModel>();
        foreach (string path in FilesIn(folder)
            .Union(folder.Find("save.*.dat" + Backup).Select(backup => backup[..^Backup.Length])))
        {
            if (ReadGroup(path, parse) is { } group)
            {
                groups.Add(group);
            }
        }

        return Task.FromResult<IReadOnlyList<SaveModel>>(groups);
    }

    /// <summary>Over when nothing is left to write.</summary>
    public void WriteAllWaiting()
    {
        foreach (string group in waiting.Keys)
        {
            WriteWaiting(group);
        }

        // A write that began before is over when the disk is free.
        lock (disk)
        {
        }
    }

    /// <summary>
    /// The newest state of a group that can be read. What can't is kept under another name, where no later save replaces it.
    /// A file that is there but can't be opened is an error: it may be perfectly good.
    /// </summary>
    private SaveModel? ReadGroup(string path, Func<byte[], SaveModel> parse)
    {
        bool isDamaged = false;
        foreach (string file in new[] { path, path + Backup }.Where(File.Exists))
        {
            byte[] data = File.ReadAllBytes(file);
            try
            {
                SaveModel save = parse(data);
                if (isDamaged)
                {
                    notices.Tell(SaveNotice.BackupUsed);
                }

                return save;
            }
            catch (Exception exception)
            {
                isDamaged = true;
                Log.Exception(exception, $"{file} can't be read and is kept as {UserFolder.SetAside(file)}");
            }
        }

        notices.Tell(SaveNotice.BegunAnew);
        return null;
    }

    private bool WriteWaiting(string group)
    {
        lock (disk)
        {
            if (!waiting.TryRemove(group, out Lazy<byte[]>? data))
            {
                return true;
            }

            string name = $"save.{group}.dat";
            try
            {
                folder.Write(name, data.Value, name + Backup);
                log.Clear();
                return true;
            }
            catch (Exception exception)
            {
                // Whoever still waits to write this group must not take it for written.
                waiting.TryAdd(group, data);

                // It is tried again and again, and the disk stays full for a while.
                log.Exception(exception, $"Writing {folder.PathOf(name)}");
                return false;
            }
        }
    }
}
