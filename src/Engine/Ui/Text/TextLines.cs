using Brightloom.Engine.Drawing;

namespace Brightloom.Engine.Ui.Text;

/// <summary>
/// Breaks a text into lines of a given width. Everything is a share of the text size, so one result holds for any size and
/// density.
/// </summary>
internal sealed class TextLines
{
    // What was measured fits again into the same width in spite of rounding.
    private const float Grace = 0.01f;

    /// <summary>A last line that is shorter than this share of the widest looks left over.</summary>
    private const float ShortLine = 0.6f;
    private Letter[] letters = [];
    private int letterCount;
    private TextLine[] lines = new TextLine[1];

    public ReadOnlySpan<Letter> Letters => letters.AsSpan(0, letterCount);

    public ReadOnlySpan<TextLine> Lines => lines.AsSpan(0, Count);

    public int Count { get; private set; }

    /// <summary>Width of the widest line.</summary>
    public float Width { get; private set; }

    public float LongestWord { get; private set; }

    public void Read(string text, bool hasTags, FontWeight weight, IGlyphs glyphs)
    {
        letterCount = RichText.Read(text, hasTags, weight, glyphs, ref letters);
        LongestWord = 0;
        float word = 0;
        foreach (Letter letter in Letters)
        {
            word = letter.IsBlank ? 0 : word + letter.Advance;
            LongestWord = Math.Max(LongestWord, word);
        }
    }

    public void Break(float width)
    {
        Count = 0;
        Width = 0;
        int first = 0, afterBlank = 0;
        float x = 0;
        for (int i = 0; i < letterCount; i++)
        {
            ref Letter letter = ref letters[i];
            if (letter.CodePoint == '\n')
            {
                AddLine(first, i);
                (first, afterBlank, x) = (i + 1, i + 1, 0);
                continue;
            }

            if (!letter.IsBlank && i > first && x + letter.Advance > width + Grace)
            {
                // A word that is longer than a whole line is broken where the line ends.
                int next = afterBlank > first ? afterBlank : i;
                AddLine(first, next);
                (first, afterBlank, x) = (next, next, 0);
                i = next - 1;
                continue;
            }

            letter.X = x;
            x += letter.Advance;
            afterBlank = letter.IsBlank ? i + 1 : afterBlank;
        }

        AddLine(first, letterCount);
    }

    /// <summary>Breaks into as many lines as <see cref="Break"/> does, but of nearly the same length: no single word is left for the last.</summary>
    public void BreakEvenly(float width)
    {
        Break(width);
        int count = Count;
        if (count == 1 || lines[count - 1].Width > Width * ShortLine)
        {
            return;
        }

        (float tooNarrow, float wide) = (LongestWord, Width);
        while (wide - tooNarrow > 0.25f)
        {
            float middle = (tooNarrow + wide) / 2;
            Break(middle);
            (tooNarrow, wide) = Count > count ? (middle, wide) : (tooNarrow, middle);
        }

        Break(wide);
    }

    private void AddLine(int first, int end)
    {
        while (end > first && letters[end - 1].IsBlank)
        {
            end--;
        }

        float width = end > first ? letters[end - 1].X + letters[end - 1].Advance : 0;
        Width = Math.Max(Width, width);
        if (Count == lines.Length)
        {
            Array.Resize(ref lines, lines.Length * 2);
        }

        lines[Count++] = new TextLine(first, end, width);
    }
}
