namespace Brightloom.Engine.Resources;

/// <summary>Files of the player that must survive a full disk, a crash and a power cut.</summary>
public static class SafeFile
{
    /// <summary>
    /// Replaces a file as a whole: whoever reads it finds the old content or the new one, never a part. With
    /// <paramref name="backup"/> the old content stays under that path.
    /// </summary>
    public static void Write(string path, ReadOnlySpan<byte> content, string? backup = null)
    {
        string temporary = path + ".tmp";
        using (FileStream file = File.Create(temporary))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }

        if (backup is not null && File.Exists(path))
        {
            File.Replace(temporary, path, backup);
        }
        else
        {
            File.Move(temporary, path, overwrite: true);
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
}
