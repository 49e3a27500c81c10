/*
 * Fills the shared shortage window with gem texts and a shop route.
 */
namespace Brightloom.Vantra.Meta.Redirects;

/// <summary>The shop has gems.</summary>
internal sealed class NotEnoughGemsWindow(IShopOpener shop) : NotEnoughCurrencyWindow("Ui/gem", "info.notEnoughGems")
{
    protected override void LeadToMore() => shop.OpenGemsShop();
}
