namespace Brightloom.Vantra.Meta.Economy;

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

/// <summary>An amount of a currency with the modifiers that apply at the moment.</summary>
public sealed class CurrencyPack(ICurrencyType currencyType, int baseAmount)
{
    public ICurrencyType CurrencyType => currencyType;

    public int BaseAmount => baseAmount;

    /// <summary>The sum of its modifiers, which are all of one type.</summary>
    public int ModifierValue { get; private set; }

    public CurrencyModifierType ModifierType { get; private set; }

    public CurrencyModificationType ModificationType => Math.Sign(ModifierValue) switch
    {
        < 0 => CurrencyModificationType.Discount,
        0 => CurrencyModificationType.NoModification,
        > 0 => CurrencyModificationType.Bonus,
    };

    /// <summary>What is really paid or given.</summary>
    public Currency GetTotalValue()
    {
        double change = ModifierType == CurrencyModifierType.PerCent
            ? Math.Truncate(ModifierValue * (double)BaseAmount / 100)
            : ModifierValue;
        return new Currency(Math.Max(0, BaseAmount + change), CurrencyType);
    }

    /// <summary>False when it already has modifiers of the other type.</summary>
    internal bool TryApply(CurrencyPackModifier modifier)
    {
        if (ModifierValue != 0 && ModifierType != modifier.Type)
        {
            return false;
        }

        ModifierType = modifier.Type;
        ModifierValue += modifier.Value;
        return true;
    }
}

/// <summary>Changes every pack of a category: a discount when negative, a bonus when positive.</summary>
public sealed record CurrencyPackModifier(CurrencyModifierType Type, int Value, string Category);

public enum CurrencyModifierType
{
    Value = 0,
    PerCent = 1,
}

/// <summary>Whether modifiers have made a pack smaller or larger.</summary>
public enum CurrencyModificationType
{
    NoModification = 0,
    Discount = 1,
    Bonus = 2,
}

/// <summary>Says what a price or a reward comes to at the moment.</summary>
public interface ICurrencyPackFactory
{
    /// <summary>With all registered modifiers of its categories.</summary>
    CurrencyPack GetPack(CurrencyPackSummary summary);
}

/// <summary>The discounts and bonuses that apply at the moment.</summary>
public interface ICurrencyPackModifiersRegistry
{
    event Action? PackModifiersChanged;

    void Register(CurrencyPackModifier modifier);

    void Remove(CurrencyPackModifier modifier);
}

/// <inheritdoc cref="ICurrencyPackFactory"/>
internal sealed class CurrencyPackFactory : ICurrencyPackFactory, ICurrencyPackModifiersRegistry
{
    private readonly List<CurrencyPackModifier> modifiers = [];

    public event Action? PackModifiersChanged;

    public CurrencyPack GetPack(CurrencyPackSummary summary)
    {
        var pack = new CurrencyPack(summary.CurrencyType, summary.BaseAmount);
        foreach (CurrencyPackModifier modifier in modifiers.Where(modifier => summary.Categories.Contains(modifier.Category)))
        {
            if (!pack.TryApply(modifier))
            {
                Log.Error($"Can not apply {modifier.Type} modifier on top of {pack.ModifierType}, skipping");
            }
        }

        return pack;
    }

    public void Register(CurrencyPackModifier modifier)
    {
        modifiers.Add(modifier);
        PackModifiersChanged.Raise();
    }

    public void Remove(CurrencyPackModifier modifier)
    {
        modifiers.Remove(modifier);
        PackModifiersChanged.Raise();
    }
}
