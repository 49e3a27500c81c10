/*
 * Carries the player from the loading picture onto the stage of the first night.
 * LoadTutorialEpisodeAction starts the battle, and the stage, once built, goes through
 * TutorialStageListener.Process, which runs what the two actions registered at their step start:
 * LeaveLoader covers the screen and drops the loader, then Show plays the film and Reveal uncovers
 * the stage. LeaveLoader has to be registered before Show; the other way round, the screen would
 * be covered after Reveal and stay so.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Flow.Intro;
using Brightloom.Vantra.Meta.Progression;
using Keystave.Saves;

namespace Brightloom.Vantra.Tutorial.FirstNight;

/// <summary>Lets a tutorial do something after a stage was built and before the hero comes.</summary>
internal interface ITutorialStageProcessor
{
    void RegisterCallback(Func<Task> callback);

    void UnregisterCallback(Func<Task> callback);
}

/// <inheritdoc cref="ITutorialStageProcessor"/>
internal sealed class TutorialStageListener : ITutorialStageProcessor, IStagePreProcessor
{
    private readonly List<Func<Task>> callbacks = [];

    public void RegisterCallback(Func<Task> callback) => callbacks.Add(callback);

    public void UnregisterCallback(Func<Task> callback) => callbacks.Remove(callback);

    public async Task Process()
    {
        // Goes over a copy: a callback may register or unregister while it is awaited, and a List
        // changed during its own foreach throws.
        foreach (Func<Task> callback in callbacks.ToArray())
        {
            // One after another, in order of registration; one that throws keeps the rest from
            // running.
            await callback();
        }
    }
}

/// <summary>While the first night is played, it is the episode that everybody asks for.</summary>
internal sealed class TutorialAdditionalEpisodeProvider(ITutor tutor, ITutorialEpisodeConfig config) : IAdditionalEpisodeProvider
{
    /// <summary>
    /// The number asked for plays no part: as long as the tutorial runs, every number leads to the
    /// same stage.
    /// </summary>
    public bool CanProvide(int number) => tutor.HasTutorialRunning(TutorialEpisode.Name);

    public IEpisodeInfo GetEpisode(int number) => new EpisodeInfo(0, config.StageId);
}

/// <summary>Leads from the loading picture into the first night; over when the player can play.</summary>
internal sealed class LoadTutorialEpisodeAction : ScriptableTutorialAction
{
    [Inject]
    private ITutorialEpisodeConfig Config { get; set; } = null!;

    [Inject]
    private IBattleStarter Battle { get; set; } = null!;

    [Inject]
    private ITutorialStageProcessor Stage { get; set; } = null!;

    [Inject]
    private IScreenFade ScreenFade { get; set; } = null!;

    [Inject]
    private SceneHost Scenes { get; set; } = null!;

    protected override void OnStepStart() => Stage.RegisterCallback(LeaveLoader);

    protected override async Task ExecuteInternal()
    {
        bool canPlay = await Battle.Start(new EpisodeInfo(0, Config.StageId), BattleMode.Default, hero =>
        {
            hero.Attack = Config.PlayerAttack;
            hero.Hp = Config.PlayerHealth;
        });
        if (!canPlay)
        {
            // The player is in the lobby now.
            await UnloadLoader();
            throw new InvalidOperationException($"The first night, {Config.StageId}, can't be played.");
        }
    }

    /// <summary>
    /// Finds the entry although this makes a new delegate: two of the same method and object are
    /// equal.
    /// </summary>
    protected override void OnStepEnd() => Stage.UnregisterCallback(LeaveLoader);

    private async Task LeaveLoader()
    {
        await ScreenFade.Show();
        await UnloadLoader();
    }

    /// <summary>
    /// Without a loader there is nothing to wait for, so a second call does no harm.
    /// </summary>
    private Task UnloadLoader() => Scenes.Find(SceneNames.Loader) is { } loader ? Scenes.Unload(loader) : Task.CompletedTask;
}

/// <summary>Tells the story before the hero comes. A film that can't be shown keeps nobody from playing.</summary>
internal sealed class IntroVideoTutorialEpisodeAction : ScriptableTutorialAction
{
    [Inject]
    private ITutorialStageProcessor Stage { get; set; } = null!;

    [Inject]
    private IScreenFade ScreenFade { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    [Inject]
    private ISaveContext Saves { get; set; } = null!;

    protected override void OnStepStart() => Stage.RegisterCallback(Show);

    protected override void OnStepEnd() => Stage.UnregisterCallback(Show);

    private async Task Show()
    {
        try
        {
            // Process is held here until the film is closed. Reveal isn't awaited, it runs beside
            // the window.
            await Windows.Open(new IntroVideoWindow.Options(() => Reveal().Forget())).WaitForClosed();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "The intro");
            // The window may have failed before it called Reveal; without this the screen would
            // stay covered and the save blocked.
            await Reveal();
        }
    }

    private async Task Reveal()
    {
        await ScreenFade.Hide();
        Saves.Unblock(TryStartTutorialOnFistSessionCommand.NothingSeen);
    }
}
