/*
 * Turns a string into a flat run of letters, each with its own weight, slant, colour and advance.
 * Read walks the text once: at a '<' it asks TagAt, and a known tag only changes the running
 * state, while everything else becomes a letter. TryColor serves both steps, first to recognise a
 * colour tag and then to fetch its colour.
 */
using System.Text;
using Brightloom.Engine.Drawing;

namespace Brightloom.Engine.Ui.Text;

/// <summary>
/// Reads the tags of a text: <c>&lt;color=gold&gt;</c> or <c>&lt;color=#FFC93C&gt;</c>, <c>&lt;b&gt;</c> and
/// <c>&lt;i&gt;</c>, each with its end. What isn't one of them stays as it is written.
/// </summary>
internal static class RichText
{
    private static readonly Dictionary<string, Color> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = Color.White,
        ["black"] = Color.Black,
        ["grey"] = Color.Hex("#9A93B8"),
        ["gray"] = Color.Hex("#9A93B8"),
        ["red"] = Color.Hex("#FF5A6E"),
        ["orange"] = Color.Hex("#FF9F45"),
        ["yellow"] = Color.Hex("#FFD95C"),
        ["gold"] = Color.Hex("#FFC93C"),
        ["green"] = Color.Hex("#8BE05A"),
        ["cyan"] = Color.Hex("#47E5FF"),
        ["blue"] = Color.Hex("#6AA8FF"),
        ["purple"] = Color.Hex("#C08BFF"),
    };

    /// <summary>
    /// Looks names up by a slice of the text, without making a string for each tag.
    /// </summary>
    private static readonly Dictionary<string, Color>.AlternateLookup<ReadOnlySpan<char>> NamesBySpan =
        Names.GetAlternateLookup<ReadOnlySpan<char>>();

    /// <summary>Puts the letters into <paramref name="letters"/>, which grows as needed, and gives back their number.</summary>
    public static int Read(string text, bool hasTags, FontWeight weight, IGlyphs glyphs, ref Letter[] letters)
    {
        // Counts of open tags, so nested ones need as many ends; a surplus end stops at zero.
        int count = 0, bold = 0, slanted = 0, depth = 0;
        Span<Color> colors = stackalloc Color[8];
        for (int at = 0; at < text.Length;)
        {
            if (hasTags && text[at] == '<' && TagAt(text, at) is { Length: > 0 } tag)
            {
                switch (tag)
                {
                    case "b":
                        bold++;
                        break;
                    case "/b":
                        bold = Math.Max(0, bold - 1);
                        break;
                    case "i":
                        slanted++;
                        break;
                    case "/i":
                        slanted = Math.Max(0, slanted - 1);
                        break;
                    case "/color":
                        depth = Math.Max(0, depth - 1);
                        break;
                    default:
                        // Only colour tags get here, as TagAt lets no other through. A ninth
                        // nested colour overwrites the eighth, and the next end goes back to the
                        // seventh.
                        depth = Math.Min(depth + 1, colors.Length);
                        TryColor(tag, out colors[depth - 1]);
                        break;
                }

                // Two more for the brackets: "b" has length 1, but "<b>" takes 3 characters.
                at += tag.Length + 2;
                continue;
            }

            // A broken surrogate gives the replacement character and uses one character, so the
            // loop still moves on.
            Rune.DecodeFromUtf16(text.AsSpan(at), out Rune rune, out int used);
            at += used;
            if (count == letters.Length)
            {
                Array.Resize(ref letters, Math.Max(16, count * 2));
            }

            // Bold within a text that isn't Regular becomes Heavy, so it still stands out.
            FontWeight own = bold == 0 ? weight : weight == FontWeight.Regular ? FontWeight.Bold : FontWeight.Heavy;
            letters[count++] = new Letter
            {
                CodePoint = rune.Value,
                Weight = own,
                IsSlanted = slanted > 0,
                Color = depth > 0 ? colors[depth - 1] : Color.Transparent,
                Advance = rune.Value == '\n' ? 0 : glyphs.Advance(rune.Value, own),
            };
        }

        return count;
    }

    /// <summary>The inside of a known tag that begins here; empty if there is none.</summary>
    private static ReadOnlySpan<char> TagAt(string text, int start)
    {
        // With "<x<b>" the inside is "x<b", which is unknown, so the first '<' becomes a letter
        // and "<b>" is still found later.
        int end = text.IndexOf('>', start);
        if (end < 0)
        {
            return default;
        }

        ReadOnlySpan<char> tag = text.AsSpan(start + 1, end - start - 1);
        return tag is "b" or "/b" or "i" or "/i" or "/color" || TryColor(tag, out _) ? tag : default;
    }

    private static bool TryColor(ReadOnlySpan<char> tag, out Color color)
    {
        color = default;
        if (!tag.StartsWith("color="))
        {
            return false;
        }

        ReadOnlySpan<char> value = tag["color=".Length..].Trim('"');
        return NamesBySpan.TryGetValue(value, out color) || Color.TryParseHex(value, out color);
    }
}
