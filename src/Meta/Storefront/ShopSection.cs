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
