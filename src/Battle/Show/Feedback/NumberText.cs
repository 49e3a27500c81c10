using System.Globalization;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>Writes numbers as short as they must be to be read in a fight: 9999, 12K, 3M. Parts are cut off, not rounded.</summary>
public static class NumberText
{
    public const int MostLetters = 12;

    /// <summary>Returns how many letters it has written.</summary>
    public static int Write(float number, Span<char> text)
    {
        (float shown, char unit) = number switch
        {
            >= 1_000_000 => (number / 1_000_000, 'M'),
            >= 10_000 => (number / 1000, 'K'),
            _ => (number, '\0'),
        };
        ((long)shown).TryFormat(text, out int length, default, CultureInfo.InvariantCulture);
        if (unit != '\0')
        {
            text[length++] = unit;
        }

        return length;
    }
}
