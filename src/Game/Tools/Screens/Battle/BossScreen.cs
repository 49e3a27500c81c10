/*
 * Runs the bosses of BossBook one after another in an endless parade. Build starts a sample battle
 * with unrestricted boundaries and hangs the view, the controls and BossParade on the scene. Each
 * frame the parade replaces a missing hero, reads the keys and, once a fight is over, writes the
 * next boss into the episode's first boss wave and rewinds the director to just before it.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Input;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Content.Bosses;
using Brightloom.Vantra.Battle.Rules.Arena;
using Brightloom.Vantra.Battle.Rules.Bosses;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Deaths;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Show.Controls;
using Brightloom.Vantra.Battle.Show.Feedback;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Battle.Stage;
using Keystave.Configuration;

namespace Brightloom.Vantra.Tools.Screens.Battle;

/// <summary>One boss after the other with all his attacks, in the order of the book. Tab beats the one who is there, PageDown leaves out the next.</summary>
internal static class BossScreen
{
    public static void Build(Scene scene, GameLoop loop)
    {
        Container services = SampleBattle.Start(loop, new BattleSettings(Seed: 1));
        var world = services.Resolve<World>();
        world.Create(StageEntity.Create(StageBoundariesData.Unrestricted));
        scene.Add(new BattleUpdater(loop, services.Resolve<BattleRun>()));
        BattleView.AddTo(scene, services, Nights.All[0]);
        scene.Attach(new Canvas(loop.Ui)
        {
            Content = [new TopShade(), new VirtualJoystick(world), new RunPanel(services), services.Create<BossHealthBar>(), services.Create<WaveAnnouncement>()],
        });
        scene.Add(services.Create<BossParade>());
    }

    /// <summary>Puts each boss into the place of the first one of a night, just before he is announced.</summary>
    private sealed class BossParade(
        GameLoop loop,
        Container services,
        World world,
        BossInfoProvider fight,
        IGameStageDirector director,
        IMultiConfig<IStageCompoundConfig> episodes) : Component, IUpdated
    {
        /// <summary>
        /// WaveRecord is a class, so setting CreepId changes the very object that the episode's
        /// config handed out. First throws if the episode has no boss wave.
        /// </summary>
        private readonly WaveRecord place = episodes.GetById("workshop")!.StageConfig.Values.First(wave => wave.IsBoss);
        /// <summary>
        /// Counts the fights started here, to be compared with BossIndex.
        /// </summary>
        private int fights;
        /// <summary>
        /// Place in the book of the boss to come; it only grows and is wrapped when read.
        /// </summary>
        private int next;

        public void Update(FrameClock clock)
        {
            // Also true in the first frame, as Build creates no hero.
            if (world.Of<PlayerTag>().Count == 0)
            {
                world.Add(world.Create(Heroes.Create(loop.Platform.Pictures)), new HitPoints(300));
                services.Resolve<SkillsActivator>().Activate(new Skill(SkillTypes.Dart, 3));
            }

            if (loop.Input.WentDown(Key.PageDown))
            {
                next++;
            }

            if (loop.Input.WentDown(Key.Tab) && world.Of<BossTag>().Count > 0)
            {
                world.Add(world.Of<BossTag>().Only(), default(DestroyEntityTag));
            }

            // After the first start fights is 1, so nothing more is started until BossIndex has
            // reached 1 and no fight is on.
            if (fight.BossIndex == fights && !fight.IsFighting)
            {
                fights++;
                place.CreepId = BossBook.All[next++ % BossBook.All.Count].Name;
                director.Start(new StageData("episode.workshop", BattleMode.Default, 1));
                // Four seconds ahead of the wave: one that starts at 300 is entered at 296.
                director.RewindTo(place.Start - 4);
            }
        }

        protected override void OnDestroyed() => services.Dispose();
    }
}
