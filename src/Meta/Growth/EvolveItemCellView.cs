using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Vantra.Audio;

namespace Brightloom.Vantra.Meta.Growth;

/// <summary>A row of the loom: bare threads until it is bought, then a stripe of cloth in the colour of its stat.</summary>
internal sealed class EvolveItemCellView : Element
{
    public const float Tall = 208;
    public const float WeavingSeconds = 0.45f;
    private readonly EvolveItems items;
    private readonly Icon icon = new("", 120);
    private readonly Label value = new("", TextRoles.Heading) { Anchor = At.Left };
    private readonly Label name = new("", TextRoles.SmallValue) { Anchor = At.Left };
    private readonly Price price = new() { Anchor = At.Right };
    private readonly Label level = new("", TextRoles.SmallValue) { Color = Palette.Gold, Anchor = At.Right };
    private readonly Badge notification = new();
    private float woven;

    /// <param name="clicked">The player wants to know more of something; it tells beside what.</param>
    public EvolveItemCellView(EvolveItems items, Action<EvolveScrollCellItem, Element> clicked)
    {
        this.items = items;
        Width = Length.Fill;
        Height = Length.Fill;
        Stitch = new StitchButton(() => clicked(Row!.Stat, Stitch!)) { Content = [icon, notification] };
        Content =
        [
            new Row(30)
            {
                Width = Length.Fill,
                Padding = new Edges(44, 0, 40, 0),
                Content =
                [
                    Stitch,
                    new Column(2) { Width = Length.Fill, Content = [value, name] },
                    new Column(8) { Content = [price, level] },
                ],
            },
        ];
    }

    public EvolveScrollCell? Row { get; private set; }

    /// <summary>What is explained stands beside it.</summary>
    public Element Stitch { get; }

    public void Show(EvolveScrollCell row)
    {
        Row = row;
        this.StopTweens();
        woven = row.Stat.IsBought ? 1 : 0;
        Refresh();
    }

    public void Refresh()
    {
        EvolveScrollCellItem stat = Row!.Stat;
        bool isLocked = items.IsLockedByLevel(stat);
        icon.Picture = stat.Icon;
        value.Text = stat.Value;
        name.Text = stat.Name;
        price.Active = !stat.IsBought;
        price.Show(stat.Price.Type.Icon, stat.Price.Amount.ToString());
        notification.Active = items.IsNextToBuy(stat);
        level.Text = Localize.Key("evolve.level", stat.RequiredLevel);
        level.Active = Row.EndsLevel;
        Opacity = isLocked ? 0.45f : 1;
        Invalidate(Change.Look);
    }

    /// <summary>The shuttle runs through the row and leaves cloth behind.</summary>
    public void Weave()
    {
        this.Tween(share =>
        {
            woven = share;
            Invalidate(Change.Look);
        }).For(WeavingSeconds).Unscaled();
        Stitch.Swell();
    }

    protected override void Paint(Painter painter)
    {
        var whole = new Rect(0, 0, Size.X, Size.Y);
        painter.Draw(painter.Pictures.Get("Loom/warp"), whole, Color.White.Fade(0.55f));
        if (woven > 0 && Row?.Stat is EvolveStatItem { Stat: var stat })
        {
            Picture cloth = painter.Pictures.Get("Loom/cloth");
            for (float x = 0; x < Size.X; x += cloth.Size.X)
            {
                painter.Draw(cloth, new Rect(x, 0, cloth.Size.X, Tall), ColorOf(stat), 1, whole with { Width = Size.X * woven });
            }
        }
    }

    private static Color ColorOf(EvolveStatType stat) => stat switch
    {
        EvolveStatType.Atk => Color.Hex("#A8523F"),
        EvolveStatType.Hp => Color.Hex("#98324F"),
        EvolveStatType.Def => Color.Hex("#4B5FA8"),
        _ => Color.Hex("#4C8A3C"),
    };

    /// <summary>The round patch with the picture of what the row gives.</summary>
    private sealed class StitchButton : Button
    {
        public StitchButton(Action clicked)
            : base(clicked)
        {
            Width = 160;
            Height = 160;
            Add(new TapButton());
        }

        protected override void Paint(Painter painter) => painter.Draw(painter.Pictures.Get("Loom/stitch"), new Rect(0, 0, Size.X, Size.Y), Color.White);

        protected override void OnPressure() => Scale = new Vector2(1 - (0.06f * Pressure));
    }
}
