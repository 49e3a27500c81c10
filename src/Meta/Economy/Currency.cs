using System.Globalization;

namespace Brightloom.Vantra.Meta.Economy;

/// <summary>An amount of one currency. <see cref="CurrencyExt"/> makes them.</summary>
public readonly record struct Currency
{
    public Currency(Amount amount, ICurrencyType type)
    {
        if (type != type.SingleInstance)
        {
            throw new ArgumentException("You should only use the reference to ICurrencyType provided by SingleInstance property.", nameof(type));
        }

        Amount = amount;
        Type = type;
    }

    public Amount Amount { get; }

    public ICurrencyType Type { get; }

    public override string ToString() => $"{Amount} {Type?.Name}";
}

/// <summary>The short way to an amount of a currency: <c>CurrencyExt.Of&lt;SoftCurrency&gt;(50)</c>.</summary>
public static class CurrencyExt
{
    /// <summary>Here, and not only among the services, for the records of tables and saves, which know no service.</summary>
    public static ICurrencyFactory Factory { get; internal set; } = null!;

    public static Currency Of<T>(Amount amount)
        where T : CurrencyType<T>, new() => new(amount, CurrencyType<T>.Instance);

    /// <param name="name">Or its alias.</param>
    public static Currency Of(Amount amount, string name) => new(amount, Factory.TypeOf(name));
}

/// <summary>How much of a currency. All that players read of amounts is written by this: large ones are short, as 1.5k.</summary>
public readonly record struct Amount(double Value)
{
    private static readonly string[] Thousands = ["", "k", "M", "B", "T", "P", "E", "Z", "Y", "Aa", "Bb", "Cc", "Dd", "Ee", "Ff", "Gg"];

    public static implicit operator Amount(int value) => new(value);

    public static implicit operator Amount(double value) => new(value);

    public static implicit operator double(Amount amount) => amount.Value;

    public override string ToString() => Write(shortFrom: 1000);

    /// <summary>For what players compare, such as their purse and a price: in full below 10,000, or a little more would look like enough.</summary>
    public string ToExactText() => Write(shortFrom: 10_000);

    private string Write(int shortFrom)
    {
        if (!(Value >= shortFrom))
        {
            return ((long)Value).ToString(CultureInfo.InvariantCulture);
        }

        double rest = Value;
        int steps = 0;
        for (; rest >= 1000 && steps < Thousands.Length; steps++)
        {
            rest /= 1000;
        }

        // Cut, not rounded: nobody should see more than they have. The first rounding only mends what the division did.
        double tenths = Math.Floor(Math.Round(rest * 10, 6));
        return steps == Thousands.Length
            ? "Infinity"
            : string.Create(CultureInfo.InvariantCulture, $"{Math.Floor(tenths / 10)}{Localize.DecimalPoint}{tenths % 10}{Thousands[steps]}");
    }
}
