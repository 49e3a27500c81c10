using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Painting;

namespace Brightloom.Engine.Ui.Text;

/// <summary>
/// A text. Where it gets too little room it is drawn smaller; with <see cref="Wraps"/> it breaks into lines first. It knows
/// the tags &lt;color=gold&gt;, &lt;color=#RRGGBB&gt;, &lt;b&gt; and &lt;i&gt;.
/// </summary>
public class Label : Element
{
    private const float Slant = 0.2f;
    private readonly TextLines lines = new();
    private bool isRead;
    private float shrunk = 1;

    public Label(string text, TextStyle style)
    {
        Text = text;
        Style = style;
    }

    public string Text { get; set => SetText(ref field, value); } = "";

    /// <summary>Off for what players typed: tags in it are shown as they are.</summary>
    public bool HasTags { get; set => SetText(ref field, value); } = true;

    public TextStyle Style
    {
        get;
        set
        {
            isRead &= field.Weight == value.Weight;
            Set(ref field, value, field.Size == value.Size && field.Weight == value.Weight ? Change.Look : Change.Content);
        }
    }

    public Color Color
    {
        get => Style.Color;
        set => Style = Style with { Color = value };
    }

    /// <summary>Where the text stands in a larger frame; X also aligns its lines to each other.</summary>
    public Vector2 Align { get; set => Set(ref field, value, Change.Look); } = At.Center;

    public bool Wraps { get; set => Set(ref field, value, Change.Content); }

    /// <summary>Off: it keeps its size and sticks out of too little room.</summary>
    public bool Shrinks { get; set => Set(ref field, value, Change.Content); } = true;

    /// <summary>Distance of the lines, against the font's own.</summary>
    public float LineSpacing { get; set => Set(ref field, value, Change.Content); } = 1;

    /// <summary>The text size after it was made to fit.</summary>
    protected float ShownSize => Style.Size * shrunk;

    /// <summary>Where the pen stands before a letter, or after the last one; the upper end of the line.</summary>
    protected internal Vector2 PenAt(int letter)
    {
        int line = 0;
        while (line + 1 < lines.Count && lines.Lines[line + 1].First <= letter)
        {
            line++;
        }

        ReadOnlySpan<Letter> letters = lines.Letters;
        float x = letter < letters.Length ? letters[letter].X
            : letters.Length > 0 ? letters[^1].X + letters[^1].Advance
            : 0;
        return LineStart(line, ReadText()) + new Vector2(x * ShownSize, 0);
    }

    protected internal override void Paint(Painter painter)
    {
        if (Style.Outline > 0)
        {
            float outline = Math.Max(1, MathF.Round(Style.Outline * shrunk * painter.Density));
            if (Style.Drop > 0)
            {
                PaintLetters(painter, outline, Style.Drop * shrunk);
            }

            PaintLetters(painter, outline, 0);
        }

        PaintLetters(painter, 0, 0);
    }

    protected override Vector2 MeasureContent(Vector2 room)
    {
        IGlyphs glyphs = ReadText();
        float scale = Fit(room, glyphs);
        return new Vector2(lines.Width, HeightOf(lines.Count, glyphs)) * Style.Size * scale;
    }

    protected override void ArrangeContent(Rect room) => shrunk = Fit(room.Size, ReadText());

    private Vector2 LineStart(int line, IGlyphs glyphs)
    {
        Rect room = Padding.Inside(new Rect(0, 0, Size.X, Size.Y));
        float size = ShownSize;
        float left = (room.Width - (lines.Lines[line].Width * size)) * Align.X;
        float top = (room.Height - (HeightOf(lines.Count, glyphs) * size)) * Align.Y;
        return new Vector2(room.X + left, room.Y + top + (line * glyphs.LineHeight * LineSpacing * size));
    }

    private float HeightOf(int count, IGlyphs glyphs) => glyphs.LineHeight * (1 + ((count - 1) * LineSpacing));

    private IGlyphs ReadText()
    {
        IGlyphs glyphs = Canvas?.Ui.Glyphs ?? throw new InvalidOperationException($"{this} has no size before it is on a canvas.");
        if (!isRead)
        {
            isRead = true;
            lines.Read(Text, HasTags, Style.Weight, glyphs);
        }

        return glyphs;
    }

    /// <summary>Breaks the lines and finds how much smaller the text must be to stay within its room.</summary>
    private float Fit(Vector2 room, IGlyphs glyphs)
    {
        float least = Shrinks ? 0.3f : 1;
        float width = room.X / Style.Size;
        float scale = 1;
        if (!Wraps)
        {
            lines.Break(float.PositiveInfinity);
            scale = lines.Width > width ? width / lines.Width : 1;
            return Math.Clamp(Math.Min(scale, room.Y / (HeightOf(lines.Count, glyphs) * Style.Size)), least, 1);
        }

        scale = Math.Clamp(width / Math.Max(lines.LongestWord, 0.001f), least, 1);
        lines.Break(width / scale);
        while (HeightOf(lines.Count, glyphs) * Style.Size * scale > room.Y + 0.5f && scale > least)
        {
            scale *= 0.94f;
            lines.Break(width / scale);
        }

        if (Align.X == At.Center.X)
        {
            lines.BreakEvenly(width / scale);
        }

        return scale;
    }

    private void PaintLetters(Painter painter, float outline, float drop)
    {
        IGlyphs glyphs = painter.Glyphs;
        float size = ShownSize;
        float pixels = Math.Max(1, MathF.Round(size * painter.Density));
        for (int i = 0; i < lines.Count; i++)
        {
            TextLine line = lines.Lines[i];
            Vector2 pen = LineStart(i, glyphs) + new Vector2(0, drop + (glyphs.Ascent * size));
            foreach (ref readonly Letter letter in lines.Letters[line.First..line.End])
            {
                Glyph glyph = glyphs.Get(letter.CodePoint, letter.Weight, pixels, outline);
                Color color = outline > 0 ? Style.OutlineColor : letter.Color == Color.Transparent ? Style.Color : letter.Color;
                painter.Draw(glyph, pen + new Vector2(letter.X * size, 0), color, letter.IsSlanted ? Slant : 0);
            }
        }
    }

    private void SetText<T>(ref T stored, T value)
    {
        isRead &= EqualityComparer<T>.Default.Equals(stored, value);
        Set(ref stored, value, Change.Content, nameof(Text));
    }
}
