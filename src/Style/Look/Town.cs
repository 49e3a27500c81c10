using Brightloom.Engine.Frame;

namespace Brightloom.Vantra.Style.Look;

/// <summary>
/// The town of the weavers at night as a long street. What is far away moves less when the view does. It never stands
/// still, so give it a canvas of its own behind the interface.
/// </summary>
public sealed class Town : Element
{
    /// <summary>Where feet stand, above the lower edge.</summary>
    public const float Ground = 640;

    /// <summary>From one place in the street to the next.</summary>
    private const float Step = 1080;
    private const float PlaceWidth = 960;
    private readonly IReadOnlyList<Place> places;

    /// <param name="places">What stands in the street, from left to right; none for a view that only passes by.</param>
    public Town(params IReadOnlyList<Place> places)
    {
        this.places = places;
        Width = Length.Fill;
        Height = Length.Fill;
        BlocksInput = false;
        Attach(new LanternString(this));
        Add(new Life(this));
    }

    /// <summary>The place in the middle of the view; between two of them on the way.</summary>
    public float View { get; set => Set(ref field, value, Change.Look); }

    /// <summary>Seconds that it has been seen, for all that moves in it.</summary>
    public float Age { get; private set => Set(ref field, value, Change.Look); }

    /// <summary>Where on this element something in the street stands.</summary>
    /// <param name="depth">1 for the street itself, less for what is behind it.</param>
    public float ToScreen(float place, float depth = 1) => (Size.X / 2) + ((place - View) * Step * depth);

    protected override void Paint(Painter painter)
    {
        float street = Size.Y - Ground;
        painter.Draw(painter.Pictures.Get("Lobby/sky"), new Rect(0, 0, Size.X, street), Color.White);
        PaintStars(painter, street);
        if (places.Count > 0)
        {
            PaintMoon(painter);
        }

        PaintClouds(painter, street);
        Repeat(painter, "Lobby/far", street - 300, 0.2f);
        PaintMood(painter, street);
        Repeat(painter, "Lobby/houses", street + 30, 0.5f);
        Repeat(painter, "Lobby/street", Size.Y + 60, 1);
        PaintPlaces(painter, street + 24);
    }

    private static void Glow(Painter painter, Vector2 middle, float size, Color color) =>
        painter.Draw(painter.Pictures.Get("Effects/glow"), new Rect(middle.X - (size / 2), middle.Y - (size / 2), size, size), color);

    /// <summary>Pictures side by side over the whole width, standing on a line.</summary>
    private void Repeat(Painter painter, string name, float bottom, float depth)
    {
        Picture picture = painter.Pictures.Get(name);
        float width = picture.Size.X;
        float x = ToScreen(0, depth) - (width / 2);
        x -= MathF.Ceiling(x / width) * width;
        for (; x < Size.X; x += width)
        {
            // A little wider than they are, so that no gap opens between them.
            painter.Draw(picture, new Rect(x, bottom - picture.Size.Y, width + 0.5f, picture.Size.Y), Color.White);
        }
    }

    private void PaintStars(Painter painter, float street)
    {
        const int Stars = 70;
        Picture spark = painter.Pictures.Get("Effects/glow");
        for (int i = 0; i < Stars; i++)
        {
            // Irrational steps spread them evenly without a pattern that is seen.
            float x = i * 0.754877f % 1 * Size.X;
            float y = i * 0.569840f % 1 * street * 0.62f;
            float light = 0.55f + (0.45f * MathF.Sin((Age * (0.6f + (i % 5 * 0.3f))) + i));
            float size = (8 + (i % 4 * 5)) * (0.8f + (0.2f * light));
            painter.Draw(spark, new Rect(x, y, size, size), Color.Hex("#FFF3D0").Fade(light));
        }
    }

    /// <summary>Beside the words about the night, not behind them.</summary>
    private void PaintMoon(Painter painter)
    {
        var middle = new Vector2(ToScreen(2, 0.03f) - 530, 425 + (MathF.Sin(Age * 0.4f) * 6));
        Glow(painter, middle, 900, Color.Hex("#FFD98A").Fade(0.3f));
        painter.Draw(painter.Pictures.Get("Lobby/moon"), new Rect(middle.X - 130, middle.Y - 130, 260, 260), Color.White);
    }

    private void PaintClouds(Painter painter, float street)
    {
        Picture cloud = painter.Pictures.Get("Lobby/cloud");
        for (int i = 0; i < 4; i++)
        {
            float size = 0.8f + (i * 37 % 5 * 0.14f);
            float span = Size.X + (cloud.Size.X * 2);
            float way = (i * span / 4) + (Age * (7 + (i * 2))) - (View * Step * 0.08f);
            float x = (((way % span) + span) % span) - cloud.Size.X;
            painter.Draw(cloud, new Rect(x, street * (0.24f + (i * 0.11f)), cloud.Size.X * size, cloud.Size.Y * size), Color.White.Fade(0.7f));
        }
    }

    /// <summary>Each place has a light of its own; the view between two has some of both.</summary>
    private void PaintMood(Painter painter, float street)
    {
        for (int i = 0; i < places.Count; i++)
        {
            float nearness = 1 - MathF.Abs(i - View);
            if (nearness > 0)
            {
                Glow(painter, new Vector2(Size.X / 2, street - 380), 1900, places[i].Mood.Fade(0.6f * nearness));
            }
        }
    }

    private void PaintPlaces(Painter painter, float bottom)
    {
        for (int i = 0; i < places.Count; i++)
        {
            float x = ToScreen(i) - (PlaceWidth / 2);
            if (x < Size.X && x + PlaceWidth > 0)
            {
                Picture picture = painter.Pictures.Get(places[i].Picture);
                Glow(painter, new Vector2(x + (PlaceWidth / 2), bottom + 70), 1100, places[i].Mood.Fade(0.35f));
                painter.Draw(painter.Pictures.Get("Effects/shadow"), new Rect(x - 40, bottom - 45, PlaceWidth + 80, 90), Color.White);
                painter.Draw(picture, new Rect(x, bottom - picture.Size.Y, PlaceWidth, picture.Size.Y), Color.White);
            }
        }
    }

    /// <summary>Something to visit in the street.</summary>
    /// <param name="Mood">The colour of its light.</param>
    public sealed record Place(string Picture, Color Mood);

    private sealed class Life(Town town) : Component, IUpdated
    {
        public void Update(FrameClock clock) => town.Age += clock.UnscaledDelta;
    }
}
