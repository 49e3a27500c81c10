namespace Brightloom.Vantra.Meta.Economy.Packs;

/// <summary>Changes every pack of a category: a discount when negative, a bonus when positive.</summary>
public sealed record CurrencyPackModifier(CurrencyModifierType Type, int Value, string Category);
