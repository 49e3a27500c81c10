using System.Globalization;
using System.Xml;

namespace Brightloom.Desktop.Pictures;

/// <summary>
/// Finds what a picture is drawn from by its name: a file below the art folder or an interface icon. "Characters/hero@4" is
/// the same drawing four times as large, for where it is shown so.
/// </summary>
internal sealed class PictureFolder
{
    private readonly Dictionary<string, string> files = [];

    public PictureFolder(string folder)
    {
        foreach (string file in Directory.EnumerateFiles(folder, "*.svg", SearchOption.AllDirectories))
        {
            files[Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/')] = file;
        }
    }

    public IEnumerable<string> Names => files.Keys;

    public SvgSource Read(string name)
    {
        string[] parts = name.Split('@');
        if (files.TryGetValue(parts[0], out string? file))
        {
            SvgSource source = SvgSource.Read(name, file);
            return parts.Length == 1 ? source : source with { Size = source.Size * int.Parse(parts[1], CultureInfo.InvariantCulture) };
        }

        return name.StartsWith(Icons.Prefix, StringComparison.Ordinal)
            ? Icons.Source(name)
            : throw new FileNotFoundException($"there is no file {name}.svg below the art folder, in exactly these letters");
    }

    /// <summary>One line for the log: the picture, its file and the faulty line in it.</summary>
    public string Describe(string name, Exception exception)
    {
        string line = exception is XmlException { LineNumber: > 0 } place ? $":{place.LineNumber}" : "";
        string file = files.TryGetValue(name.Split('@')[0], out string? path) ? $" ({path}{line})" : "";
        return $"Picture \"{name}\"{file}: {exception.Message}";
    }
}
