using System.Runtime.InteropServices;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Show.Looks;

namespace Brightloom.Vantra.Battle.Show.Arena;

/// <summary>
/// The light in which the fight happens: that of the hero, and of a few lamps that stand about. Whoever lives sinks into the
/// night with his distance from them; what flies and what can be collected keeps its colours.
/// </summary>
public sealed class Lantern
{
    private const float Near = 3.5f;
    private const float Far = 11.5f;
    private const float Darkness = 0.85f;
    private const int Steps = 64;

    /// <summary>How much sooner it is dark around a lamp than around the hero.</summary>
    private const float LampWeakness = 1.8f;

    private static readonly Color Dusk = Color.Hex("#8D84D8");

    /// <summary>The light at evenly growing distances, as mixing it for thousands would take its time.</summary>
    private readonly Color[] light =
        [.. Enumerable.Range(0, Steps).Select(step => Color.Mix(Color.White, Dusk, Darkness * step / (Steps - 1f)))];

    /// <summary>Where the hero carries it; it stays where he fell.</summary>
    public Vector2 Place { get; set; }

    /// <summary>How bright it burns, from 0 to 1: it is lit when the hero comes, and glimmers on when he has fallen.</summary>
    public float Strength { get; set; }

    /// <summary>Where the lamps stand that are near enough to be seen.</summary>
    public List<Vector2> Lamps { get; } = [];

    /// <summary>The colour that somebody has who stands there.</summary>
    public Color Light(Color own, Vector2 place)
    {
        float distance = Vector2.Distance(place, Place);
        foreach (Vector2 lamp in CollectionsMarshal.AsSpan(Lamps))
        {
            distance = Math.Min(distance, (Vector2.Distance(place, lamp) * LampWeakness) + Near);
        }

        float share = (distance - Near) / (Far - Near);
        Color shade = light[(int)(Math.Clamp(share, 0, 1) * (Steps - 1))];
        return own == Color.White ? shade : own * shade;
    }
}

/// <summary>Sets up the lamps of a level, and keeps them around the hero like its ground.</summary>
public sealed class LampKeeper : Component, ILateUpdated
{
    /// <summary>Square units of ground for each lamp: about one in an upright picture.</summary>
    private const float GroundOfLamp = 260;
    private const float Width = 1.7f;

    /// <summary>How far the light of one reaches that is itself out of sight.</summary>
    private const float Reach = 5;

    private readonly Components<LocalTransform> transforms;
    private readonly Camera camera;
    private readonly Lantern lantern;
    private readonly Field field;
    private readonly Vector2[] places;
    private readonly Entity[] lamps;

    public LampKeeper(World world, Camera camera, Lantern lantern, Field field, NightLook look, IPictures pictures)
    {
        this.camera = camera;
        this.lantern = lantern;
        this.field = field;
        transforms = world.Of<LocalTransform>();
        Template template = new Template("lamp")
            .With(LocalTransform.At(default))
            .With(Appearance.Of(pictures.Frames("Arena/" + look.Lamp), Width) with { Shadow = Width * 0.6f });
        places = new Vector2[(int)(field.TileSize.X * field.TileSize.Y / GroundOfLamp) + 1];
        lamps = [.. Enumerable.Range(0, field.Tiles.Length * places.Length).Select(_ => world.Create(template))];

        // To the left and to the right in turn, so that they neither crowd nor stand where the hero begins.
        var rng = new Rng(look.Seed);
        for (int i = 0; i < places.Length; i++)
        {
            float side = rng.NextFloat(0.12f, 0.4f) * (i % 2 == 0 ? 1 : -1);
            places[i] = field.TileSize * new Vector2(side, ((i + rng.NextFloat(0.2f, 0.8f)) / places.Length) - 0.5f);
        }
    }

    public void LateUpdate(FrameClock clock)
    {
        lantern.Lamps.Clear();
        Vector2 sight = (camera.Seen / 2) + new Vector2(Reach);
        for (int i = 0; i < lamps.Length; i++)
        {
            Vector2 place = field.Tiles[i / places.Length] + places[i % places.Length];
            transforms[lamps[i]].Point = place;
            Vector2 distance = Vector2.Abs(place - camera.Position);
            if (distance.X < sight.X && distance.Y < sight.Y)
            {
                lantern.Lamps.Add(place);
            }
        }
    }
}
