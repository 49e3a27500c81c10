/*
 * Plays a battle in a scene of its own: Build first adds the Installer, which fills the scene's
 * container and starts the run, then the component that builds the scene from those services.
 * OnCreated puts the hero into the world and adds the updater, the view, the controls and the
 * sample helpers. The helpers work on shared objects: one SampleWaves serves both stage and gifts,
 * and one panel serves both stage and skills.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Entities;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Experience;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Rules.Wheels;
using Brightloom.Vantra.Battle.Show.Cards;
using Brightloom.Vantra.Battle.Show.Controls;
using Brightloom.Vantra.Battle.Show.Feedback;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Battle.Show.Wheels;
using Brightloom.Vantra.Battle.Stage;
using Keystave.Scenes;

namespace Brightloom.Vantra.Tools.Screens.Battle;

/// <summary>The hero among creeps, without a stage around it: steer, be bitten, strike back with the keys in the panel.</summary>
internal sealed class BattleScreen(GameLoop loop) : Component
{
    [Inject]
    private Container Services { get; set; } = null!;

    public static void Build(Scene scene, GameLoop loop)
    {
        // Has to come before the screen, whose OnCreated resolves the World and the BattleRun that
        // are registered here.
        scene.Add(new Installer(loop));
        scene.Add(new BattleScreen(loop));
    }

    protected override void OnCreated()
    {
        Scene scene = Object.Scene!;
        var world = Services.Resolve<World>();
        IPictures pictures = loop.Platform.Pictures;
        world.Create(Heroes.Create(pictures));
        SampleWaves waves = Services.Create<SampleWaves>();
        // The waves are given their spawners by hand here, before the stage and the gifts get hold
        // of them.
        waves.GiveRewards(Services.Resolve<SpawnDropService>(), Services.Resolve<BoxSpawner>());

        scene.Add(new BattleUpdater(loop, Services.Resolve<BattleRun>()));
        BattleView.AddTo(scene, Services, Nights.All[0]);
        Canvas canvas = scene.Attach(new Canvas(loop.Ui));
        canvas.Attach(new TopShade());
        canvas.Attach(new VirtualJoystick(world));
        canvas.Attach(new RunPanel(Services));
        var panel = canvas.Attach(new SamplePanel(Services));
        scene.Add(new SampleStage(loop, Services, waves, panel));
        scene.Add(new SampleGifts(
            world,
            loop.Input,
            pictures,
            waves,
            Services.Resolve<StageExperience>(),
            Services.Resolve<BoxTemplates>(),
            Services.Resolve<DropTemplates>()));
        // The skill keys act on whatever the panel has chosen, hence panel.Skill from the same
        // panel that the stage uses.
        scene.Add(new SampleSkills(
            loop.Input,
            Services.Resolve<SkillsActivator>(),
            Services.Resolve<AvailableSkills>(),
            Services.Resolve<PlayerSkills>(),
            panel.Skill));
    }

    /// <summary>Unlike a battle in a test, this one has windows.</summary>
    private sealed class Installer(GameLoop loop) : ContextInstaller
    {
        protected override void Install(Container container, SceneContexts contexts)
        {
            var services = new ContainerService(container);
            // The seed is fixed, so each opening of the screen starts from the same settings.
            services.Add<BattleSettings>().ImplementedByInstance(new BattleSettings(Seed: 1));
            services.Add<IGamePause>().ImplementedBy<GamePause>().AsSingleton();
            services.Add<IStageFlow>().ImplementedBy<SampleFlow>().AsSingleton();
            services.Add<ISkillsSelectorHandler>().ImplementedBy<SkillsSelectorHandler>().AsSingleton();
            services.Add<IWheelHandler>().ImplementedBy<WheelHandler>().AsSingleton();
            // The tables must be in before Start, which prepares the services and then at once
            // reads the "workshop" episode from them.
            SampleBattle.AddTables(services, loop);
            SampleBattle.Start(container, services, loop);
        }
    }
}
