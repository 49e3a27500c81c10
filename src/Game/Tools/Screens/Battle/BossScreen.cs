using Brightloom.Engine.Entities;
using Brightloom.Engine.Input;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Content.Bosses;
using Brightloom.Vantra.Battle.Rules.Bosses;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Deaths;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Rules.Waves;
using Brightloom.Vantra.Battle.Show.Feedback;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Battle.Stage;

namespace Brightloom.Vantra.Tools.Screens.Battle;

/// <summary>One boss after the other with all his attacks, in the order of the book; Tab sends the next at once.</summary>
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
            Content = [new VirtualJoystick(world), new RunPanel(services), services.Create<BossHealthBar>()],
        });
        scene.Add(services.Create<BossParade>());
    }

    private sealed class BossParade(GameLoop loop, Container services, World world, BossInfoProvider fight) : Component, IUpdated
    {
        private int next;

        public void Update(FrameClock clock)
        {
            if (world.Of<PlayerTag>().Count == 0)
            {
                world.Add(world.Create(Heroes.Create(loop.Platform.Pictures)), new HitPoints(300));
                services.Resolve<SkillsActivator>().Activate(new Skill(SkillTypes.Dart, 3));
            }

            if (loop.Input.WentDown(Key.Tab) && world.Of<BossTag>().Count > 0)
            {
                world.Add(world.Of<BossTag>().Only(), default(DestroyEntityTag));
            }

            if (!fight.IsFighting)
            {
                SampleBoss.Send(services, BossBook.All[next++ % BossBook.All.Count].Name, health: 3);
            }
        }

        protected override void OnDestroyed() => services.Dispose();
    }
}
