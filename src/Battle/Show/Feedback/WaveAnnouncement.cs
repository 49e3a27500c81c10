/*
 * Turns the current announcement into a portrait with words and a sound. The follower compares the
 * announcement with the one it showed last, and does nothing while they are equal. On a change it
 * fades out the old column, then attaches a new one if there is anything to tell.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Framework.Localization;
using Brightloom.Vantra.Battle.Show.Sounds;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>
/// Shows who is coming while <see cref="WaveAnnouncements"/> tells it: a portrait, for bosses their own, above a ribbon
/// with the words. The fight goes on behind it, so it stands high and lets every touch through.
/// </summary>
public sealed class WaveAnnouncement : Element
{
    public WaveAnnouncement(WaveAnnouncements announcements, BattleSounds sounds, SeenArea seen)
    {
        Anchor = At.Top;
        Margin = new Edges(0, 250, 0, 0);
        BlocksInput = false;
        Add(new Follower(this, announcements, sounds, seen));
    }

    /// <summary>
    /// For bosses the first five letters of the creep's name are cut off to find the picture, so
    /// "boss_x" leads to "Bosses/x"; the name must therefore begin with "boss_". Others are looked
    /// up by their id.
    /// </summary>
    private static Column Create(Announcement who) => new(-30)
    {
        Content =
        [
            new Element
            {
                Content =
                [
                    who.IsBoss ? new Image("Effects/rays", 560) { Tint = Color.Hex("#FF3B5C").Fade(0.6f), Margin = -110 } : null,
                    who.IsBoss ? new Image("Bosses/" + who.Creep["boss_".Length..], 340) : new Image("Announcements/" + who.Id, 200),
                ],
            },
            new Header(Localize.Key(who.MessageKey)),
        ],
    };

    private sealed class Follower(WaveAnnouncement view, WaveAnnouncements announcements, BattleSounds sounds, SeenArea seen) : Component, IUpdated
    {
        private const float SecondsToFade = 0.25f;

        private Announcement? told;
        private Column? shown;

        public void Update(FrameClock clock)
        {
            if (announcements.Current == told)
            {
                return;
            }

            told = announcements.Current;
            float delay = 0;
            if (shown is { } old)
            {
                // The old column removes itself once faded, so the field can be cleared at once
                // and take the next one.
                old.FadeTo(0).For(SecondsToFade).Unscaled().Then(old.Destroy);
                shown = null;
                // The new column waits until the old one has gone; with none before it, the delay
                // stays 0. The sound doesn't wait.
                delay = SecondsToFade;
            }

            if (told is not null)
            {
                shown = view.Attach(Create(told));
                shown.PopIn(delay);
                sounds.Play(told.IsBoss ? "boss_announcement" : "announcement", seen.Middle);
            }
        }
    }
}
