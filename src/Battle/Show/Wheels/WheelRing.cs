/*
 * Draws the wheel, while its window decides what happens on it. The ring builds one WheelPlace per
 * item and takes the wedge and the item of each into its own content, so a place changes its look
 * through elements that the ring already holds. The ring must be advanced every frame, since its
 * clock drives both the blinking bulbs and the shaking box.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Engine.Ui.Text;
using Brightloom.Vantra.Battle.Show.Cards;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Battle.Show.Wheels;

/// <summary>The wheel: its places stand still around the box in its middle, and a light runs over them.</summary>
internal sealed class WheelRing : Element
{
    private const float Side = 860;
    private const int Bulbs = 24;
    private const float BulbCircle = 400;

    private readonly Image box;
    private double time;

    /// <param name="picture">Of the box: closed, and open.</param>
    public WheelRing(string picture, IReadOnlyList<Skill> items)
    {
        Width = Side;
        Height = Side;
        Places = [.. items.Select((item, i) => new WheelPlace(item, i, items.Count))];
        Content =
        [
            .. Places.Select(place => place.Wedge),
            new Image("Ui/wheel", Side),
            .. Places.Select(place => place.Item),
            box = new Image(picture + "@2", 220),
        ];
    }

    public IReadOnlyList<WheelPlace> Places { get; }

    /// <summary>The lights on the rim go on blinking, faster while the wheel turns.</summary>
    public void Advance(float seconds, bool isTurning)
    {
        time += seconds * (isTurning ? 3 : 1);
        // The closed box shakes by up to 5 degrees for about 0.9 seconds, then rests as long,
        // because the slower sine counts only while positive. Once open it stands straight.
        box.Rotation = box.FrameIndex == 0 ? 5 * MathF.Sin((float)time * 22) * Math.Max(0, MathF.Sin((float)time * 3.5f)) : 0;
        Invalidate(Change.Look);
    }

    public void Open()
    {
        box.FrameIndex = 1;
        box.Swell(1.25f);
    }

    protected override void Paint(Painter painter)
    {
        Picture glow = painter.Pictures.Get("Effects/glow");
        for (int i = 0; i < Bulbs; i++)
        {
            // Neighbours differ and swap three times per second, or nine while turning. An even
            // number of bulbs keeps the pattern whole where the circle closes.
            bool isLit = (i + (int)(time * 3)) % 2 == 0;
            Vector2 place = new Vector2(Side / 2) + (Directions.At(i * MathF.Tau / Bulbs) * (BulbCircle + 34));
            float size = isLit ? 130 : 60;
            painter.Draw(glow, new Rect(place.X - (size / 2), place.Y - (size / 2), size, size), Palette.LanternLight.Fade(isLit ? 0.9f : 0.4f));
        }
    }
}

/// <summary>One place of the wheel, with what can be won there.</summary>
internal sealed class WheelPlace
{
    private const float Radius = 384;
    private const float ItemCircle = 282;
    private static readonly Color Even = Color.Hex("#40367C");
    private static readonly Color Odd = Color.Hex("#5A4F96");

    private readonly Color color;
    private readonly Color light;

    public WheelPlace(Skill skill, int index, int count)
    {
        // Place 0 is at the top and the others follow clockwise: of 8 places, number 2 gets 90
        // degrees and sits at the right.
        float angle = MathF.Tau * index / count;
        color = index % 2 == 0 ? Even : Odd;
        // An evolution keeps its own colour even if it is passive too.
        light = skill.Type.IsEvolution ? Color.Hex("#D07BFF") : skill.Type.IsPassive ? Palette.Good : Palette.Gold;
        // The wedge ends 430 below the top edge, in the middle of the ring, and turns about that
        // end. Its width closes the circle: 8 places give 2 * 384 * tan(22.5°), about 318, plus 2.
        // Fewer than 3 places are reckoned as 3, as the tangent is of no use there.
        Wedge = new Image("Ui/wheel-wedge@4")
        {
            Anchor = At.Top,
            Margin = new Edges(0, 430 - Radius, 0, 0),
            Height = Radius,

            // A hair wider, so that nothing shines through between two of them.
            Width = (2 * Radius * MathF.Tan(MathF.PI / Math.Max(count, 3))) + 2,
            Pivot = At.Bottom,
            Rotation = float.RadiansToDegrees(angle),
            Stretches = true,
            Tint = color,
        };
        var stars = new SkillStars(24);
        stars.Show(skill);
        Item = new Column(-6)
        {
            Offset = new Vector2(MathF.Sin(angle), -MathF.Cos(angle)) * ItemCircle,
            Content = [new Icon(skill.Type.Icon(), 120), stars, skill.Type.Gold is { } gold ? new Label($"{gold}", TextRoles.Value) : null],
        };
    }

    public Image Wedge { get; }

    public Element Item { get; }

    /// <summary>
    /// The tint jumps first and then fades for 0.3 seconds. A passing light fades back to the
    /// place's own colour, and as steps may be only 0.045 seconds apart, it trails a tail of
    /// several places. A win fades from white to its light and keeps it.
    /// </summary>
    public void Show(SpinLight kind)
    {
        bool stays = kind == SpinLight.Collect;
        Wedge.Tint = stays ? Color.White : kind == SpinLight.Preview ? Color.Mix(color, Color.White, 0.6f) : light;
        Wedge.ColorTo(stays ? light : color).For(0.3f).Ease(Ease.InQuad).Unscaled();
        if (stays)
        {
            Item.ScaleTo(1.25f).For(0.3f).Ease(Ease.OutBack).Unscaled();
        }
    }

    public void Lose()
    {
        Wedge.ColorTo(Color.Mix(color, Palette.Night, 0.6f)).For(0.3f).Unscaled();
        Item.FadeTo(0.3f).For(0.3f).Unscaled();
    }
}
