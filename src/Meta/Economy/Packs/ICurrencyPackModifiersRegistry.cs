namespace Brightloom.Vantra.Meta.Economy.Packs;

/// <summary>The discounts and bonuses that apply at the moment.</summary>
public interface ICurrencyPackModifiersRegistry
{
    event Action? PackModifiersChanged;

    void Register(CurrencyPackModifier modifier);

    void Remove(CurrencyPackModifier modifier);
}
