/*
 * Draws one row of the loom, with a button for its stat, its price and, on some rows, a perk. Show
 * binds the cell to a row and must come first; Refresh then rereads what can change through a
 * purchase or a new level; Weave animates the cloth. EvolveItems supplies the rules, and the cell
 * keeps only the results that Paint needs. StitchButton serves both stat and perk and hands its
 * current item to the click callback.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Growth;

/// <summary>A row of the loom: bare threads until it is bought, then a stripe of cloth in the colour of its stat.</summary>
internal sealed class EvolveItemCellView : Element
{
    /// <summary>
    /// The cell itself fills its parent, but the cloth is painted at this height, so the parent
    /// should give it the same.
    /// </summary>
    public const float Tall = 208;
    public const float WeavingSeconds = 0.45f;
    private readonly EvolveItems items;
    private readonly Label value = new("", TextRoles.Heading) { Anchor = At.Left };
    private readonly Label name = new("", TextRoles.SmallValue) { Anchor = At.Left };
    private readonly Price price = new();
    private readonly Label level = new("", TextRoles.SmallValue) { Color = Palette.Gold };
    private readonly Icon padlock = new("Ui/lock", 60);
    private readonly Element levelMark;
    private readonly Row offer;
    private bool isLocked;
    private bool isNext;
    /// <summary>
    /// Share of the width covered by cloth, from 0 for bare threads to 1 for a finished row.
    /// </summary>
    private float woven;

    /// <param name="clicked">The player wants to know more of something; it tells beside what.</param>
    public EvolveItemCellView(EvolveItems items, Action<EvolveScrollCellItem, Element> clicked)
    {
        this.items = items;
        Width = Length.Fill;
        Height = Length.Fill;
        Stat = new StitchButton(items, clicked, 160) { Ground = "Loom/stitch" };
        Perk = new StitchButton(items, clicked, 184);
        // The perk sits in an element of fixed width, so the other columns stay in line when a row
        // has none. The level mark has the same width and right margin and takes that empty place.
        Content =
        [
            offer = new Row(30)
            {
                Width = Length.Fill,
                Padding = new Edges(44, 0, 30, 0),
                Content = [Stat, new Column(2) { Width = Length.Fill, Content = [value, name] }, price, new Element { Width = Perk.Width, Content = [Perk] }],
            },
            levelMark = new Column(4) { Anchor = At.Right, Width = Perk.Width, Margin = new Edges(0, 0, 30, 0), Content = [padlock, level] },
        ];
    }

    public EvolveScrollCell? Row { get; private set; }

    public StitchButton Stat { get; }

    public StitchButton Perk { get; }

    public void Show(EvolveScrollCell row)
    {
        Row = row;
        // A weave still running for the previous row would otherwise go on overwriting woven after
        // the cell has been given a new one.
        this.StopTweens();
        woven = row.Stat.IsBought ? 1 : 0;
        value.Text = row.Stat.Value;
        name.Text = row.Stat.Name;
        price.Show(row.Stat.Price.Type.Icon, row.Stat.Price.Amount.ToExactText());
        level.Text = Localize.Key("evolve.level", row.Stat.RequiredLevel);
        // Shown only where the level ends without a perk, as both would lie on the same spot.
        levelMark.Active = row.EndsLevel && row.Perk is null;
        Refresh();
    }

    /// <summary>
    /// Needs a row from Show. It leaves woven alone, so a row just bought stays bare until Weave
    /// runs or Show is called again.
    /// </summary>
    public void Refresh()
    {
        Stat.Show(Row!.Stat);
        Perk.Show(Row.Perk);
        price.Active = !Row.Stat.IsBought;
        // These two go through Set with Change.Look because Paint depends on them.
        Set(ref isNext, items.CanBeBought(Row.Stat), Change.Look);
        Set(ref isLocked, items.IsLockedByLevel(Row.Stat), Change.Look);
        // The padlock lies inside the level mark, so locked rows without that mark are told apart
        // by their fading alone.
        padlock.Active = isLocked;
        offer.Opacity = isLocked ? 0.5f : 1;
    }

    /// <summary>The thread runs through the row and leaves cloth behind.</summary>
    public void Weave() => this.Tween(share => Set(ref woven, share, Change.Look)).For(WeavingSeconds).Unscaled();

    protected override void Paint(Painter painter)
    {
        var whole = new Rect(0, 0, Size.X, Size.Y);
        painter.Draw(painter.Pictures.Get("Loom/warp"), whole, Color.White.Fade(isLocked ? 0.2f : 0.55f));
        if (isNext)
        {
            painter.Fill(whole, Palette.Gold.Fade(0.2f));
            painter.Fill(whole with { Y = Size.Y - 8, Height = 8 }, Palette.Gold);
        }

        // The colour comes from the stat's type, so an item of another class gets no cloth.
        if (woven > 0 && Row?.Stat is EvolveStatItem { Stat: var stat })
        {
            Picture cloth = painter.Pictures.Get("Loom/cloth");
            // Tiles the cloth from the left and cuts it at the woven share. With a width of 1000
            // and cloth 300 wide, tiles start at 0, 300, 600 and 900, and at woven 0.5 nothing
            // shows beyond 500. The picture must have a width above 0, or the loop wouldn't end.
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
}

/// <summary>The picture of something at the loom; a tap explains it.</summary>
internal sealed class StitchButton : Button
{
    private readonly EvolveItems items;
    private readonly Image picture = new() { Width = Length.Fill, Height = Length.Fill };
    private readonly Badge notification = new();

    public StitchButton(EvolveItems items, Action<EvolveScrollCellItem, Element> clicked, float size)
    {
        this.items = items;
        Width = size;
        Height = size;
        Add(new TapButton());
        Content = [picture, notification];
        // Item is read at the moment of the tap, so the callback gets whatever Show set last. Show
        // turns the button off when there is no item.
        Clicked += () => clicked(Item!, this);
    }

    public EvolveScrollCellItem? Item { get; private set; }

    /// <summary>The patch on which the picture lies; null for one that is a patch itself.</summary>
    public string? Ground
    {
        get;
        init
        {
            field = value;
            // The margin leaves the edge of the patch visible around the picture.
            picture.Margin = 20;
        }
    }

    /// <summary>
    /// 2 when the player can pay now, 1 when only the money is lacking, 0 when bought, out of turn,
    /// locked by level or empty.
    /// </summary>
    protected override int Appeal => Item is null ? 0 : items.IsNextToBuy(Item) ? 2 : items.CanBeBought(Item) ? 1 : 0;

    public void Show(EvolveScrollCellItem? item)
    {
        Item = item;
        Active = item is not null;
        if (item is not null)
        {
            picture.Picture = item.Icon;
            // Only something unbought without a patch is tinted, which here means perks; stat
            // pictures keep their own colours.
            picture.Tint = item.IsBought || Ground is not null ? Color.White : Color.Hex("#7A6FB0");
            notification.Active = items.IsNextToBuy(item);
        }
    }

    protected override void Paint(Painter painter)
    {
        if (Ground is not null)
        {
            painter.Draw(painter.Pictures.Get(Ground), new Rect(0, 0, Size.X, Size.Y), Color.White);
        }
    }

    /// <summary>
    /// At full pressure, 1, the button shrinks to 0.94 of its size.
    /// </summary>
    protected override void OnPressure() => Scale = new Vector2(1 - (0.06f * Pressure));
}
