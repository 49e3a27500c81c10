namespace Brightloom.Vantra.Meta.Economy.Packs;

/// <summary>Whether modifiers have made a pack smaller or larger.</summary>
public enum CurrencyModificationType
{
    NoModification = 0,
    Discount = 1,
    Bonus = 2,
}
