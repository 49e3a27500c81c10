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
