using System.Numerics;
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

    private readonly PictureFolder folder;
    private readonly bool loud;
    private readonly Atlas? atlas;
    private readonly Dictionary<string, Entry> entries = [];
    private float density;
    private float wantedDensity;
    private int paintingsSinceChange;
    private Task drawingAhead = Task.CompletedTask;

    /// <param name="folder">Holds the SVG files; a path below it, without its ending, is a picture's name.</param>
    /// <param name="loud">In development: what is missing or broken shows as magenta checks.</param>
    /// <param name="density">Pixels for one design unit.</param>
    public SvgPictures(string folder, bool loud, Atlas? atlas = null, float density = 1)
    {
        this.folder = new PictureFolder(folder);
        this.loud = loud;
        this.atlas = atlas;
        this.density = density;
        wantedDensity = density;
        if (atlas is not null)
        {
            atlas.UseDensity(density);
            atlas.Cleared += PlaceAll;
        }
    }

    public int Placings { get; private set; }

    public Picture Get(string name) => Find(name).Frames[0];

    public Picture[] Frames(string name) => Find(name).Frames;

    /// <summary>Call it before every painting: when the density has changed and settled, all pictures are drawn anew.</summary>
    public void Update(float newDensity)
    {
        if (atlas is null)
        {
            return;
        }

        if (newDensity != wantedDensity)
        {
            wantedDensity = newDensity;
            paintingsSinceChange = 0;
        }
        else if (++paintingsSinceChange == SettledAfter)
        {
            string[] names = [.. folder.Names.Union(entries.Keys)];
            drawingAhead = Task.Run(() => DrawAhead(names, newDensity));
        }
        else if (density != newDensity && paintingsSinceChange > SettledAfter && drawingAhead.IsCompleted)
        {
            density = newDensity;
            atlas.UseDensity(newDensity);
            atlas.Clear();
        }

        atlas.ClearWhenCrowded();
    }

    /// <summary>A picture for whoever shows it outside of what the game paints.</summary>
    internal Raster Draw(string name, float ownDensity) => Draw(Load(name), 0, atlas!.Rasters, ownDensity);

    private Entry Find(string name)
    {
        if (!entries.TryGetValue(name, out Entry? entry))
        {
            entry = Load(name);
            entries[name] = entry;
            Place(entry);
        }

        return entry;
    }

    private Entry Load(string name)
    {
        SvgSource? source = Read(name);
        var frames = new Picture[source?.FrameCount ?? 1];
        for (int i = 0; i < frames.Length; i++)
        {
            frames[i] = new Picture(name, source?.Size ?? new Vector2(128)) { Slice = source?.Slice ?? default };
        }

        return new Entry(source, frames);
    }

    private SvgSource? Read(string name)
    {
        try
        {
            return folder.Read(name);
        }
        catch (Exception exception)
        {
            Log.Error(folder.Describe(name, exception));
            return null;
        }
    }

    private void PlaceAll()
    {
        Placings++;
        foreach (Entry entry in entries.Values)
        {
            Place(entry);
        }
    }

    private void Place(Entry entry)
    {
        for (int i = 0; atlas is not null && i < entry.Frames.Length; i++)
        {
            atlas.Place(entry.Frames[i], Draw(entry, i, atlas.Rasters, density));
        }
    }

    private Raster Draw(Entry entry, int frame, RasterCache rasters, float pixelsPerUnit)
    {
        if (entry.Source is { } source)
        {
            try
            {
                return rasters.Get(source.Key(frame, pixelsPerUnit), () => source.Draw(frame, pixelsPerUnit));
            }
            catch (Exception exception)
            {
                Log.Error(folder.Describe(source.Name, exception));
                entry.Source = null;
            }
        }

        (int width, int height) = SvgSource.Pixels(entry.Frames[frame].Size, pixelsPerUnit);
        return Placeholder.Draw(width, height, loud);
    }

    /// <summary>On another thread, so that later pictures of a first start and a new density come without a pause.</summary>
    private void DrawAhead(string[] names, float newDensity)
    {
        foreach (string name in names)
        {
            try
            {
                SvgSource source = folder.Read(name);
                for (int i = 0; i < source.FrameCount; i++)
                {
                    string key = source.Key(i, newDensity);
                    if (!atlas!.Rasters.Has(key))
                    {
                        atlas.Rasters.Get(key, () => source.Draw(i, newDensity));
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
