using System.Buffers.Binary;
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using System.Text;

namespace Brightloom.Desktop.Pictures;

/// <summary>
/// Widths and glyph numbers read straight from a TrueType font, so that texts are laid out without the drawing library.
/// </summary>
internal sealed unsafe class FontFile
{
    // Within the game's own program file, which stays in memory: nothing is copied.
    private readonly byte* data;
    private readonly int size;
    private readonly int unitsPerEm;
    private readonly int widths;
    private readonly int widthCount;
    private readonly int groups;
    private readonly int groupCount;

    private FontFile(byte* data, int size)
    {
        this.data = data;
        this.size = size;
        unitsPerEm = U16(Table("head") + 18);
        int horizontal = Table("hhea");
        Ascent = (float)S16(horizontal + 4) / unitsPerEm;
        LineHeight = (float)(S16(horizontal + 4) - S16(horizontal + 6) + S16(horizontal + 8)) / unitsPerEm;
        widthCount = U16(horizontal + 34);
        widths = Table("hmtx");
        int map = FullCharacterMap();
        groupCount = S32(map + 12);
        groups = map + 16;
    }

    /// <summary>From the top of a line to its base line, as a share of the text size.</summary>
    public float Ascent { get; }

    /// <summary>From one base line to the next, as a share of the text size.</summary>
    public float LineHeight { get; }

    public ReadOnlySpan<byte> Data => new(data, size);

    /// <summary>The built-in font in some of its weights, by their names in the font's package: "Medium", "Bold".</summary>
    public static FontFile[] Load(params string[] weights)
    {
        // The package's library is never loaded: only its one resource is read, an index followed by the font files.
        var library = (UnmanagedMemoryStream)typeof(FontFile).Assembly.GetManifestResourceStream("Font")!;
        using var parts = new PEReader(library.PositionPointer, (int)library.Length);
        MetadataReader names = parts.GetMetadataReader();
        ManifestResource entry = names.GetManifestResource(names.ManifestResources.Single());
        BlobReader reader = parts.GetSectionData(parts.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress).GetReader();
        reader.Offset = (int)entry.Offset + sizeof(int);
        int filesStart = reader.ReadInt32() + reader.Offset;
        reader.ReadInt32();
        var places = new Dictionary<string, (int Offset, int Size)>();
        for (int left = reader.ReadInt32(); left > 0; left--)
        {
            places[reader.ReadSerializedString()!] = (reader.ReadInt32(), reader.ReadInt32());
        }

        return Array.ConvertAll(weights, weight =>
        {
            (int offset, int size) = places[$"/Assets/Inter-{weight}.ttf"];
            return new FontFile(reader.StartPointer + filesStart + offset, size);
        });
    }

    /// <summary>The number of the letter's shape; 0, an empty box, for a letter that the font lacks.</summary>
    public int Glyph(int codePoint)
    {
        int low = 0;
        int high = groupCount - 1;
        while (low <= high)
        {
            int middle = (low + high) / 2;
            int group = groups + (middle * 12);
            if (codePoint < S32(group))
            {
                high = middle - 1;
            }
            else if (codePoint > S32(group + 4))
            {
                low = middle + 1;
            }
            else
            {
                return S32(group + 8) + codePoint - S32(group);
            }
        }

        return 0;
    }

    /// <summary>How far the pen moves after the shape, as a share of the text size.</summary>
    public float Advance(int glyph) => (float)U16(widths + (Math.Min(glyph, widthCount - 1) * 4)) / unitsPerEm;

    private int Table(string tag)
    {
        int count = U16(4);
        for (int entry = 12; entry < 12 + (count * 16); entry += 16)
        {
            if (Encoding.ASCII.GetString(Data.Slice(entry, 4)) == tag)
            {
                return S32(entry + 8);
            }
        }

        throw new InvalidDataException($"The font has no table \"{tag}\".");
    }

    private int FullCharacterMap()
    {
        int start = Table("cmap");
        int count = U16(start + 2);
        for (int entry = start + 4; entry < start + 4 + (count * 8); entry += 8)
        {
            int map = start + S32(entry + 4);
            if (U16(map) == 12)
            {
                return map;
            }
        }

        throw new InvalidDataException("The font has no character map of format 12.");
    }

    private int U16(int offset) => BinaryPrimitives.ReadUInt16BigEndian(Data[offset..]);

    private int S16(int offset) => BinaryPrimitives.ReadInt16BigEndian(Data[offset..]);

    private int S32(int offset) => BinaryPrimitives.ReadInt32BigEndian(Data[offset..]);
}
