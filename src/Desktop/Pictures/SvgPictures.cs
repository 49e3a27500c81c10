using System.Globalization;
using System.Numerics;
using System.Xml;
using Brightloom.Engine;
using Brightloom.Engine.Drawing;

namespace Brightloom.Desktop.Pictures;

/// <summary>
/// The SVG files below a folder, drawn for the window's own pixel density, and the interface icons under "Icons/".
/// Without an atlas the pictures have their sizes and frames but no pixels.
/// </summary>
public sealed class SvgPictures : IPictures
{
    // While the window is dragged to another size the old pixels are stretched; new ones come this many paintings later.
    private const int SettledAfter = 15;

    private const int LargestSide = 4096;

    private readonly bool loud;
    private readonly Atlas? atlas;
    private readonly Dictionary<string, string> files = [];
    private readonly Dictionary<string, Entry> entries = [];
    private float density;
    private float wantedDensity;
    private int paintingsSinceChange;
    private Task? drawing;

    /// <param name="folder">Holds the SVG files; a path below it, without its ending, is a picture's name.</param>
    /// <param name="loud">In development: what is missing or broken shows as magenta checks.</param>
    /// <param name="density">Pixels for one design unit.</param>
    public SvgPictures(string folder, bool loud, Atlas? atlas = null, float density = 1)
    {
        this.loud = loud;
        this.atlas = atlas;
        foreach (string file in Directory.EnumerateFiles(folder, "*.svg", SearchOption.AllDirectories))
        {
            files[Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/')] = file;
        }

        UseDensity(density);
        if (atlas is not null)
        {
            atlas.Cleared += PlaceAll;
        }
    }

    public Picture Get(string name) => Find(name).Frames[0];

    public Picture[] Frames(string name) => Find(name).Frames;

    public bool Has(string name) => files.ContainsKey(name) || Icons.Has(name);

    /// <summary>Call it before every painting: when the density has changed and settled, all pictures are drawn anew.</summary>
    public void Update(float newDensity)
    {
        if (newDensity != wantedDensity)
        {
            wantedDensity = newDensity;
            paintingsSinceChange = 0;
            return;
        }

        if (++paintingsSinceChange == SettledAfter)
        {
            drawing = atlas is null ? null : Task.Run(() => DrawFiles(newDensity));
        }

        if (drawing is { IsCompleted: true } && paintingsSinceChange >= SettledAfter)
        {
            drawing = null;
            if (density != newDensity)
            {
                UseDensity(newDensity);
                atlas?.Clear();
            }
        }

        atlas?.ClearWhenCrowded();
    }

    private static string Key(string name, SvgSource source, int frame, (int Width, int Height) size) =>
        string.Create(CultureInfo.InvariantCulture, $"{name}#{frame} {size.Width}x{size.Height} {source.Version}");

    private static (int Width, int Height) PixelSize(Vector2 size, float density) =>
        (Math.Clamp((int)MathF.Ceiling(size.X * density), 1, LargestSide), Math.Clamp((int)MathF.Ceiling(size.Y * density), 1, LargestSide));

    private Entry Find(string name)
    {
        if (!entries.TryGetValue(name, out Entry? entry))
        {
            SvgSource? source = FindSource(name);
            var frames = new Picture[source?.FrameCount ?? 1];
            for (int i = 0; i < frames.Length; i++)
            {
                frames[i] = new Picture(name, source?.Size ?? new Vector2(128)) { Slice = source?.Slice ?? default };
            }

            entry = new Entry(source, frames);
            entries[name] = entry;
            Place(name, entry);
        }

        return entry;
    }

    private SvgSource? FindSource(string name)
    {
        // With an atlas a wrong icon name shows when it is drawn; looking it up here would slow every start.
        if (name.StartsWith(Icons.Prefix, StringComparison.Ordinal) && (atlas is not null || Icons.Has(name)))
        {
            return Icons.Source(name);
        }

        if (!files.TryGetValue(name, out string? file))
        {
            Log.Error($"There is no picture \"{name}\": expected the file {name}.svg below the art folder, in exactly these letters.");
            return null;
        }

        try
        {
            return SvgSource.Read(file);
        }
        catch (Exception exception) when (exception is XmlException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"{file}:{(exception as XmlException)?.LineNumber ?? 0}: {exception.Message}");
            return null;
        }
    }

    private void UseDensity(float newDensity)
    {
        density = newDensity;
        wantedDensity = newDensity;
        atlas?.PageSize = newDensity > 0.75f ? 4096 : 2048;
    }

    private void PlaceAll()
    {
        foreach ((string name, Entry entry) in entries)
        {
            Place(name, entry);
        }
    }

    private void Place(string name, Entry entry)
    {
        for (int i = 0; atlas is not null && i < entry.Frames.Length; i++)
        {
            Picture picture = entry.Frames[i];
            atlas.Place(picture, Draw(name, entry, i, PixelSize(picture.Size, density)));
        }
    }

    private Raster Draw(string name, Entry entry, int frame, (int Width, int Height) size)
    {
        if (entry.Source is { } source)
        {
            try
            {
                return atlas!.Rasters.Get(Key(name, source, frame, size), () => Painter.Draw(source.Frame(frame), size.Width, size.Height));
            }
            catch (Exception exception)
            {
                // The drawing library throws errors of many kinds.
                Log.Error($"{files.GetValueOrDefault(name, name)}: {exception.Message}");
                entry.Source = null;
            }
        }

        return Placeholder.Draw(size.Width, size.Height, loud);
    }

    /// <summary>On another thread, so that later pictures of a first start and a new density come without a pause.</summary>
    private void DrawFiles(float newDensity)
    {
        foreach ((string name, string file) in files)
        {
            try
            {
                SvgSource source = SvgSource.Read(file);
                (int Width, int Height) size = PixelSize(source.Size, newDensity);
                for (int i = 0; i < source.FrameCount; i++)
                {
                    int frame = i;
                    string key = Key(name, source, frame, size);
                    if (!atlas!.Rasters.Has(key))
                    {
                        atlas.Rasters.Get(key, () => Painter.Draw(source.Frame(frame), size.Width, size.Height));
                    }
                }
            }
            catch (Exception)
            {
                // Said when the picture is asked for: a file that nobody uses is nobody's fault.
            }
        }
    }

    private sealed class Entry(SvgSource? source, Picture[] frames)
    {
        /// <summary>Null when the file is missing or broken.</summary>
        public SvgSource? Source { get; set; } = source;

        public Picture[] Frames { get; } = frames;
    }
}
