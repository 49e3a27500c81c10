using Brightloom.Engine.Drawing;
using Brightloom.Engine.Entities;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Experience;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Show.Feedback;
using Brightloom.Vantra.Battle.Show.Looks;

namespace Brightloom.Vantra.Tools.Screens.Battle;

/// <summary>The hero among creeps, without a stage around it: steer, be bitten, strike back with the keys in the panel.</summary>
internal static class BattleScreen
{
    public static void Build(Scene scene, GameLoop loop)
    {
        Container services = SampleBattle.Start(loop, new BattleSettings(Seed: 1));
        var world = services.Resolve<World>();
        IPictures pictures = loop.Platform.Pictures;
        world.Create(Heroes.Create(pictures));
        SampleWaves waves = services.Create<SampleWaves>();
        waves.GiveRewards(services.Resolve<SpawnDropService>(), services.Resolve<BoxSpawner>());

        scene.Add(new BattleUpdater(loop, services.Resolve<BattleRun>()));
        BattleView.AddTo(scene, services, Nights.All[0]);
        Canvas canvas = scene.Attach(new Canvas(loop.Ui));
        canvas.Attach(new VirtualJoystick(world));
        canvas.Attach(new RunPanel(services));
        var panel = canvas.Attach(new SamplePanel(services));
        scene.Add(new SampleStage(loop, services, waves, panel));
        scene.Add(new SampleGifts(
            world, loop.Input, pictures, waves, services.Resolve<StageExperience>(), services.Resolve<BoxTemplates>()));
        scene.Add(new SampleSkills(
            loop.Input,
            services.Resolve<SkillsActivator>(),
            services.Resolve<AvailableSkills>(),
            services.Resolve<PlayerSkills>(),
            panel.Skill));
    }
}
