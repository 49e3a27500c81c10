using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Analytics;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Effects;
using Brightloom.Vantra.Battle.Rules.Bosses;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Experience;
using Brightloom.Vantra.Battle.Rules.Player;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Stage;

/// <summary>Leads through one run, from the first look at the arena to the way out. It ends with the stage's scene.</summary>
internal sealed class StageFlow(
    IExecutor executor,
    BattleRun battle,
    IGamePause pause,
    IGameStageDirector director,
    IStageSelector stages,
    IStageEventsInvoker events,
    IBossFightEventEmitter fights,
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

    /// <summary>Nothing can take the night from the player any more, though they may not have seen yet that it is over.</summary>
    public bool IsWon => ending.IsWon;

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

    public void TakeBackVictory()
    {
        if (IsWon && !hasEnded)
        {
            ending.TakeBack();
            battle.World.Remove<Invincible>(battle.World.Of<PlayerTag>().Only());
        }
    }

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

    private void Subscribe()
    {
        battle.World.Systems.Get<CheckPlayerIsAliveSystem>().GameOver += () => Fall().Forget();
        fights.OnFightEnded += WinWithLastBlow;
    }

    /// <summary>The player still sees the last boss go and gathers what he leaves. The night is won already.</summary>
    private void WinWithLastBlow()
    {
        if (director.IsLastBoss && !hasEnded)
        {
            ending.Settle(isVictory: true);
            battle.World.Add<Invincible>(battle.World.Of<PlayerTag>().Only());
        }
    }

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
        if (!IsWon)
        {
            ending.Settle(isVictory: false);
        }

        await waits.Seconds(revivalConfig.DelayBeforeDeath);

        // He may have won something with his last step, or the night with his last shot.
        await waits.Until(() => hasEnded || !pause.IsPaused);
        if (hasEnded || IsWon)
        {
            return;
        }

        pause.Pause("lose");
        ending.Recount();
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

    /// <summary>Only the first end counts. Who leaves a night that is won has won it.</summary>
    private async Task End(StageEndReason reason)
    {
        if (hasEnded)
        {
            return;
        }

        hasEnded = true;
        IsPlaying = false;
        reason = IsWon ? StageEndReason.Win : reason;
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
        Log.Info("[clean_up]");
        director.Stop();
        await exit.PerformExit(stages.Stage!.Id);
    }
}
