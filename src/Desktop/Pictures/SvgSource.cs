using System.Globalization;
using System.Numerics;
using System.Xml;
using System.Xml.Linq;

namespace Brightloom.Desktop.Pictures;

/// <summary>What a picture is drawn from: its measures at once, its shapes only when they are needed.</summary>
/// <param name="Name">As the game asks for it.</param>
/// <param name="Size">In design units.</param>
/// <param name="Slice">Widths of the borders that keep their size: left, top, right, bottom.</param>
/// <param name="Version">Differs whenever the shapes do.</param>
internal sealed record SvgSource(string Name, Vector2 Size, Vector4 Slice, int FrameCount, string Version, Func<XDocument> Shapes)
{
    private const string FramePrefix = "frame-";
    private const int LargestSide = 4096;

    /// <summary>Throws an <see cref="XmlException"/> that names the line for everything that makes no picture.</summary>
    public static SvgSource Read(string name, string file)
    {
        byte[] text = File.ReadAllBytes(file);
        XDocument document = Parse(text);
        XElement root = document.Root!;
        if (root.Name.LocalName != "svg")
        {
            throw Error(root, $"the file must begin with <svg>, not <{root.Name.LocalName}>");
        }

        float[] box = Numbers(root, "viewBox") ?? throw Error(root, "the svg element needs a viewBox");
        if (box[2] <= 0 || box[3] <= 0)
        {
            throw Error(root, "the viewBox is empty");
        }

        // What is shown larger than it was drawn says so, and is drawn as fine as it is shown.
        float width = (float?)root.Attribute("width") ?? box[2];
        float[] slice = Numbers(root, "data-slice") ?? new float[4];
        return new SvgSource(
            name,
            new Vector2(box[2], box[3]) * (width / box[2]),
            new Vector4(slice),
            Math.Max(1, CountFrames(root)),
            Checksum.Of(text).ToString("x8", CultureInfo.InvariantCulture),
            () => Parse(text));
    }

    /// <summary>Whole pixels that cover a size in design units.</summary>
    public static (int Width, int Height) Pixels(Vector2 size, float density)
    {
        int Side(float length) => Math.Clamp((int)MathF.Ceiling(length * density), 1, LargestSide);
        return (Side(size.X), Side(size.Y));
    }

    /// <summary>Names the pixels of one frame: the same key, the same pixels.</summary>
    public string Key(int frame, float density)
    {
        (int width, int height) = Pixels(Size, density);
        return string.Create(CultureInfo.InvariantCulture, $"{Name}#{frame} {width}x{height} {Version}");
    }

    /// <summary>One frame: all other frames are taken out, what stands beside the frames belongs to each.</summary>
    public Raster Draw(int frame, float density)
    {
        XDocument document = Shapes();
        document.Root!.Elements().Where(element => FrameName(element) is { } name && name != FramePrefix + frame).Remove();
        (int width, int height) = Pixels(Size, density);
        Raster raster = Painter.Draw(document, width, height);
        return (bool?)document.Root.Attribute("data-light") == true ? raster.AsLight() : raster;
    }

    private static XDocument Parse(byte[] text)
    {
        using var stream = new MemoryStream(text);
        return XDocument.Load(stream, LoadOptions.SetLineInfo | LoadOptions.PreserveWhitespace);
    }

    private static string? FrameName(XElement element)
    {
        string? id = (string?)element.Attribute("id");
        return element.Name.LocalName == "g" && id?.StartsWith(FramePrefix, StringComparison.Ordinal) == true ? id : null;
    }

    private static int CountFrames(XElement root)
    {
        int count = 0;
        foreach (XElement group in root.Elements().Where(element => FrameName(element) is not null))
        {
            string expected = FramePrefix + count;
            if (FrameName(group) != expected)
            {
                throw Error(group, $"expected \"{expected}\" here, not \"{FrameName(group)}\": frames are numbered from 0 in their order");
            }

            count++;
        }

        return count;
    }

    private static float[]? Numbers(XElement root, string attribute)
    {
        string? text = (string?)root.Attribute(attribute);
        if (text is null)
        {
            return null;
        }

        var numbers = new float[4];
        string[] parts = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        for (int i = 0; i < numbers.Length; i++)
        {
            if (parts.Length != numbers.Length || !float.TryParse(parts[i], CultureInfo.InvariantCulture, out numbers[i]))
            {
                throw Error(root, $"{attribute}=\"{text}\" must be four numbers");
            }
        }

        return numbers;
    }

    private static XmlException Error(IXmlLineInfo place, string message) =>
        new(message, null, place.LineNumber, place.LinePosition);
}
