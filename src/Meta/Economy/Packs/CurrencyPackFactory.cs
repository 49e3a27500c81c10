/*
 * Keeps the registered modifiers in one list and builds a new pack from it on each request. A
 * finished pack doesn't follow later changes, so whoever holds one has to ask again after
 * PackModifiersChanged.
 */
using Brightloom.Engine;

namespace Brightloom.Vantra.Meta.Economy.Packs;

/// <inheritdoc cref="ICurrencyPackFactory"/>
internal sealed class CurrencyPackFactory : ICurrencyPackFactory, ICurrencyPackModifiersRegistry
{
    private readonly List<CurrencyPackModifier> modifiers = [];

    public event Action? PackModifiersChanged;

    public CurrencyPack GetPack(CurrencyPackSummary summary)
    {
        var pack = new CurrencyPack(summary.CurrencyType, summary.BaseAmount);
        // Registration order matters: while the pack's sum is not zero, a modifier of the other
        // type is logged and skipped.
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
        PackModifiersChanged?.Invoke();
    }

    public void Remove(CurrencyPackModifier modifier)
    {
        // Takes out the first equal entry, as records compare by value; the event is raised even
        // when none was found.
        modifiers.Remove(modifier);
        PackModifiersChanged?.Invoke();
    }
}
