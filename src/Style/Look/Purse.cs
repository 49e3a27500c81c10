using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Style.Look;

/// <summary>How much the player has of one currency, as it stands at the top of the lobby; with a plus where more can be had.</summary>
public sealed class Purse : Button
{
    private readonly Label label;

    public Purse(string picture, string amount, Action? more = null)
        : base(more)
    {
        Height = 72;
        MinSize = new Vector2(200, 0);
        Interactable = more is not null;
        Add(new TapButton());
        Content =
        [
            new Row(10)
            {
                Width = Length.Fill,
                Content =
                [
                    new Icon(picture, 84) { Margin = new Edges(-14, -6, 0, -6) },
                    label = new Label(amount, TextRoles.Value) { Width = Length.Fill, Margin = new Edges(0, 0, more is null ? 24 : 0, 2) },
                    more is null ? null : new Icon("Icons/PlusCircle", 52) { Tint = Palette.Good, Margin = new Edges(0, 0, 10, 0) },
                ],
            },
        ];
    }

    public string Amount
    {
        get => label.Text;
        set => label.Text = value;
    }

    protected override void Paint(Painter painter)
    {
        // It often lies on the night sky, from which a groove alone doesn't stand out.
        var whole = new Rect(0, 0, Size.X, Size.Y);
        painter.Draw(painter.Pictures.Get("Ui/pill"), whole.Shrink(-4), Palette.PanelEdge);
        Groove.Paint(painter, whole);
    }
}

/// <summary>What something costs: the currency and its amount, red where the player hasn't enough.</summary>
public sealed class Price : Row
{
    private readonly Icon icon;
    private readonly Label label;

    public Price(string? picture = null, string amount = "", bool isAffordable = true)
        : base(10)
    {
        Content = [icon = new Icon("", Theme.Price.IconSize), label = new Label("", Theme.Price.Text)];
        Show(picture, amount, isAffordable);
    }

    /// <param name="picture">None for what costs nothing.</param>
    public void Show(string? picture, string amount, bool isAffordable = true)
    {
        icon.Picture = picture;
        icon.Active = picture is not null;
        label.Text = amount;
        label.Color = isAffordable ? Palette.Text : Theme.Price.TooHigh;
    }
}
