using Brightloom.Engine.Ui.Controls;

namespace Brightloom.Vantra.Meta.Storefront;

/// <summary>Something on its place of the <see cref="Shelves"/>: the goods, on the board what they are, and below their price.</summary>
internal class OfferView : Element
{
    private const float Table = Shelves.Board + 60;
    private readonly Element goods;
    private readonly Image glow;
    private readonly Image soldOut = new("Ui/check", 110) { Anchor = At.Top, Margin = new Edges(0, Table + 6, 0, 0), Active = false };
    private readonly ActionButton button;
    private readonly PriceView priceView;

    /// <param name="goods">They stand with their lower edge on the board.</param>
    public OfferView(Element goods, Element caption, IPrice price)
    {
        this.goods = goods;
        Width = Length.Fill;
        Height = Shelves.Board + 200;
        (goods.Anchor, goods.Pivot) = (At.Top, At.Bottom);
        goods.Margin = new Edges(0, Shelves.Board + 10 - goods.Height.Units, 0, 0);
        (caption.Anchor, caption.Margin) = (At.Top, new Edges(8, Shelves.Board - 8, 8, 0));
        Content =
        [
            glow = new Image("Effects/glow", 420) { Anchor = At.Top, Margin = new Edges(0, Shelves.Board - 330, 0, 0), Tint = Palette.Gold.Fade(0.6f) },
            goods,
            caption,
            soldOut,
            button = new ActionButton(clicked: () => Clicked.Raise())
            {
                Anchor = At.Top,
                Width = 280,
                Height = 124,
                Margin = new Edges(0, Table, 0, 0),
                Badge = new Badge(),
                Content = [new Price { Logic = [priceView = new PriceView(price)] }],
            },
        ];
        button.Clicked += () => goods.Swell();
        if (goods is Button ware)
        {
            ware.Clicked += button.Click;
        }
        else
        {
            goods.Touch.Clicked += _ => button.Click();
        }

        Highlight(price);
    }

    public event Action? Clicked;

    /// <summary>The player had all there was of it.</summary>
    public bool IsSoldOut
    {
        get => soldOut.Active;
        set
        {
            soldOut.Active = value;
            button.Active = !value;
            goods.Opacity = value ? 0.45f : 1;
            glow.Active &= !value;
        }
    }

    public void RefreshPrice(IPrice price)
    {
        priceView.InitWith(price);
        Highlight(price);
    }

    /// <summary>Nobody should miss what costs nothing, or only a look at a poster: the shop calls for both.</summary>
    private void Highlight(IPrice price)
    {
        glow.Active = price is FreePrice;
        button.Badge!.Active = price.IsFree();
        button.Tone = price is FreePrice ? ButtonTone.Yes : ButtonTone.Plain;
    }
}
