/*
 * Keeps a label on the night's time and gives way to bosses. Each frame the follower hides the
 * label while a boss fights, then rewrites place, style and text only when the whole second has
 * changed. For the last boss, his name replaces the time.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Text;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>How long the night has lasted. It makes room for a boss, and the name of the last one stays where his health was.</summary>
public sealed class StageClock : Label
{
    private static readonly Edges Place = new(0, 118, 0, 0);

    public StageClock(IGameStageDirector director, BossInfoProvider boss, BossNameProvider names)
        : base("", TextRoles.Heading)
    {
        Anchor = At.Top;
        Margin = Place;
        BlocksInput = false;
        Add(new Follower(this, director, boss, names));
    }

    private sealed class Follower(StageClock clock, IGameStageDirector director, BossInfoProvider boss, BossNameProvider names) : Component, IUpdated
    {
        /// <summary>
        /// No clamped time is below 0, so -1 makes the first update outside a boss fight write the
        /// text.
        /// </summary>
        private int shown = -1;

        public void Update(FrameClock _)
        {
            clock.Opacity = boss.IsFighting ? 0 : 1;
            int seconds = (int)Math.Clamp(director.Time, 0, director.Duration);
            if (boss.IsFighting || seconds == shown)
            {
                return;
            }

            shown = seconds;
            clock.Margin = director.IsLastBoss ? BossHealthBar.Place : Place;
            clock.Style = director.IsLastBoss ? TextRoles.Value : TextRoles.Heading;
            // 754.9 seconds are cut to 754 and read 12:34; minutes start again at 00 after an
            // hour.
            clock.Text = director.IsLastBoss ? names.GetBossName() : $"{seconds / 60 % 60:00}:{seconds % 60:00}";
        }
    }
}
