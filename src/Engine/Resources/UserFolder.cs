namespace Brightloom.Engine.Resources;

/// <summary>
/// The folder that the game may write to: saves, preferences, logs. Where the system doesn't let it be made, the game runs
/// without it, and whoever writes to it finds out.
/// </summary>
public sealed class UserFolder
{
    /// <summary>What the systems call a disk without room, and a player who has used up their part of it.</summary>
    private static readonly int[] NoRoom = OperatingSystem.IsWindows() ? [39, 112, 1295] : OperatingSystem.IsMacOS() ? [28, 69] : [28, 122];

    private FileStream? claim;

    public UserFolder(string path, Disk? disk = null)
    {
        Disk = disk ?? new Disk();
        Cache = new CacheFolder(this);
        Path = System.IO.Path.TrimEndingDirectorySeparator(System.IO.Path.GetFullPath(path));
        try
        {
            Directory.CreateDirectory(Path);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Nothing can be saved: {exception.Message}");
        }
    }

    public string Path { get; }

    public CacheFolder Cache { get; }

    internal Disk Disk { get; }

    /// <summary>The player's own, where the system keeps the data of its programs.</summary>
    public static UserFolder Of(string program) => new(System.IO.Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        program));

    /// <summary>A new, empty one for a test or a simulation, which never meets the player's data or that of another run.</summary>
    public static UserFolder Temporary()
    {
        var folder = new UserFolder(Directory.CreateTempSubdirectory("game-").FullName);
        AppDomain.CurrentDomain.ProcessExit += (_, _) => folder.Delete();
        return folder;
    }

    /// <summary>
    /// Takes the folder for this run of the game until it ends: two at once would overwrite each other's saves. False when
    /// another one has it.
    /// </summary>
    public bool TryClaim()
    {
        string path = PathOf("in-use");
        try
        {
            claim = new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (UnauthorizedAccessException)
        {
            // Where nobody can write, nothing can be overwritten.
            return true;
        }
        catch (IOException)
        {
            // A full disk or one that can't be written to keeps nobody from playing; only another run keeps others from reading.
            return !File.Exists(path) || CanRead(path);
        }
    }

    /// <summary>Full paths of the files whose names fit a pattern such as "save.*".</summary>
    public IEnumerable<string> Find(string pattern) => Directory.Exists(Path) ? Directory.EnumerateFiles(Path, pattern) : [];

    /// <summary>The path of a file in this folder; a name that leads out of it is refused.</summary>
    public string PathOf(string name)
    {
        string path = System.IO.Path.GetFullPath(System.IO.Path.Combine(Path, name));
        return path.StartsWith(Path + System.IO.Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? path
            : throw new ArgumentException($"\"{name}\" isn't the name of a file in {Path}");
    }

    /// <summary>
    /// Replaces a file as a whole, as <see cref="Disk.Replace"/> does. It is for what the player can't get back: without room
    /// for it the cache goes.
    /// </summary>
    public void Write(string name, byte[] content, string? backup = null)
    {
        string path = PathOf(name);
        string? backupPath = backup is null ? null : PathOf(backup);
        try
        {
            Disk.Replace(path, content, backupPath);
        }
        catch (IOException exception) when (NoRoom.Contains(exception.HResult & 0xFFFF) && Cache.GiveUp())
        {
            Disk.Replace(path, content, backupPath);
        }
    }

    /// <summary>Takes a damaged file out of the way without losing it or one set aside before; gives its new path.</summary>
    public static string SetAside(string path)
    {
        for (int number = 1; ; number++)
        {
            string aside = $"{path}.damaged{number}";
            if (!File.Exists(aside))
            {
                File.Move(path, aside);
                return aside;
            }
        }
    }

    /// <summary>Removes it with all that is in it: the end of a temporary one.</summary>
    public void Delete()
    {
        if (Directory.Exists(Path))
        {
            Directory.Delete(Path, recursive: true);
        }
    }

    private static bool CanRead(string path)
    {
        try
        {
            using FileStream file = new(path, FileMode.Open, FileAccess.Read, FileShare.Read);
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }
}
