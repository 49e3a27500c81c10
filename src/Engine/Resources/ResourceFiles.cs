namespace Brightloom.Engine.Resources;

/// <summary>
/// The files that ship with the game, by their path below "resources" with its ending: "Configs/waves.csv". Upper and
/// lower case count on every system, so that a path that works on one works on all.
/// </summary>
public sealed class ResourceFiles
{
    private static readonly EnumerationOptions Everything = new() { RecurseSubdirectories = true };

    // Only what is listed here can be read, whatever a path tries to climb to.
    private readonly SortedSet<string> paths = new(StringComparer.Ordinal);
    private readonly string root;

    public ResourceFiles(string folder)
    {
        root = Path.GetFullPath(folder);
        foreach (string file in Directory.EnumerateFiles(root, "*", Everything))
        {
            paths.Add(Path.GetRelativePath(root, file).Replace(Path.DirectorySeparatorChar, '/'));
        }
    }

    /// <summary>The folder "resources" next to the program or, while developing, in the repository above it.</summary>
    public static string FindFolder()
    {
        for (DirectoryInfo? at = new(AppContext.BaseDirectory); at is not null; at = at.Parent)
        {
            string folder = Path.Combine(at.FullName, "resources");
            if (Directory.Exists(folder))
            {
                return folder;
            }
        }

        throw new DirectoryNotFoundException($"The game needs its folder \"resources\" next to the program in {AppContext.BaseDirectory}");
    }

    /// <summary>
    /// They don't lie beside the program but where they are written, in the repository: this is a development run, and
    /// somebody may be editing them right now.
    /// </summary>
    public bool AreSources => !root.StartsWith(AppContext.BaseDirectory, StringComparison.Ordinal);

    public bool Has(string path) => paths.Contains(path);

    /// <summary>All files in a folder and those below it, in the order of their names: "Configs" or "Art/Creeps".</summary>
    public IReadOnlyList<string> In(string folder) => [.. paths.Where(path => path.StartsWith(folder + "/", StringComparison.Ordinal))];

    /// <summary>For readers that bring their own way of finding files: the full path of a folder.</summary>
    public string FolderOf(string folder) => Path.Combine(root, folder);

    public string ReadText(string path) => File.ReadAllText(FileOf(path));

    /// <summary>When it was last written.</summary>
    public DateTime TimeOf(string path) => File.GetLastWriteTimeUtc(FileOf(path));

    private string FileOf(string path)
    {
        if (paths.Contains(path))
        {
            return Path.Combine(root, path);
        }

        string? meant = paths.FirstOrDefault(other => other.Equals(path, StringComparison.OrdinalIgnoreCase));
        throw new FileNotFoundException($"There is no resource \"{path}\"{(meant is null ? "" : $", but \"{meant}\"")} in {root}");
    }
}
