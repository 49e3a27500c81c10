using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Vantra.Battle.Content;

namespace Brightloom.Vantra.Battle.Show.Arena;

/// <summary>Lays the night over the ground and the lantern's light into it.</summary>
public sealed class NightPainter(Camera camera, Lantern lantern, NightLook look, GameLoop loop) : Component, IPainted
{
    /// <summary>Width of the picture in which the night grows around a clear middle; beyond it is as dark as at its edge.</summary>
    private const float NightWidth = 26;
    private const float NightOpacity = 0.52f;

    private static readonly (float Width, Color Tint)[] Glows =
    [
        (22, Color.Hex("#FF8A3D").Fade(0.3f)),
        (10, Color.Hex("#FFC06A").Fade(0.3f)),
    ];

    private const float LampWidth = 9;
    private static readonly Color LampTint = Color.Hex("#FFB45A").Fade(0.34f);

    private readonly Darkness darkness = new(loop, "Effects/night");
    private readonly Picture light = loop.Platform.Pictures.Get("Effects/light");
    private readonly Color dark = look.Night.Fade(NightOpacity);

    // Above the ground, and below everything that stands on it.
    public int Layer => -1;

    public void Paint(DrawList list)
    {
        Vector2 middle = camera.ToScreen(lantern.Place);
        darkness.Paint(list, middle, NightWidth * camera.PixelsPerUnit, dark);

        // A flame is never quite still.
        float time = (float)loop.Clock.Now;
        float flicker = 1 + (0.03f * MathF.Sin(time * 9)) + (0.03f * MathF.Sin(time * 5.3f));
        foreach ((float width, Color tint) in Glows)
        {
            var reach = new Vector2(width / 2 * flicker * camera.PixelsPerUnit);
            list.Fill(light, middle - reach, middle + reach, tint.Fade(lantern.Strength));
        }

        foreach (Vector2 lamp in lantern.Lamps)
        {
            Vector2 flame = camera.ToScreen(lamp), reach = new(LampWidth / 2 * (2 - flicker) * camera.PixelsPerUnit);
            list.Fill(light, flame - reach, flame + reach, LampTint);
        }
    }
}

/// <summary>A picture that grows darker towards its edge, and darkness around it to the ends of the screen.</summary>
internal sealed class Darkness(GameLoop loop, string picture)
{
    private readonly Picture middle = loop.Platform.Pictures.Get(picture);
    private readonly Picture solid = loop.Platform.Pictures.Get("Ui/solid");

    /// <param name="width">Of the picture, in pixels.</param>
    public void Paint(DrawList list, Vector2 place, float width, Color tint)
    {
        Vector2 screen = loop.Screen.Pixels, from = place - new Vector2(width / 2), to = place + new Vector2(width / 2);
        list.Fill(middle, from, to, tint);
        list.Fill(solid, Vector2.Zero, new Vector2(screen.X, from.Y), tint);
        list.Fill(solid, new Vector2(0, to.Y), screen, tint);
        list.Fill(solid, new Vector2(0, from.Y), new Vector2(from.X, to.Y), tint);
        list.Fill(solid, new Vector2(to.X, from.Y), new Vector2(screen.X, to.Y), tint);
    }
}

file static class Filling
{
    public static void Fill(this DrawList list, Picture picture, Vector2 from, Vector2 to, Color tint)
    {
        if (to.X > from.X && to.Y > from.Y)
        {
            list.Add(picture, new Rect(from.X, from.Y, to.X - from.X, to.Y - from.Y), Matrix3x2.Identity, tint);
        }
    }
}

/// <summary>What drifts through the light: each little thing goes its way for ever, and comes in again where it went out.</summary>
public sealed class AirPainter(Camera camera, Lantern lantern, AirLook look, GameLoop loop) : Component, IPainted
{
    private const float Margin = 1;

    /// <summary>Of an upright picture, in square units.</summary>
    private const float UsualArea = 12.4f * 22;

    private readonly Picture picture = loop.Platform.Pictures.Get(look.Picture);
    private readonly Color tint = Color.Hex(look.Tint);

    public int Layer => 1;

    public void Paint(DrawList list)
    {
        Vector2 room = camera.Seen + new Vector2(2 * Margin);
        int count = (int)(look.Count * room.X * room.Y / UsualArea);
        float time = (float)loop.Clock.Now;
        var rng = new Rng(5);
        for (int i = 0; i < count; i++)
        {
            var start = new Vector2(rng.NextFloat(), rng.NextFloat());
            float near = rng.NextFloat(0.6f, 1.3f), phase = rng.NextFloat(0, MathF.Tau);
            var sway = new Vector2(MathF.Sin((time * 0.7f) + phase), MathF.Cos((time * 0.5f) + phase)) * 0.4f;
            Vector2 place = Wrap((start * 100) + (look.Drift * near * time) + sway - camera.Position, room);
            float twinkle = 0.65f + (0.35f * MathF.Sin((time * 1.7f) + (phase * 3)));
            float lit = Math.Clamp(1.25f - (Vector2.Distance(camera.Position + place, lantern.Place) / 11), 0.25f, 1);
            float width = look.Size * near * camera.PixelsPerUnit;
            Vector2 middle = camera.ToScreen(camera.Position + place);
            var target = new Rect(middle.X - (width / 2), middle.Y - (width / 2), width, width);
            list.Add(picture, target, Matrix3x2.Identity, tint.Fade(look.Opacity * twinkle * lit));
        }
    }

    private static Vector2 Wrap(Vector2 place, Vector2 room)
    {
        Vector2 rooms = place / room;
        return place - (room * new Vector2(MathF.Floor(rooms.X), MathF.Floor(rooms.Y))) - (room / 2);
    }
}
