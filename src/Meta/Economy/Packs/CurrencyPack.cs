namespace Brightloom.Vantra.Meta.Economy.Packs;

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
