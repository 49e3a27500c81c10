/*
 * Sets up a level in its scene and cleans up behind it. OnCreated starts the battle, puts in the
 * hero with a first skill, and adds the updater, the view and the controls; OnStart announces the
 * stage, changes the music and lifts the screen fade. OnDestroyed reports the end and silences the
 * sound.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Sound;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Audio;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Battle.Stage;
using Keystave.Scenes;

namespace Brightloom.Vantra.Flow;

/// <summary>Puts the hero into the level, shows it to the player and lets them leave.</summary>
internal sealed class LevelStarter : Component
{
    /// <summary>
    /// Stays set after the first wish to leave, so a second press can't ask for the lobby again.
    /// </summary>
    private bool isLeaving;

    [Inject]
    private GameLoop Loop { get; set; } = null!;

    [Inject]
    private BattleRun Battle { get; set; } = null!;

    [Inject]
    private SkillsActivator Skills { get; set; } = null!;

    [Inject]
    private SceneContexts Contexts { get; set; } = null!;

    [Inject]
    private IStageProvider Stages { get; set; } = null!;

    [Inject]
    private IScreenFade ScreenFade { get; set; } = null!;

    [Inject]
    private IScenesFlow Scenes { get; set; } = null!;

    [Inject]
    private IStageEventsInvoker Events { get; set; } = null!;

    [Inject]
    private IExecutor Executor { get; set; } = null!;

    [Inject]
    private ISoundPlayback Sound { get; set; } = null!;

    protected override void OnCreated()
    {
        World world = Battle.World;
        Battle.Start();
        world.Create(Heroes.Create(Loop.Platform.Pictures));
        Skills.Activate(new Skill(SkillTypes.Dart, 1));

        Object.Add(new BattleUpdater(Loop, Battle));
        // Without a stage, or with one that names no cloth, the ground falls back on "Arena/felt".
        BattleView.AddTo(Object.Scene!, Contexts.Newest!, Stages.GetStage()?.Cloth ?? "Arena/felt");
        Object.Attach(new Canvas(Loop.Ui)
        {
            Content =
            [
                new VirtualJoystick(world),
                new ActionButton(icon: "Icons/HomeVariant", clicked: Leave)
                {
                    Anchor = At.TopRight,
                    Margin = 28,
                    Width = 128,
                    Height = 132,
                    MinSize = default,
                    Logic = [new BackButton()],
                },
            ],
        });
    }

    protected override void OnStart()
    {
        Events.InvokeStartStage();
        Executor.Execute<StopLobbyMusicCommand>().AndThen(new PlayStageMusicCommand(Object.Scene!.Name));
        // Lifted last, when battle, view and controls are in place, so the player doesn't see them
        // being built.
        ScreenFade.Hide().Forget();
    }

    protected override void OnDestroyed()
    {
        // Hangs on the destruction of this component, not on the outcome of the battle.
        Events.InvokeStageFinished();
        Sound.StopAll();
    }

    private void Leave()
    {
        if (!isLeaving)
        {
            isLeaving = true;
            Scenes.ReturnToLobby(Object.Scene!.Name).Forget();
        }
    }
}
