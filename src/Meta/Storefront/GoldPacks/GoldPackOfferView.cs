/*
 * Builds one gold pack from a picture, an amount and a price button, and makes it stand out while
 * it is free. The constructor and RefreshPrice both end in Highlight, so glow, badge and tone
 * follow the price that was handed in last. Buying is left to the owner, whose callback gets this
 * view on a click.
 */
using Brightloom.Vantra.Meta.Economy.Views;

namespace Brightloom.Vantra.Meta.Storefront.GoldPacks;

/// <summary>A gold pack on its shelf, with its price below.</summary>
internal sealed class GoldPackOfferView : Element
{
    private readonly Image glow;
    private readonly ActionButton button;
    /// <summary>
    /// Set while Content is built, so that RefreshPrice can change the price later without a new
    /// button.
    /// </summary>
    private readonly PriceView priceView;

    public GoldPackOfferView(GoldPackOffer offer, IPrice price, Action<GoldPackOfferView> clicked)
    {
        Offer = offer;
        Width = Length.Fill;
        // With Board at 300 the place is 500 high; the button reaches from 360 to 484 and so stays
        // inside.
        Height = Shelves.Board + 200;
        var goods = new Image("Shop/" + offer.Pack.Id, 250) { Anchor = At.Top, Margin = new Edges(0, Shelves.Board - 240, 0, 0), Pivot = At.Bottom };
        Content =
        [
            glow = new Image("Effects/glow", 420) { Anchor = At.Top, Margin = new Edges(0, Shelves.Board - 330, 0, 0), Tint = Palette.Gold.Fade(0.6f) },
            goods,
            new Row(8)
            {
                Anchor = At.Top,
                Margin = new Edges(0, Shelves.Board - 8, 0, 0),
                Content = [new Icon("Ui/gold", 52), new Label($"{offer.GoldAmount}", TextRoles.Value) { Color = Palette.Gold }],
            },
            button = new ActionButton(clicked: () => clicked(this))
            {
                Anchor = At.Top,
                Width = 280,
                Height = 124,
                Margin = new Edges(0, Shelves.Board + 60, 0, 0),
                Badge = new Badge(),
                Content = [new Price { Logic = [priceView = new PriceView(price)] }],
            },
        ];
        button.Clicked += () => goods.Swell();
        // Passes a tap on the picture to the button, so both ways run the same handlers.
        goods.Touch.Clicked += _ => button.Click();
        Highlight(price);
    }

    public GoldPackOffer Offer { get; }

    /// <summary>
    /// Changes the price only. The gold amount is written once, so another amount needs a new view.
    /// </summary>
    public void RefreshPrice(IPrice price)
    {
        priceView.InitWith(price);
        Highlight(price);
    }

    /// <summary>Nobody should miss what costs nothing.</summary>
    private void Highlight(IPrice price)
    {
        glow.Active = price.IsFree();
        button.Badge!.Active = price.IsFree();
        button.Tone = price.IsFree() ? ButtonTone.Yes : ButtonTone.Plain;
    }
}
