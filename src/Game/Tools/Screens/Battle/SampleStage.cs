/*
 * Drives the sample battle once per update. Keys are answered first; then, unless the battle is
 * paused, a missing hero is replaced, the crowd is refilled through SampleWaves and the panel gets
 * its new values. The order matters, since the refill and the health reading both look for the
 * hero.
 */
using System.Globalization;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Input;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;

namespace Brightloom.Vantra.Tools.Screens.Battle;

/// <summary>Keeps the sample battle going: more creeps, another hero when one has fallen, and the developer's keys.</summary>
internal sealed class SampleStage(GameLoop loop, Container services, SampleWaves waves, SamplePanel panel) : Component, IUpdated
{
    private readonly BattleRun battle = services.Resolve<BattleRun>();
    private readonly World world = services.Resolve<World>();

    public void Update(FrameClock clock)
    {
        // Comes before the pause check, otherwise Space could not resume a paused battle.
        AnswerKeys();
        if (battle.IsPaused)
        {
            return;
        }

        if (world.Of<PlayerTag>().Count == 0)
        {
            // The last bites of the crowd are not for him.
            world.Add(world.Create(Heroes.Create(loop.Platform.Pictures)), Shield.For(1));
            waves.Strike(damage: 1000, radius: 8);
        }

        waves.Refill();
        // Only() needs a single hero, which the block above provides when there was none.
        HitPoints health = world.Of<HitPoints>()[world.Of<PlayerTag>().Only()];
        panel.Health.Value = health.Share;
        // The meter follows each running update, but the text is rebuilt only on every fifteenth
        // step.
        if (clock.Step % 15 == 0)
        {
            panel.Numbers.Text = string.Create(
                CultureInfo.InvariantCulture,
                $"{world.Of<EnemyTag>().Count} creeps, {loop.BusySeconds * 1000:0.0} ms");
        }
    }

    private void AnswerKeys()
    {
        if (loop.Input.WentDown(Key.Space))
        {
            if (battle.IsPaused)
            {
                battle.Resume();
            }
            else
            {
                battle.Pause();
            }
        }

        if (loop.Input.WentDown(Key.Backquote))
        {
            // Flips between 1 and 0, so the panel is hidden but still updated.
            panel.Opacity = 1 - panel.Opacity;
        }

        if (loop.Input.WentDown(Key.X))
        {
            waves.Strike(damage: 20, radius: 4);
        }

        if (loop.Input.WentDown(Key.E))
        {
            waves.SendElite();
        }

        if (loop.Input.WentDown(Key.C))
        {
            waves.Wanted += 100;
        }

        if (loop.Input.WentDown(Key.V))
        {
            // Stops at zero: 120 becomes 20, then 0, and the next C makes it 100.
            waves.Wanted = Math.Max(0, waves.Wanted - 100);
        }
    }
}
