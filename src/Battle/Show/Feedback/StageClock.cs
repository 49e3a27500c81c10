using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Text;
using Brightloom.Framework.Localization;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>
/// How long the night has lasted, and which wave has come. It makes room for a boss, and the name of the last one stays
/// where his health was.
/// </summary>
public sealed class StageClock : Column
{
    private static readonly Edges Place = new(0, 118, 0, 0);
    private readonly Label time = new("", TextRoles.Heading);
    private readonly Label wave = new("", TextRoles.SmallValue);

    public StageClock(IGameStageDirector director, IWavesHandler waves, BossInfoProvider boss, BossNameProvider names)
        : base(-8)
    {
        Anchor = At.Top;
        Margin = Place;
        BlocksInput = false;
        Attach(time);
        Attach(wave);
        Add(new Follower(this, director, waves, boss, names));
    }

    private sealed class Follower(
        StageClock clock, IGameStageDirector director, IWavesHandler waves, BossInfoProvider boss, BossNameProvider names) : Component, IUpdated
    {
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
            int number = waves.GetAllClips().Where(entry => entry.Start <= director.Time).Max(entry => entry.Config?.Number) ?? 0;
            clock.Margin = director.IsLastBoss ? BossHealthBar.Place : Place;
            clock.time.Style = director.IsLastBoss ? TextRoles.Value : TextRoles.Heading;
            clock.time.Text = director.IsLastBoss ? names.GetBossName() : $"{seconds / 60 % 60:00}:{seconds % 60:00}";
            clock.wave.Text = director.IsLastBoss || number == 0 ? "" : Localize.Key("battle.wave", number);
        }
    }
}
