using Brightloom.Vantra.Meta.Lobby;

namespace Brightloom.Vantra.Meta.Storefront;

/// <summary>One kind of goods under a sign with its name.</summary>
internal abstract class ShopSection : Column
{
    protected ShopSection(string title)
        : base(spacing: 20)
    {
        Width = Length.Fill;
        Padding = new Edges(0, 44, 0, 0);
        Attach(new Row(28) { Content = [new Lantern(100), new Header(title), new Lantern(100)] });
    }
}

/// <summary>Where gems will be sold.</summary>
internal sealed class GemsShopLobbyTabSection : ShopSection
{
    public GemsShopLobbyTabSection()
        : base(Localize.Key("shop.gems"))
    {
        Attach(new Panel
        {
            Width = Length.Fill,
            Margin = new Edges(40, 0, 40, 0),
            Content =
            [
                new Row(36)
                {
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
