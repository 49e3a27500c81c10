/*
 * Draws the hero's progress to the next level as a meter with a star that carries the level. The
 * nested Follower reads the experience once a frame and sets the meter, while level changes reach
 * it through an event. The nested Shine lies over the meter and turns growth and level-ups into
 * light that fades by itself.
 */
using System.Globalization;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Engine.Ui.Text;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>The hero's level, and how far the next one is: a thread that glows for as long as it grows.</summary>
public sealed class ExperienceBar : Element
{
    private static readonly Color Thread = Color.Hex("#39D6A8");
    private static readonly Color Light = Color.Hex("#B8FFE6");

    private readonly Meter meter = new(Thread) { Height = 46, Margin = new Edges(40, 0, 0, 0) };
    private readonly Shine shine;
    private readonly Image star = new("Ui/star", 96) { Anchor = At.Left };
    private readonly Label level = new("", TextRoles.SmallValue) { Margin = new Edges(0, 6, 0, 0) };

    public ExperienceBar(StageExperience experience, CoreFeatures features)
    {
        Width = Length.Fill;
        Height = 96;
        BlocksInput = false;
        // Needs the same height and margin as the meter, because Shine places its light by the
        // meter's share of its own width.
        shine = new Shine(meter) { Width = Length.Fill, Height = 46, Margin = new Edges(40, 0, 0, 0) };
        star.Attach(level);
        Attach(meter);
        Attach(shine);
        Attach(star);
        Add(new Follower(this, experience, features));
    }

    private void Show(int value) => level.Text = value.ToString(CultureInfo.InvariantCulture);

    private sealed class Follower(ExperienceBar bar, StageExperience experience, CoreFeatures features) : Component, IUpdated
    {
        public void Update(FrameClock clock)
        {
            float share = experience.Value / experience.MaxValue;
            // Must come before the meter is set: growth is found by comparing the new share with
            // the one from the last frame.
            bar.shine.Advance(clock.Delta, share > bar.meter.Value, experience.IsLevelingUp);
            // Stays full for as long as a level-up lasts, whatever the share says by then.
            bar.meter.Value = experience.IsLevelingUp ? 1 : share;
            bool isDebug = features.IsActive(CoreFeature.ShowDebugExp);
            bar.meter.Label.Active = isDebug;
            if (isDebug)
            {
                bar.meter.Label.Text = string.Create(CultureInfo.InvariantCulture, $"{experience.TotalValue:f2}/{experience.TotalMaxValue}");
            }
        }

        protected override void OnEnabled()
        {
            // Catches up with changes that were missed while it was disabled, without the swell
            // that celebrates a new level.
            bar.Show(experience.Level);
            experience.LevelChanged += Celebrate;
        }

        /// <summary>
        /// Without this the experience would go on calling a disabled bar, and enabling it again
        /// would celebrate twice.
        /// </summary>
        protected override void OnDisabled() => experience.LevelChanged -= Celebrate;

        private void Celebrate(int level)
        {
            bar.Show(level);
            bar.star.Swell(1.5f);
        }
    }

    /// <summary>Light at the end of the thread, and all along it when it is full.</summary>
    private sealed class Shine(Meter meter) : Element
    {
        private const float FadeSeconds = 0.35f;

        private float tip;
        private float whole;

        public void Advance(float delta, bool isGrowing, bool isFull)
        {
            float fade = delta / FadeSeconds;
            // Jumps to full light while the thread grows and then fades in a straight line: 0.07
            // seconds take away 0.2.
            Set(ref tip, isGrowing ? 1 : Math.Max(0, tip - fade), Change.Look);
            // Rises and falls three times as fast as the tip fades, so it needs about 0.12 seconds
            // either way.
            Set(ref whole, isFull ? Math.Min(1, whole + (3 * fade)) : Math.Max(0, whole - (3 * fade)), Change.Look);
        }

        protected override void Paint(Painter painter)
        {
            Picture glow = painter.Pictures.Get("Effects/glow");
            if (whole > 0)
            {
                // Reaches 60 beyond both ends and 50 above and below, so that the glow spills over
                // the thread.
                painter.Draw(glow, new Rect(-60, -50, Size.X + 120, Size.Y + 100), Light.Fade(whole * 0.5f));
                painter.Draw(painter.Pictures.Get("Ui/pill"), new Rect(7, 7, Size.X - 14, Size.Y - 14), Color.White.Fade(whole * 0.7f));
            }

            if (tip > 0)
            {
                float size = Size.Y * 3;
                // A square three times as high as the thread, centred on its filled end. With a
                // height of 46 it is 138 wide and starts 46 above.
                painter.Draw(glow, new Rect((meter.Share * Size.X) - (size / 2), (Size.Y - size) / 2, size, size), Light.Fade(tip * 0.9f));
            }
        }
    }
}
