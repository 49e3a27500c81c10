using Brightloom.Vantra.Battle.Rules.Run;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>
/// Tells the whole game of the run, so that nobody outside of the stage needs to know the stage. What a run changes in the
/// player's progress is told by <see cref="IEpisodesProgressionEventsEmitter"/> and <see cref="IBattleResultEventEmitter"/>.
/// </summary>
public interface IProgressionEventsEmitter
{
    event Action? EpisodeStarted;

    /// <summary>The hero has fallen; the player may still have him brought back.</summary>
    event Action? PlayerDied;

    event Action<StageEndReason>? EpisodeEnded;

    /// <summary>The player has seen how it ended.</summary>
    event Action<StageEndReason>? EpisodeExited;
}

/// <inheritdoc cref="IProgressionEventsEmitter"/>
internal sealed class ProgressionEventsEmitter
    : IProgressionEventsEmitter, IStageStartedListener, IPlayerDeathProcessor, IStageEndPreProcessor, IStageEndPostProcessor
{
    public event Action? EpisodeStarted;

    public event Action? PlayerDied;

    public event Action<StageEndReason>? EpisodeEnded;

    public event Action<StageEndReason>? EpisodeExited;

    public Task OnStageStarted()
    {
        EpisodeStarted.Raise();
        return Task.CompletedTask;
    }

    public Task OnPlayerDied()
    {
        PlayerDied.Raise();
        return Task.CompletedTask;
    }

    public Task OnStageEnd(StageEndReason reason)
    {
        EpisodeEnded.Raise(reason);
        return Task.CompletedTask;
    }

    public Task OnStageExited(StageEndReason reason)
    {
        EpisodeExited.Raise(reason);
        return Task.CompletedTask;
    }
}
