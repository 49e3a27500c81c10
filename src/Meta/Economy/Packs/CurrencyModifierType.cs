/*
 * Tells a pack whether to add a modifier's value as it is or as a percentage of the base amount.
 */
namespace Brightloom.Vantra.Meta.Economy.Packs;

public enum CurrencyModifierType
{
    Value = 0,
    PerCent = 1,
}
