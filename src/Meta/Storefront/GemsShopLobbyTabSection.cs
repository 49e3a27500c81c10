/*
 * Fills the gems part of the shop with a notice instead of goods: a jar picture beside a text and
 * an OpensSoon element, with nothing to press or buy.
 */
using Brightloom.Vantra.Meta.Lobby;

namespace Brightloom.Vantra.Meta.Storefront;

/// <summary>Where gems will be sold.</summary>
internal sealed class GemsShopLobbyTabSection : ShopSection
{
    public GemsShopLobbyTabSection()
        : base(Localize.Key("shop.gems"))
    {
        // The base constructor has attached the sign by now, so the panel comes after it in the
        // column.
        Attach(new Panel
        {
            Width = Length.Fill,
            Margin = new Edges(40, 0, 40, 0),
            Content =
            [
                new Row(36)
                {
                    // Row and column both fill the width, which gives the text a bound to wrap at.
                    Width = Length.Fill,
                    Content =
                    [
                        new Image("Shop/gem_jar", 260),
                        new Column(24)
                        {
                            Width = Length.Fill,
                            Content =
                            [
                                new Label(Localize.Key("shop.gems.soon"), TextRoles.Name) { Width = Length.Fill, Wraps = true, LineSpacing = 1.1f },
                                new OpensSoon(),
                            ],
                        },
                    ],
                },
            ],
        });
    }
}
