namespace Brightloom.Vantra.Battle.Rules.Stats;

/// <summary>A request to <see cref="SetModifierSystem"/>.</summary>
/// <param name="Changer">Names the source; each source has one value for each type.</param>
/// <param name="IsWeapon">Concerns only the main weapon's shots.</param>
public readonly record struct StatChange(
    ModifierType Type, float Value, string Changer, ModifyingType How = ModifyingType.Replace, bool IsWeapon = false);
