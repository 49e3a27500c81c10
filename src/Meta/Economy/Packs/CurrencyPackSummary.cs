namespace Brightloom.Vantra.Meta.Economy.Packs;

/// <summary>
/// An amount of a currency as a price or a reward names it. What is really paid or given is the total of the pack that
/// <see cref="ICurrencyPackFactory"/> makes of it.
/// </summary>
/// <param name="categories">Of the modifiers that apply; without any, the default one.</param>
public sealed class CurrencyPackSummary(Currency currency, params IReadOnlyList<string> categories) : IEquatable<CurrencyPackSummary>
{
    public const string DefaultCategory = "default";

    public IReadOnlyList<string> Categories { get; } = categories.Count > 0 ? categories : [DefaultCategory];

    public ICurrencyType CurrencyType => currency.Type;

    public int BaseAmount { get; } = (int)currency.Amount;

    public bool Equals(CurrencyPackSummary? other) =>
        other is not null && CurrencyType == other.CurrencyType && BaseAmount == other.BaseAmount && Categories.SequenceEqual(other.Categories);

    public override bool Equals(object? obj) => Equals(obj as CurrencyPackSummary);

    public override int GetHashCode() => HashCode.Combine(CurrencyType, BaseAmount, string.Join(',', Categories));

    public override string ToString() => $"{BaseAmount} {CurrencyType.Name} ({string.Join(',', Categories)})";
}
