/*
 * Leads the player through a wheel as a chain of moments: Closed, Spinning, Landed, Cards, Over.
 * Begin enters each one and restarts its clock. Update plays the planned steps and moves on from
 * Spinning and Landed by itself, while Closed and Cards wait for a tap. The outcome is fixed in
 * the Selection before the window opens, so the spin only shows it, and a tap can cut it short
 * without changing what is won.
 */
using System.Globalization;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Text;
using Brightloom.Framework.Localization;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Battle.Show.Cards;
using Brightloom.Vantra.Style.Audio;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Battle.Show.Wheels;

/// <summary>
/// A party in the middle of the fight: the box opens, a light runs over the wheel and stays on what wins, and that flies to
/// the hero. Every tap leads to the next moment at once.
/// </summary>
public sealed class WheelWindow(HeroHand hand, BoosterGiver boosters, Screen screen, IPictures pictures, ISoundProvider sounds)
    : Window<WheelWindow.Options>, IUpdated
{
    private const string DrumRoll = "sfx_coin_flip";

    /// <summary>A tap that comes sooner was meant for the moment before.</summary>
    private const float SecondsToReact = 0.25f;

    /// <summary>For which the wins shine before they become cards.</summary>
    private const float SecondsToMarvel = 1.1f;

    private const float SecondsBetweenCards = 0.15f;

    /// <summary>Height that the cards may have.</summary>
    private const float RoomForCards = 1500;

    private readonly Bursts bursts = new(pictures);
    private readonly Rays rays = new(1900, Palette.LanternLight.Fade(0.4f)) { Opacity = 0 };
    private readonly Header header = new("") { Anchor = At.Top, Margin = new Edges(0, 90, 0, 0) };
    private readonly Label hint = new("", TextRoles.Heading) { Anchor = At.Bottom, Margin = new Edges(0, 0, 0, 110) };
    private readonly Label gold = new("0", TextRoles.Title);
    private readonly Column cards = new(20) { Width = 960 };
    /// <summary>
    /// Made in Build, because the ring and the purse depend on the options of the window.
    /// </summary>
    private WheelRing ring = null!;
    private Element purse = null!;
    private IReadOnlyList<SpinStep> steps = [];
    private Tween counting;
    private Moment moment;
    /// <summary>
    /// Since the present moment began. While spinning it is also the time to which the planned
    /// steps are compared.
    /// </summary>
    private float seconds;
    /// <summary>
    /// Index of the first step not yet shown.
    /// </summary>
    private int next;

    private enum Moment
    {
        Closed,
        Spinning,
        Landed,
        Cards,
        /// <summary>
        /// Taps do nothing here, so the cards can't be taken twice while they fly.
        /// </summary>
        Over,
    }

    private Selection Selection => WindowOptions.Selection;

    private Particles Particles => Object.Get<Particles>()!;

    protected override Element Build()
    {
        ring = new WheelRing("Drops/" + WindowOptions.Wheel, Selection.Items);
        purse = new Row(20) { Offset = new Vector2(0, 540), Active = Selection.GoldValue > 0, Content = [new Icon("Ui/gold", 110), gold] };
        var page = new Element
        {
            Width = Length.Fill,
            Height = Length.Fill,
            Logic = [new PauseGameWhenActive()],
            Content = [rays, header, ring, purse, cards, hint],
        };
        page.Touch.Clicked += _ => Tap();
        return page;
    }

    protected override void Initialize()
    {
        Object.Add(Bursts.AboveWindows(screen));
        header.Text = Localize.Key("wheel." + WindowOptions.Wheel);
        header.PopIn();
        ring.PopIn();
        hint.FadeTo(0.45f).For(0.6f).Ease(Ease.InOutSine).Yoyo().Unscaled();
        sounds.TryPlaySound("wof_appearance");
        Begin(Moment.Closed, "wheel.open");
    }

    /// <summary>Also in case the game closes it.</summary>
    protected override void BeforeClosing() => sounds.TryStopSound(DrumRoll);

    /// <summary>
    /// Back counts as a tap, so this way too leads through the moments to the wins.
    /// </summary>
    protected override bool OnBackPressed()
    {
        Tap();
        return true;
    }

    public void Update(FrameClock clock)
    {
        // Unscaled, as are the tweens here, because the page pauses the game while it is open.
        seconds += clock.UnscaledDelta;
        ring.Advance(clock.UnscaledDelta, moment == Moment.Spinning);
        if (moment == Moment.Spinning)
        {
            // A long frame may pass several steps. They are all shown in order, so no win is left
            // out.
            while (next < steps.Count && steps[next].Time <= seconds)
            {
                Show(steps[next++]);
            }

            // The plan ends on the highest winning place of its last round, so by now every win
            // has been lit.
            if (next == steps.Count)
            {
                Land();
            }
        }
        else if (moment == Moment.Landed && seconds > SecondsToMarvel)
        {
            ShowCards();
        }
    }

    private void Begin(Moment begun, string hintKey)
    {
        moment = begun;
        seconds = 0;
        hint.Text = Localize.Key(hintKey);
    }

    private void Tap()
    {
        if (seconds < SecondsToReact)
        {
            return;
        }

        switch (moment)
        {
            case Moment.Closed:
                Open();
                break;
            case Moment.Spinning:
                // Only the wins still to come are shown, the passing lights are dropped. Those
                // before next are lit already and don't burst again.
                foreach (SpinStep step in steps.Skip(next).Where(step => step.Light == SpinLight.Collect))
                {
                    Show(step);
                }

                Land();
                break;
            case Moment.Landed:
                ShowCards();
                break;
            case Moment.Cards:
                Take();
                break;
        }
    }

    private void Open()
    {
        ring.Open();
        rays.FadeTo(1).For(0.3f).Unscaled();
        Particles.Burst(bursts.Reward, ring.BoundsOnCanvas().Center);
        sounds.TryPlaySound("chest_open");
        sounds.TryPlaySound(DrumRoll);
        // A place won twice is lit once here, though it yields two cards later. At least one win
        // is needed, since the plan looks for the highest.
        steps = Spin.Plan(Selection.Items.Count, Selection.Won.Distinct().ToArray());
        // The gold counts up for as long as the spin lasts. With 8 places and only number 5 won,
        // the last step is number 21, after about 2 seconds.
        counting = Object.Count(0, Selection.GoldValue, CountGold).For(steps[^1].Time).Ease(Ease.OutExpo).Unscaled();
        Begin(Moment.Spinning, "wheel.hurry");
    }

    private void CountGold(long amount)
    {
        gold.Text = amount.ToString(CultureInfo.InvariantCulture);
        if (amount > 0)
        {
            sounds.TryPlaySound("sfx_coin_gain");
        }
    }

    private void Show(SpinStep step)
    {
        WheelPlace place = ring.Places[step.Position];
        place.Show(step.Light);
        if (step.Light == SpinLight.Collect)
        {
            sounds.TryPlaySound("wof_reward");
            Particles.Burst(bursts.Reward, place.Item.BoundsOnCanvas().Center);
        }
        else
        {
            sounds.TryPlaySound("wof_spin");
        }
    }

    private void Land()
    {
        sounds.TryStopSound(DrumRoll);
        // After a tap the count may still be running, and the whole sum has to stand there before
        // the purse joins the cards.
        counting.Finish();
        foreach (int lost in Enumerable.Range(0, Selection.Items.Count).Except(Selection.Won))
        {
            ring.Places[lost].Lose();
        }

        Vector2 middle = screen.Units / 2;
        Particles.Burst(bursts.Unravel, middle + new Vector2(-400, -420));
        Particles.Burst(bursts.Unravel, middle + new Vector2(400, -420));
        Begin(Moment.Landed, "wheel.take");
    }

    /// <summary>Each comes from the place where it was won.</summary>
    private void ShowCards()
    {
        List<(Element Card, Vector2 From)> all = [];
        // Won is read with its repeats, so each win gets a card of its own, all flying from the
        // same place.
        foreach (int place in Selection.Won)
        {
            SkillCard card = cards.Attach(new SkillCard { Interactable = false, BlocksInput = false });
            card.Show(Selection.Items[place], boosters.AmountIn(Selection.Items[place].Type));
            all.Add((card, ring.Places[place].Item.BoundsOnCanvas().Center));
        }

        // The purse comes last. Its position is read before it moves into the column, where its
        // old offset would push it out of line.
        if (Selection.GoldValue > 0)
        {
            all.Add((purse, purse.BoundsOnCanvas().Center));
            cards.Attach(purse).Offset = default;
        }

        // The size of the column and the frames of the cards are needed right below, so the layout
        // can't wait for the next frame.
        cards.LayOutNow();
        // Only shrinks: cards 2000 high are scaled to 0.75, lower ones keep their size.
        cards.Scale = new Vector2(Math.Min(1, RoomForCards / cards.Size.Y));
        for (int i = 0; i < all.Count; i++)
        {
            (Element card, Vector2 from) = all[i];
            float delay = i * SecondsBetweenCards;
            card.PopIn(delay);
            card.Scale = new Vector2(0.15f);
            // Puts the middle of the card on the place where it was won. Moving the offset to zero
            // then brings it to its spot in the column.
            card.Offset = cards.FromCanvas(from) - card.Frame.Center;
            card.MoveTo(Vector2.Zero).For(0.35f).After(delay).Ease(Ease.OutCubic).Unscaled()
                .Then(() => sounds.TryPlaySound("wof_reward_collected"));
        }

        // The ring only fades, after the cards have read their starting points from it.
        ring.ScaleTo(0.7f).For(0.25f).Unscaled();
        ring.FadeTo(0).For(0.25f).Unscaled();
        Begin(Moment.Cards, "wheel.take");
    }

    private void Take()
    {
        // Comes first, so that a further tap finds nothing to take.
        Begin(Moment.Over, "");
        sounds.TryPlaySound("wof_collect");
        Tween last = default;
        float delay = 0;
        foreach (Element card in cards.Children.OfType<Element>())
        {
            // Each card leaves 0.06 seconds after the one before, so the tween kept at the end is
            // that of the last to leave, and the window closes after it.
            last = hand.Take(card, delay);
            delay += 0.06f;
        }

        last.Then(Close);
    }

    /// <param name="Wheel">The <see cref="Wheel.Name"/> of the wheel.</param>
    public sealed record Options(string Wheel, Selection Selection) : IWindowOptions<WheelWindow>;
}
