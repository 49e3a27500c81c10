/*
 * Keeps a small list of short-lived battle numbers and draws them rising and fading over the
 * arena. Show either adds a value to a young number on the same target, drops it, or appends a new
 * entry. Advance ages the entries, removes those whose time is up and notes where the hero stands;
 * Paint then uses that place to fade numbers near him. All of them share one fixed array, of which
 * only the first Count entries are alive.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Scenes;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>
/// Numbers that jump out of whoever is hit or healed. There are never more than can be read: quick hits on one target add
/// up in one number, and in a crowd only the important ones are shown.
/// </summary>
public sealed class DamageNumbers(GameLoop loop, Camera camera) : Component, IPainted
{
    private const int Most = 28;

    /// <summary>Beyond this many, plain hits keep quiet.</summary>
    private const int Crowd = 12;

    private const float Seconds = 0.6f;
    /// <summary>
    /// Counted from the first hit, since adding up doesn't reset the age. A steady stream of hits
    /// thus starts a new number after this time.
    /// </summary>
    private const float AddsUpFor = 0.35f;
    private const float Rise = 0.75f;

    /// <summary>Numbers that the hero runs into nearly vanish within this distance, so that his face is always seen.</summary>
    private const float HerosRoom = 1.3f;
    private const float OpacityAtHero = 0.15f;

    private static readonly Color Hit = Color.Hex("#FFF8E7");
    private static readonly Color Critical = Color.Hex("#FFC93C");
    private static readonly Color Heal = Color.Hex("#8BD450");
    private static readonly Color Outline = Color.Hex("#1B1430");
    private static readonly Curve Height = Curve.Of(time => Easing.At(Ease.OutCubic, time));
    private static readonly Curve Size = Curve.Through((0, 0.6f), (0.15f, 1.3f), (0.35f, 1), (0.8f, 1), (1, 0.8f));
    private static readonly Curve Opacity = Curve.Through((0, 1), (0.65f, 1), (1, 0));

    private readonly IGlyphs glyphs = loop.Platform.Glyphs;
    /// <summary>
    /// Ordered from oldest to newest: new entries go to the end, all age alike, and RemoveAt keeps
    /// the order. Show relies on this when it drops index 0.
    /// </summary>
    private readonly DamageNumber[] numbers = new DamageNumber[Most];

    private Vector2 hero;

    public int Layer => 2;

    public int Count { get; private set; }

    public void Show(NumberKind kind, float value, Vector2 place, Entity target)
    {
        for (int i = 0; i < Count; i++)
        {
            ref DamageNumber number = ref numbers[i];
            // Heals add up only with heals, and damage only with damage, so that the two never
            // blur into one sum.
            if (number.Target == target && number.Age < AddsUpFor && (number.Kind == NumberKind.Heal) == (kind == NumberKind.Heal))
            {
                number.Value += value;
                // A plain hit never takes away the look of a critical one: 5 as a hit and then 12
                // as a critical give a critical 17.
                number.Kind = kind == NumberKind.Hit ? number.Kind : kind;
                return;
            }
        }

        // Comes after the adding up, so a plain hit is dropped only if it would need a number of
        // its own. Critical hits and heals pass.
        if (kind == NumberKind.Hit && (Count >= Crowd || IsCovered(place)))
        {
            return;
        }

        // The oldest makes room.
        if (Count == Most)
        {
            RemoveAt(0);
        }

        numbers[Count++] = new DamageNumber { Target = target, Kind = kind, Value = value, Place = place };
    }

    /// <param name="hero">Where he stands now.</param>
    public void Advance(float delta, Vector2 hero)
    {
        this.hero = hero;
        // Runs backwards because RemoveAt moves the later entries down; going forwards would skip
        // the one that slides into the gap.
        for (int i = Count - 1; i >= 0; i--)
        {
            numbers[i].Age += delta;
            if (numbers[i].Age >= Seconds)
            {
                RemoveAt(i);
            }
        }
    }

    public void Paint(DrawList list)
    {
        foreach (ref readonly DamageNumber number in numbers.AsSpan(0, Count))
        {
            Paint(list, number);
        }
    }

    private bool IsCovered(Vector2 place)
    {
        foreach (ref readonly DamageNumber number in numbers.AsSpan(0, Count))
        {
            // Compares with where the numbers began, not with where they have risen to.
            Vector2 distance = Vector2.Abs(number.Place - place);
            if (distance is { X: < 0.8f, Y: < 0.5f })
            {
                return true;
            }
        }

        return false;
    }

    private void Paint(DrawList list, in DamageNumber number)
    {
        (Color color, float size) = number.Kind switch
        {
            NumberKind.Critical => (Critical, 0.72f),
            NumberKind.Heal => (Heal, 0.6f),
            _ => (Hit, 0.42f),
        };
        Span<char> text = stackalloc char[NumberText.MostLetters];
        text = text[..NumberText.Write(number.Value, text)];

        // Letters of one size only, stretched by the pop: else each picture would need new ones.
        float pixels = MathF.Round(size * camera.PixelsPerUnit);
        float time = number.Age / Seconds;
        Vector2 risen = number.Place + new Vector2(0, Rise * Height.At(time));
        Vector2 middle = camera.ToScreen(risen);
        // Scales first and moves second, so that the number grows around its own middle and not
        // around the corner of the screen.
        Matrix3x2 place = Matrix3x2.CreateScale(Size.At(time)) * Matrix3x2.CreateTranslation(middle);
        float room = number.Kind == NumberKind.Heal ? 1 : Math.Clamp(Vector2.Distance(risen, hero) / HerosRoom, 0, 1);
        // The cube keeps numbers faint until they are well away from him: at 0.65 units room is
        // 0.5, its cube 0.125, and this factor about 0.26. Heals have full room everywhere.
        float opacity = Opacity.At(time) * float.Lerp(OpacityAtHero, 1, room * room * room) * TopShade.Clearness(middle.Y / loop.Screen.Density);
        // The outline goes first so that the coloured letters lie on top of it. Both passes use
        // the same advances and therefore line up.
        Write(list, text, pixels, MathF.Max(2, MathF.Round(pixels * 0.12f)), place, Outline.Fade(opacity));
        Write(list, text, pixels, 0, place, color.Fade(opacity));
    }

    private void Write(DrawList list, ReadOnlySpan<char> text, float pixels, float outline, in Matrix3x2 place, Color color)
    {
        // The whole width must be known before the first letter is placed, for the text is centred
        // on zero.
        float width = 0;
        foreach (char letter in text)
        {
            width += glyphs.Advance(letter, FontWeight.Heavy) * pixels;
        }

        float pen = -width / 2;
        foreach (char letter in text)
        {
            Glyph glyph = glyphs.Get(letter, FontWeight.Heavy, pixels, outline);
            // A letter without a picture draws nothing but still moves the pen.
            if (glyph.Picture is { } picture)
            {
                list.Add(picture, new Rect(pen + glyph.Offset.X, glyph.Offset.Y, glyph.PixelSize.X, glyph.PixelSize.Y), place, color);
            }

            pen += glyphs.Advance(letter, FontWeight.Heavy) * pixels;
        }
    }

    private void RemoveAt(int index)
    {
        // Moves the later entries down by one; CopyTo copes with the overlap. The old last entry
        // stays in the array beyond Count, where nothing reads it before it is overwritten.
        numbers.AsSpan((index + 1)..Count).CopyTo(numbers.AsSpan(index));
        Count--;
    }
}

internal struct DamageNumber
{
    /// <summary>Who was hit or healed.</summary>
    public Entity Target;

    public NumberKind Kind;

    public float Value;

    /// <summary>
    /// Stays where the first hit was shown; hits that are added later don't move it.
    /// </summary>
    public Vector2 Place;

    /// <summary>
    /// Seconds since it first appeared. It starts at zero and drives the rise, the pop and the
    /// fading.
    /// </summary>
    public float Age;
}

public enum NumberKind
{
    Hit,
    Critical,
    Heal,
}
