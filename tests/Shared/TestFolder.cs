/*
 * Gives a test a temporary directory that lasts until disposal, which deletes it with everything
 * inside.
 */
using Brightloom.Engine.Resources;

namespace Brightloom.Tests;

/// <summary>A folder of its own for each test.</summary>
internal sealed class TestFolder : IDisposable
{
    public TestFolder() => Path = Directory.CreateTempSubdirectory("vantra-test").FullName;

    public string Path { get; }

    public CacheFolder Cache => new UserFolder(Path).Cache;

    public string Write(string name, string text)
    {
        // Qualified because the Path property hides the class.
        string file = System.IO.Path.Combine(Path, name);
        // A name like "a/b.txt" needs folder "a" first, since WriteAllText creates no directories.
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        return file;
    }

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
