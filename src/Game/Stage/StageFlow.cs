using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Analytics;
using Brightloom.Vantra.Audio;
using Brightloom.Vantra.Battle.Rules.Experience;
using Brightloom.Vantra.Battle.Rules.Player;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Effects;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Meta.Progression;

namespace Brightloom.Vantra.Stage;

/// <summary>Leads through one run, from the first look at the arena to the way out. It ends with the stage's scene.</summary>
internal sealed class StageFlow(
    IExecutor executor,
    BattleRun battle,
    IGamePause pause,
    IGameStageDirector director,
    IStageSelector stages,
    IStageEventsInvoker events,
    BattleModeProcessorsRegistry modes,
    FallenHero fallen,
    RevivalOffer revival,
    StageEnding ending,
    IStageExitHandler exit,
    StageExperience experience,
    IRevivalConfig revivalConfig,
    ICurrentWindowsChecker windows,
    Waits waits) : IStageFlow, IDisposable
{
    /// <summary>Seconds that the start may stand still without asking the player anything. It never needs so many.</summary>
    private const double Patience = 20;

    private IExecutionSequence? start;
    private bool hasEnded;

    /// <summary>The hero can be steered.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Over when the player can play. Fails if they never will; cancelled if they leave before.</summary>
    public async Task StartStage(StageSetup view)
    {
        start = executor.Execute(battle.Start);
        start
            .AndThen(() => modes.Process(stages.Stage!))
            .AndThen<ResetTimeScaleCommand>()
            .AndThen<StopLobbyMusicCommand>()
            .AndThen(view.SpawnStagePrefab)
            .AndThen(events.InvokeStartStage)
            .AndThen<WaitFrameCommand>()

            // The battle goes on from frame to frame, but its rules stand still until the hero is ready.
            .AndThen(view.StartSystems)
            .AndThen(() => pause.Pause("start"))
            .AndThen<PrepareDpsAnalyticsCommand>()
            .AndThen(Subscribe)
            .AndThen(new SpawnStageEntityCommand(view.Boundaries))
            .AndThen<HideScreenFadeCommand>()
            .AndThen<PreProcessStageCommand>()

            // The player sees the arena, a light that gathers, and the hero in it.
            .AndThen<SpawnPlayerEffectCommand>()
            .AndThen(new DelayCommand(1))
            .AndThen(new PlayStageMusicCommand(view.Name))
            .AndThen(new DelayCommand(0.5))
            .AndThen<SpawnPlayerCommand>()
            .AndThen<TryShowEffectsWindowCommand>()
            .AndThen<SelectWeaponToStartWithCommand>()
            .AndThen<ApplyEffectsCommand>()
            .AndThen<WaitFrameCommand>()
            .AndThen(() => director.Start(stages.Stage!))
            .AndThen(() => pause.Resume("start"));
        await Watch(start.WhenDone());
        IsPlaying = true;
        start.AndThen<NotifyStageStartedCommand>();
    }

    public void AbortLevel() => End(StageEndReason.Leave).Forget();

    public void CompleteStage() => End(StageEndReason.Win).Forget();

    /// <summary>However the player left, or was led away.</summary>
    public void Dispose()
    {
        if (start is not null)
        {
            start.Stop();
            modes.ProcessExit(stages.Stage!);
            events.InvokeStageFinished();
        }
    }

    private void Subscribe() => battle.World.Systems.Get<CheckPlayerIsAliveSystem>().GameOver += () => Fall().Forget();

    private async Task Watch(Task started)
    {
        for (double waited = 0; !started.IsCompleted; waited = windows.IsAnyOpened() ? 0 : waited + FrameClock.StepSeconds)
        {
            if (waited > Patience)
            {
                throw new TimeoutException("The run doesn't begin: a step of its start waits for something that never comes.");
            }

            await waits.NextFrame();
        }

        await started;
    }

    /// <summary>The battle goes on for a moment, in which it may still be won.</summary>
    private async Task Fall()
    {
        if (hasEnded)
        {
            return;
        }

        Log.Info("[death]");
        IsPlaying = false;
        fallen.StayDown();
        ending.Settle(isVictory: false);
        await waits.Seconds(revivalConfig.DelayBeforeDeath);

        // He may have won something with his last step.
        await waits.Until(() => hasEnded || !pause.IsPaused);
        if (hasEnded)
        {
            return;
        }

        pause.Pause("lose");
        if (await revival.TryBringBack())
        {
            ending.TakeBack();
            IsPlaying = true;
            pause.Resume("revive");
        }
        else
        {
            await End(StageEndReason.Lose);
        }
    }

    /// <summary>Only the first end counts.</summary>
    private async Task End(StageEndReason reason)
    {
        if (hasEnded)
        {
            return;
        }

        hasEnded = true;
        IsPlaying = false;
        string placement = reason switch
        {
            StageEndReason.Win => "complete",
            StageEndReason.Lose => "lose",
            _ => "abort",
        };
        Log.Info($"[{placement}]");
        start!.Stop();
        experience.ResetStage();
        pause.PauseForGood(placement);
        if (reason == StageEndReason.Win)
        {
            ending.Settle(isVictory: true);
        }
        else if (reason == StageEndReason.Leave)
        {
            ending.TakeBack();
        }

        await ending.Show(reason);
        director.Stop();
        await exit.PerformExit(stages.Stage!.Id);
    }
}
