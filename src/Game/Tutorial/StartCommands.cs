using Brightloom.Engine.Tasks;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Tutorial.Lobby;
using Keystave.Saves;

namespace Brightloom.Vantra.Tutorial;

/// <summary>In a player's first session their first night takes the place of the rest of the launch.</summary>
internal sealed class TryStartTutorialOnFistSessionCommand(DueTutorials due, ITutor tutor, ISaveContext saves) : IExecutableCommand
{
    /// <summary>
    /// Who closes the game before the story begins has seen nothing of it, and starts anew with the next session. The story
    /// lifts it.
    /// </summary>
    public static readonly SaveBlockingContext NothingSeen = SaveBlockingContext.WithId("nothing seen");

    public void Execute(Action<ExecutionResult> onComplete)
    {
        IFirstSessionTutorial? tutorial = due.ForFirstSession;
        onComplete(tutorial is null ? ExecutionResult.Complete : ExecutionResult.Aborted);
        if (tutorial is not null)
        {
            Begin(tutorial).Forget();
        }
    }

    private async Task Begin(IFirstSessionTutorial tutorial)
    {
        saves.Block(NothingSeen);
        try
        {
            await tutor.Perform(tutorial);
        }
        finally
        {
            // Where it couldn't begin, the player is in the lobby, and what they do there counts.
            saves.Unblock(NothingSeen);
        }
    }
}

/// <summary>Ends a sequence here if the player is being shown something: one thing at a time.</summary>
internal sealed class AbortIfTutorialIsRunningCommand(ITutor tutor) : IExecutableCommand
{
    public void Execute(Action<ExecutionResult> onComplete) =>
        onComplete(tutor.HasAnyTutorialRunning() ? ExecutionResult.Aborted : ExecutionResult.Complete);
}

/// <summary>Gives what a tutorial still owes that was cut off by the end of the game.</summary>
public sealed class TryGivePendingTutorialRewards(ITutorRewarder rewarder) : ExecutableCommand
{
    protected override void ExecuteInternal() => rewarder.GivePendingRewards();
}

/// <summary>Places of the lobby that are about to introduce themselves aren't there before.</summary>
internal sealed class HideFeatureAnchorBeforeTutorialCommand(DueTutorials due, IMetaFeatureSet unlocked, SceneHost scenes, Waits waits) : ExecutableCommand
{
    protected override void ExecuteInternal() => CompleteAfter(Hide(), isOptional: true);

    private async Task Hide()
    {
        // The views have just been created, and look for themselves whether they are to be seen.
        await waits.EndOfFrame();
        HashSet<string> coming = [.. due.WithSecrets.Select(tutorial => tutorial.Feature)];
        foreach (BaseMetaFeatureView view in scenes.FindViewsOf(coming))
        {
            // What belongs to several features stays for the sake of another one.
            view.UpdateView(view.Features.Any(feature => unlocked.IsUnlocked(feature) && !coming.Contains(feature)));
        }
    }
}

/// <summary>In the lobby's scene: a place that the last battle has opened isn't seen before it is announced either.</summary>
internal sealed class KeepSecrets : Component
{
    [Inject]
    private IEpisodesProgressionEventsEmitter Progress { get; set; } = null!;

    [Inject]
    private IExecutor Executor { get; set; } = null!;

    protected override void OnCreated() => Progress.StagesProgressionChanged += Hide;

    protected override void OnDestroyed() => Progress.StagesProgressionChanged -= Hide;

    private void Hide(int lastOpenedEpisode) => Executor.Execute<HideFeatureAnchorBeforeTutorialCommand>();
}

/// <summary>Lets the new places of the lobby introduce themselves, one after the other.</summary>
internal sealed class TryStartTutorialInLobbyCommand(
    DueTutorials due,
    ITutor tutor,
    IConnectivityChecker connectivity,
    SceneHost scenes,
    IWindowBuilder builder,
    ICurrentWindowsChecker windows,
    Waits waits) : ExecutableCommand
{
    /// <summary>The player has seen the town by then, and what they pressed last has opened its window.</summary>
    private const float Pause = 0.8f;

    protected override void ExecuteInternal() => CompleteAfter(Introduce(due.ForLobby));

    private async Task Introduce(IReadOnlyList<ILobbyTutorial> tutorials)
    {
        bool wasAnyShown = false;
        foreach (ILobbyTutorial tutorial in tutorials)
        {
            // One that can't be shown doesn't keep the player waiting either.
            if (tutorial.RequireConnection && !connectivity.IsConnected())
            {
                if (tutorial.ShowsPlaceOffline)
                {
                    // It was still hidden if the connection got lost only now.
                    scenes.ShowFeature(tutorial.Feature);
                }

                continue;
            }

            await SeeAll();
            await tutor.Perform(tutorial);

            // Also when it failed: its place is there for the player all the same.
            scenes.ShowFeature(tutorial.Feature);
            wasAnyShown = true;
        }

        if (wasAnyShown)
        {
            await SeeAll();
        }
    }

    /// <summary>
    /// Waits until nothing else wants the player. If they go into battle, all that the lobby still has to tell waits for their
    /// return; but nobody gets away by being quick.
    /// </summary>
    private async Task SeeAll()
    {
        CancellationToken stay = scenes.Find(SceneNames.Lobby)?.Lifetime ?? throw new OperationCanceledException();
        BlockInteractionWindow block = builder.Open<BlockInteractionWindow>();
        await waits.UnscaledSeconds(Pause, stay);
        block.Close();
        await waits.Until(() => !windows.IsAnyOpened(), stay);
    }
}
