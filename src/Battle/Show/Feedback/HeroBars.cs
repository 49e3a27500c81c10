/*
 * Paints small bars below the hero straight from the world's components, and keeps no state
 * between frames. HeroBars picks the places, shares and colours, and BarPainter turns world units
 * into pixels and adds the rectangles to the draw list.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>The hero's health and, for slow weapons, the time to the next salvo under his feet, where the player looks anyway.</summary>
public sealed class HeroBars(GameLoop loop, World world, Camera camera) : Component, IPainted
{
    /// <summary>A bar that fills faster would only flicker.</summary>
    private const float LeastCooldown = 0.8f;

    private static readonly Vector2 Size = new(1.25f, 0.17f);
    private static readonly Color Reload = Color.Hex("#FFF8E7");
    private static readonly Color Well = Color.Hex("#8BD450");
    private static readonly Color Hurt = Color.Hex("#FF9A3D");
    private static readonly Color Dying = Color.Hex("#FF3B5C");

    private readonly BarPainter bars = new(camera, loop.Platform.Pictures);
    private readonly Query heroes = world.With<PlayerTag, HitPoints, WorldTransform>();
    private readonly Query armed = world.With<Weapon, ShotTimer>();
    private readonly Components<Weapon> weapons = world.Of<Weapon>();
    private readonly Components<ShotTimer> timers = world.Of<ShotTimer>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();
    private readonly Components<WorldTransform> places = world.Of<WorldTransform>();

    public int Layer => 1;

    public void Paint(DrawList list)
    {
        foreach (EntityRow hero in heroes)
        {
            float health = healths[hero].Share;
            // The limits belong to the lower colour: exactly 0.5 is already Hurt, and exactly 0.1
            // is Dying.
            Color color = health > 0.5f ? Well : health > 0.1f ? Hurt : Dying;
            Vector2 place = places[hero].Point - new Vector2(0, 1.05f);
            bars.Paint(list, place, Size, health, color);
            foreach (EntityRow weapon in armed)
            {
                // The upper bound leaves out weapons with an endless cooldown, whose bar would
                // have nothing to count towards.
                if (weapons[weapon].IsMain && timers[weapon].Cooldown is >= LeastCooldown and < float.PositiveInfinity)
                {
                    // Sits 0.17 below the health bar. Half of each height makes 0.125, which
                    // leaves a gap of 0.045, just the width of the dark edge. The bar fills as
                    // Progress goes down.
                    bars.Paint(list, place - new Vector2(0, Size.Y), Size with { Y = 0.08f }, 1 - timers[weapon].Progress, Reload);
                }
            }
        }
    }
}

/// <summary>A small dark bar in the arena that is filled in part.</summary>
public sealed class BarPainter(Camera camera, IPictures pictures)
{
    private static readonly Color Ground = Color.Hex("#1B1430");

    private readonly Picture solid = pictures.Get("Ui/solid");

    /// <summary>
    /// Expects a share from 0 to 1, as it isn't clamped here: more would run over the ground.
    /// </summary>
    public void Paint(DrawList list, Vector2 middle, Vector2 size, float share, Color color)
    {
        const float edge = 0.045f;
        Vector2 corner = middle - (size / 2);
        // The ground is larger by the edge on all sides and goes first, so that it frames the
        // fill. The fill keeps its left corner and shrinks towards it.
        Fill(list, corner - new Vector2(edge), size + new Vector2(2 * edge), Ground);
        Fill(list, corner, size with { X = size.X * share }, color);
    }

    private void Fill(DrawList list, Vector2 corner, Vector2 size, Color color)
    {
        // The corner is the lower left one in the world, where up is positive, but the rectangle
        // on the screen starts at the upper left. Hence the height is added first.
        Vector2 pixel = camera.ToScreen(corner + new Vector2(0, size.Y));
        Vector2 pixels = size * camera.PixelsPerUnit;
        // An empty source rectangle in the middle of the picture: the whole bar takes its colour
        // from one point, and no border of the picture is stretched into it.
        var middle = new Rect(solid.Uv.Center.X, solid.Uv.Center.Y, 0, 0);
        list.Add(solid, middle, new Rect(pixel.X, pixel.Y, pixels.X, pixels.Y), Matrix3x2.Identity, color);
    }
}
