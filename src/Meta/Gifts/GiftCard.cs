/*
 * Draws one calendar day as a card and lays seven such cards out as a week. A card takes its look
 * and its components from the gift's status when it is built, so a changed status needs a new
 * card, and GiftWeek.Show replaces them all. On a card that is ready, Shine updates the shared
 * shine field each frame and Paint turns it into a pulsing halo. Filling puts the rewards in once
 * the card starts.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Tasks;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Gifts;

/// <summary>One day of a calendar with what it holds. What can be had shines, and a tap anywhere on it takes it.</summary>
internal sealed class GiftCard : Button
{
    /// <summary>
    /// The reward row takes 150 and its bottom margin 26, which leaves 244 - 176 = 68 at the top
    /// for the label.
    /// </summary>
    public const float Tall = 244;
    private readonly Gift gift;
    private readonly RewardsPanel rewardsPanel;
    /// <summary>
    /// Runs between 0 and 1 while Shine is attached, and stays 0 on other cards.
    /// </summary>
    private float shine;

    /// <param name="missed">It was to be had, and the player didn't come.</param>
    public GiftCard(Gift gift, Action<int> claim, float cellSize = 150, bool missed = false)
        : base(() => claim(gift.Day))
    {
        this.gift = gift;
        Width = Length.Fill;
        Height = Tall;
        rewardsPanel = new RewardsPanel { CellSize = cellSize };
        bool isReady = gift.Status == GiftStatus.ReadyToClaim;
        bool isClaimed = gift.Status == GiftStatus.Claimed;
        Label = new Label(Localize.Key("gifts.day", gift.Day), TextRoles.SmallValue)
        {
            Anchor = At.Top,
            Margin = new Edges(14, 16, 14, 0),
            Color = isReady ? Palette.Gold : Palette.Text,
        };
        Content =
        [
            Label,
            new Row(6)
            {
                Anchor = At.Bottom,
                Height = 150,
                Margin = new Edges(0, 0, 0, 26),
                Opacity = isClaimed || missed ? 0.35f : 1,
                Logic = [rewardsPanel],
            },
            isClaimed ? new Image("Ui/check", 130) { Anchor = At.Bottom, Margin = new Edges(0, 0, 0, 32) } : null,
            missed ? new Image("Creeps/moth", 120) { Anchor = At.Bottom, Margin = new Edges(0, 0, 0, 40) } : null,
        ];
        // Filling goes on each card; the tap and shine components only where there is something to
        // take.
        Logic = [new Filling(this), isReady ? new TapButton() : null, isReady ? new Shine(this) : null];
    }

    /// <summary>Names the day.</summary>
    public Label Label { get; }

    protected override int Appeal => gift.Status == GiftStatus.ReadyToClaim ? 1 : -1;

    /// <summary>Tells instead of the day how long it takes until then.</summary>
    public void SetNextRewardTime(Func<string> text) => Label.Add(new AutoRefreshableText(text));

    protected override void Paint(Painter painter)
    {
        var whole = new Rect(0, 0, Size.X, Size.Y);
        Picture block = painter.Pictures.Get("Ui/block");
        if (gift.Status == GiftStatus.ReadyToClaim)
        {
            // The negative shrink makes the halo larger than the card, by 5 at shine 0 and 10 at
            // shine 1. It is drawn first so that the gold block covers its middle; the third
            // block, 7 smaller, leaves a gold rim.
            painter.Draw(block, whole.Shrink(-5 - (5 * shine)), Palette.Gold.Fade(0.3f + (0.3f * shine)), 1.4f);
            painter.Draw(block, whole, Palette.Gold);
            painter.Draw(block, whole.Shrink(7), Palette.ChosenTab);
        }
        else
        {
            painter.Draw(block, whole, gift.Status == GiftStatus.Claimed ? Palette.Well : Palette.Raised);
        }
    }

    /// <summary>Shows the rewards as soon as there are services for that.</summary>
    private sealed class Filling(GiftCard card) : Component
    {
        protected override void OnStart()
        {
            card.rewardsPanel.InitWith(card.gift.Rewards, animate: false).Forget();
            if (card.gift.Status == GiftStatus.ReadyToClaim)
            {
                // The loop doesn't wait for InitWith to finish, so it relies on the views being
                // there when that call returns. Passing on their clicks lets a tap on a reward
                // claim the day too.
                foreach (RewardView view in card.rewardsPanel.Views)
                {
                    view.SetRewardClick(card.Click);
                }
            }
        }
    }

    private sealed class Shine(GiftCard card) : Component, IUpdated
    {
        public void Update(FrameClock clock)
        {
            // Sine gives -1 to 1, which becomes 0 to 1. Unscaled time keeps the pulse independent
            // of the game's speed.
            card.shine = 0.5f + (0.5f * MathF.Sin((float)clock.UnscaledNow * 4));
            card.Scale = new Vector2(1 - (0.04f * card.Pressure));
            card.Invalidate(Change.Look);
        }
    }
}

/// <summary>The seven days of a calendar, the last one below the others.</summary>
internal sealed class GiftWeek : Column
{
    public GiftWeek()
        : base(22)
    {
        Width = Length.Fill;
    }

    public void Show(IEnumerable<GiftCard> days)
    {
        // Copied first, because destroying a card may change Children during the loop.
        foreach (SceneObject card in Children.ToArray())
        {
            card.Destroy();
        }

        // Read into an array once, since the sequence may build its cards while it is read. It
        // needs at least one card, as the last is taken off for its own place.
        GiftCard[] week = [.. days];
        Attach(new Grid(3, 22) { Width = Length.Fill, Stretches = true, Content = week[..^1] });
        Attach(week[^1]);
    }
}
