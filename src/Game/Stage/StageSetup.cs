/*
 * Carries a level from its start to the visible stage. Start hands this component to StageFlow and
 * waits for it, SpawnStagePrefab builds battle view and interface from the newest scene context,
 * and StartSystems adds the updater for the battle. The pause button is shared between them: it is
 * placed on the canvas in one method and made to appear in another.
 */
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Rules.Arena;
using Brightloom.Vantra.Battle.Rules.Player;
using Brightloom.Vantra.Battle.Show.Controls;
using Brightloom.Vantra.Battle.Show.Feedback;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Tools.StageDebug;
using Keystave.Scenes;

namespace Brightloom.Vantra.Stage;

/// <summary>In the scene of every level: what the player sees of the run, and touches.</summary>
internal sealed class StageSetup : Component
{
    /// <summary>
    /// Kept in a field because SpawnStagePrefab puts it on the canvas, while Start reveals it
    /// later.
    /// </summary>
    private readonly PauseButton pause = new();

    [Inject]
    private GameLoop Loop { get; set; } = null!;

    [Inject]
    private BattleRun Battle { get; set; } = null!;

    [Inject]
    private SceneContexts Contexts { get; set; } = null!;

    [Inject]
    private IStageProvider Stages { get; set; } = null!;

    [Inject]
    private StageFlow Flow { get; set; } = null!;

    /// <summary>Of the level, which is also that of its music.</summary>
    public string Name => Object.Scene!.Name;

    public StageBoundariesData Boundaries => Night.Land.Boundaries;

    /// <summary>
    /// Falls back to the first night when the provider has no stage, so boundaries, view and placed
    /// objects still have a land to work with.
    /// </summary>
    private Night Night => Stages.GetStage() ?? Nights.All[0];

    /// <inheritdoc cref="StageFlow.StartStage"/>
    public async Task Start()
    {
        // The button appears only after this task has completed; if the start throws, it stays as
        // it was.
        await Flow.StartStage(this);
        pause.Appear();
    }

    public void SpawnStagePrefab()
    {
        // Resolved here and not injected, so a scene context must already exist when this method
        // is called.
        Container services = Contexts.Newest!;
        BattleView.AddTo(Object.Scene!, services, Night);
        services.Resolve<StagePlacedObjectsLoader>().Place(Night.Land);
        Object.Add(services.Create<EnemyHealthBars>());
        Object.Attach(new Canvas(Loop.Ui)
        {
            Content =
            [
                new TopShade(),

                // A simulated player needs no thumb.
                services.Resolve<ISteeringSource>() is PlayerSteering ? new VirtualJoystick(Battle.World) : null,
                new RunPanel(services),

                // The windows at the end of a run need the place, and tell the time themselves.
                new Element
                {
                    Width = Length.Fill,
                    Height = Length.Fill,
                    BlocksInput = false,
                    Opacity = 0,
                    Content = [services.Create<StageClock>(), services.Create<BossHealthBar>(), services.Create<WaveAnnouncement>()],
                    Logic = [new SeenWhile(() => Flow.IsPlaying)],
                },
                services.Create<DebugPanelOpenerButton>(),
                services.Create<ComplexityGraphs>(),
                pause,
            ],
        });
    }

    /// <summary>
    /// Building the view does not add the updater; that happens only with this call.
    /// </summary>
    public void StartSystems() => Object.Add(new BattleUpdater(Loop, Battle));
}
