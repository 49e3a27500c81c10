namespace Brightloom.Vantra.Look;

/// <summary>What something costs: the currency and its amount, red where the player hasn't enough.</summary>
public sealed class Price : Row
{
    private readonly Icon icon;
    private readonly Label label;

    public Price(string? picture = null, string amount = "", bool isAffordable = true)
        : base(10)
    {
        Content = [icon = new Icon("", Style.Price.IconSize), label = new Label("", Style.Price.Text)];
        Show(picture, amount, isAffordable);
    }

    /// <param name="picture">None for what costs nothing.</param>
    public void Show(string? picture, string amount, bool isAffordable = true)
    {
        icon.Picture = picture;
        icon.Active = picture is not null;
        label.Text = amount;
        label.Color = isAffordable ? Palette.Text : Style.Price.TooHigh;
    }
}
