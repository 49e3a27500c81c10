/*
 * Extends the equipment info window with a button that shows the price and buys the item. The
 * window knows nothing of deals: whoever opens it passes the purchase in as a callback, whose
 * result decides whether it closes.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Equipment.Wardrobe;

namespace Brightloom.Vantra.Meta.Storefront.DailyDeals;

/// <summary>All about an item that the player can buy.</summary>
internal sealed class EquipmentDealDetailsWindow(
    IOutfit outfit, IEquipmentStatsProvider stats, IEquipmentMaxLevelProvider maxLevels, IPlayerStatsGetter hero)
    : EquipmentInfoWindow(outfit, stats, maxLevels, hero)
{
    /// <summary>
    /// The window has to be opened with its own Options, not those of its base class; with any
    /// others this cast throws.
    /// </summary>
    private Options Deal => (Options)WindowOptions;

    protected override Element BuildActions() => new ActionButton(clicked: () => TryBuy().Forget())
    {
        Width = Length.Fill,
        Tone = ButtonTone.Call,
        Content = [new Price { Logic = [new PriceView(Deal.Price)] }],
    };

    private async Task TryBuy()
    {
        if (await Deal.Accept())
        {
            Close();
        }
    }

    /// <param name="Accept">True when it was bought; the window stays open otherwise.</param>
    public new sealed record Options(IEquipmentItem Item, IPrice Price, Func<Task<bool>> Accept)
        : EquipmentInfoWindow.Options(Item), IWindowOptions<EquipmentDealDetailsWindow>;
}
