/*
 * Shows a boss's name over a health bar that fades in and out with the fight. The nested Follower
 * runs once a frame: it moves the opacity, looks up the name when the boss changes, and works out
 * which share to show. It hands that share to the nested Bar, which keeps it together with a
 * slower trail and paints both.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Engine.Ui.Text;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>The name and the health of the boss, for as long as he is fought. It fills when he has landed, and every blow leaves a white trail.</summary>
public sealed class BossHealthBar : Column
{
    public static readonly Edges Place = new(40, 210, 40, 0);

    /// <summary>After he has landed.</summary>
    public const float SecondsToFill = 0.8f;

    private const float SecondsToAppear = 0.3f;
    private const float SecondsOfTrail = 0.4f;

    private readonly Label name = new("", TextRoles.Value);
    private readonly Bar bar = new() { Width = Length.Fill, Height = 44 };

    public BossHealthBar(BossInfoProvider bosses, BossNameProvider names, BossHpProvider health, BattleRun battle)
        : base(4)
    {
        Anchor = At.Top;
        Width = Length.Fill;
        MaxSize = new Vector2(900, 200);
        Margin = Place;
        BlocksInput = false;
        Opacity = 0;
        Attach(name);
        Attach(bar);
        Add(new Follower(this, bosses, names, health, battle));
    }

    private sealed class Follower(BossHealthBar view, BossInfoProvider bosses, BossNameProvider names, BossHpProvider health, BattleRun battle)
        : Component, IUpdated
    {
        /// <summary>
        /// The raw BossName that was last looked up, not the text on the label, so the lookup runs
        /// only when the boss changes.
        /// </summary>
        private string shown = "";

        /// <summary>Seconds since he came. During a pause he hangs in the air.</summary>
        private float present;

        public void Update(FrameClock clock)
        {
            float appearing = clock.Delta / SecondsToAppear;
            // Moves by a share of the fade, so 0.03 seconds change the opacity by 0.1. The clamp
            // lets it rest at either end.
            view.Opacity = Math.Clamp(view.Opacity + (bosses.IsFighting ? appearing : -appearing), 0, 1);
            if (!bosses.IsFighting)
            {
                // Empties the bar while it fades out and resets the clock, so that the next boss
                // fills it from zero again.
                view.bar.Show(0, clock.Delta);
                present = 0;
                return;
            }

            if (shown != bosses.BossName)
            {
                shown = bosses.BossName;
                view.name.Text = names.GetBossName();
            }

            present = health.Value < 0 ? 0 : present + (battle.IsPaused ? 0 : clock.Delta);
            // Negative until the fall is over, hence the clamp. 0.4 seconds after it the result is
            // 0.5, and a boss with full health shows half a bar.
            float filled = Math.Clamp((present - BossArrival.FallSeconds) / SecondsToFill, 0, 1);
            view.bar.Show(Math.Min(health.Percent, filled), clock.Delta);
        }
    }

    private sealed class Bar : Element
    {
        private static readonly Color Ground = Color.Hex("#191338");
        private static readonly Color Health = Color.Hex("#FF3B5C");

        private float share;
        private float trail;

        public void Show(float health, float delta)
        {
            Set(ref share, health, Change.Look);
            // The trail closes its gap at a speed that follows the gap, but counts it as at least
            // 0.1, else it would creep and never arrive. With health at 0.5, trail at 1 and a
            // delta of 0.04, it falls by 0.1 * 0.5 to 0.95. The outer maximum keeps it from
            // dropping below the health and lifts it at once when the health grows.
            Set(ref trail, Math.Max(health, trail - (delta / SecondsOfTrail * Math.Max(trail - health, 0.1f))), Change.Look);
        }

        protected override void Paint(Painter painter)
        {
            const float Edge = 6;
            painter.Draw(painter.Pictures.Get("Ui/pill"), new Rect(0, 0, Size.X, Size.Y), Palette.Outline);
            // The order matters: health covers the trail, so white is seen only between the two.
            Fill(1, Ground);
            Fill(trail, Color.White);
            Fill(share, Health);

            void Fill(float part, Color color)
            {
                float height = Size.Y - (2 * Edge);
                float length = (Size.X - (2 * Edge)) * part;
                if (length > 0)
                {
                    // Never narrower than high, or the round ends of the pill would be squashed. A
                    // tiny share therefore looks larger than it is.
                    painter.Draw(painter.Pictures.Get("Ui/pill"), new Rect(Edge, Edge, Math.Max(length, height), height), color);
                }
            }
        }
    }
}
