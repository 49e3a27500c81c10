using System.Globalization;

namespace Brightloom.Vantra.Meta.Economy;

/// <summary>How much of a currency; large ones are written short, as 1.5k.</summary>
public readonly record struct Amount(double Value)
{
    private static readonly string[] Thousands = ["", "k", "M", "B", "T", "P", "E", "Z", "Y", "Aa", "Bb", "Cc", "Dd", "Ee", "Ff", "Gg"];

    public static implicit operator Amount(int value) => new(value);

    public static implicit operator Amount(double value) => new(value);

    public static implicit operator double(Amount amount) => amount.Value;

    public override string ToString()
    {
        if (!(Value >= 1000))
        {
            return ((long)Value).ToString(CultureInfo.InvariantCulture);
        }

        // By the rounded number, so that 999.5k is written as a million and not as 1000k.
        double rest = Value;
        int steps = 0;
        for (; Math.Round(rest) >= 1000 && steps < Thousands.Length; steps++)
        {
            rest /= 1000;
        }

        return steps == Thousands.Length
            ? "Infinity"
            : Math.Round(rest, 2).ToString("F1", CultureInfo.InvariantCulture) + Thousands[steps];
    }
}
