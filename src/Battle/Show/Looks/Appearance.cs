using Brightloom.Engine.Drawing;
using Brightloom.Engine.Scenes;
using Brightloom.Vantra.Battle.Show.Arena;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>The picture of an entity, painted by <see cref="BattlePainter"/> where it stands.</summary>
public struct Appearance
{
    /// <summary>Feet stand this far below the middle of a picture, as a share of its size.</summary>
    public const float Feet = 0.42f;

    public Picture[] Frames;

    public int Frame;

    /// <summary>Painted above <see cref="Frame"/> with <see cref="NextOpacity"/>, for a soft change.</summary>
    public int NextFrame;

    public float NextOpacity;

    /// <summary>Width in world units.</summary>
    public float Size;

    /// <summary>Squashes and stretches the picture.</summary>
    public Vector2 Stretch;

    /// <summary>How high it hovers over the place where it stands.</summary>
    public float Lift;

    /// <summary>How far above its place it stands, shadow and all: of a giant, the lower part is what one runs into.</summary>
    public float Raise;

    /// <summary>Width of the shadow on the ground; 0 for none.</summary>
    public float Shadow;

    public bool IsHidden;

    /// <summary>Lies on the ground, below all that stands.</summary>
    public bool IsFlat;

    /// <summary>Looks to the left; all pictures are drawn looking to the right.</summary>
    public bool IsMirrored;

    /// <summary>Sinks into the night far from the <see cref="Lantern"/>, as all do that live.</summary>
    public bool IsInNight;

    /// <summary>A thin line around it that sets it apart from everything else.</summary>
    public Color Rim;

    /// <summary>From 0 to 1: a red line grows around it, as it is about to strike.</summary>
    public float Threat;

    /// <summary>Light that it throws on the ground below it.</summary>
    public Color Halo;

    public Color Tint;

    public Color Flash;

    public static Appearance Of(Picture[] frames, float size) => new() { Frames = frames, Size = size, Stretch = Vector2.One, Tint = Color.White };
}

/// <summary>Paints everything in the battle that has a <see cref="Appearance"/>, straight from the world.</summary>
public sealed class BattlePainter(World world, Camera camera, Lantern lantern, IPictures pictures) : Component, IPainted
{
    // Farther than anything that stands.
    private const float GroundDepth = 1e6f;

    private const float RimWidth = 0.07f;
    private const int RimCorners = 8;

    /// <summary>Of the line around who threatens most, as a share of his size.</summary>
    private const float ThreatWidth = 0.06f;

    private static readonly Color Danger = Color.Hex("#FF3B5C");

    /// <summary>How much wider the light is than what throws it.</summary>
    private const float HaloWidth = 2.4f;

    private readonly SpriteBatch batch = new();
    private readonly Query seen = world.With<Appearance, WorldTransform>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<WorldTransform> places = world.Of<WorldTransform>();
    private readonly Picture shadow = pictures.Get("Effects/shadow");
    private readonly Picture light = pictures.Get("Effects/light");

    public int Layer => 0;

    public void Paint(DrawList list)
    {
        batch.Clear();
        Vector2 reach = camera.Seen / 2;
        foreach (EntityRow row in seen)
        {
            ref readonly Appearance look = ref looks[row];
            ref readonly WorldTransform place = ref places[row];
            Vector2 distance = Vector2.Abs(place.Point - camera.Position) - reach;
            if (!look.IsHidden && Math.Max(distance.X, distance.Y) < look.Size + look.Lift)
            {
                Add(look, place);
            }
        }

        batch.Paint(list, camera);
    }

    private void Add(in Appearance look, in WorldTransform place)
    {
        // A missing picture has only the one frame of its placeholder.
        Picture picture = look.Frames[look.Frame % look.Frames.Length];
        Vector2 size = new Vector2(look.Size, look.Size * picture.Size.Y / picture.Size.X) * place.Scale;
        float toFeet = Math.Abs(size.Y) * Appearance.Feet;
        float middle = place.Position.Y + look.Raise;
        float feet = middle - toFeet;

        // Who casts a shadow stands on it, however squashed.
        float sunk = look.Shadow > 0 ? toFeet * (1 - look.Stretch.Y) : 0;
        if (look.Shadow > 0)
        {
            float width = look.Shadow * Math.Abs(place.Scale.X) * look.Stretch.X;
            batch.Add(new Sprite
            {
                Picture = shadow,
                Position = new Vector2(place.Position.X, feet),
                Depth = GroundDepth,
                Size = new Vector2(width, width * shadow.Size.Y / shadow.Size.X),
                Tint = Color.White,
            });
        }

        if (look.Halo.A > 0)
        {
            batch.Add(new Sprite
            {
                Picture = light,
                Position = place.Point,
                Depth = GroundDepth,
                Size = new Vector2(look.Size * Math.Abs(place.Scale.X) * look.Stretch.X * HaloWidth),
                Tint = look.Halo,
            });
        }

        var sprite = new Sprite
        {
            Picture = picture,
            Position = new Vector2(place.Position.X, middle - sunk + look.Lift),
            Depth = (look.IsFlat ? GroundDepth : feet) + place.Position.Z,
            Size = look.IsMirrored ? new Vector2(-size.X, size.Y) * look.Stretch : size * look.Stretch,
            Angle = place.Angle,
            Tint = look.IsInNight ? lantern.Light(look.Tint, place.Point) : look.Tint,
            Flash = look.Flash,
        };
        if (look.Rim.A > 0)
        {
            AddRim(sprite, look.Rim, RimWidth);
        }

        if (look.Threat > 0)
        {
            AddRim(sprite, Danger, ThreatWidth * look.Size * look.Threat);
        }

        batch.Add(sprite);
        if (look.NextOpacity > 0)
        {
            sprite.Picture = look.Frames[look.NextFrame % look.Frames.Length];
            sprite.Tint = look.Tint.Fade(look.NextOpacity);
            batch.Add(sprite);
        }
    }

    /// <summary>The same shape all in one colour, looking out on every side.</summary>
    private void AddRim(Sprite shape, Color color, float width)
    {
        Vector2 middle = shape.Position;
        shape.Flash = color;
        for (int i = 0; i < RimCorners; i++)
        {
            shape.Position = middle + (Directions.At(i * MathF.Tau / RimCorners) * width);
            batch.Add(shape);
        }
    }
}
