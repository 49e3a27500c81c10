namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>Every service bound to this prepares the stage before the hero comes; the run waits for each in turn.</summary>
public interface IStagePreProcessor
{
    Task Process();
}

/// <summary>Every service bound to this is told that the fight has begun, before any <see cref="IStageStartedListener"/>.</summary>
public interface IStageStartingListener
{
    Task OnStageStarting();
}

/// <summary>Every service bound to this is told that the fight has begun.</summary>
public interface IStageStartedListener
{
    Task OnStageStarted();
}

/// <summary>Every service bound to this is told that the hero has fallen, before anybody offers to bring him back.</summary>
public interface IPlayerDeathProcessor
{
    Task OnPlayerDied();
}

/// <summary>Every service bound to this is told that the player has paid for another life of the hero.</summary>
public interface IReviveRequestListener
{
    void OnReviveRequested();
}

/// <summary>Every service bound to this is told that the run is over, before the player sees how it ended.</summary>
public interface IStageEndPreProcessor
{
    Task OnStageEnd(StageEndReason reason);
}

/// <summary>Every service bound to this is told that the player has seen how the run ended and is about to leave.</summary>
public interface IStageEndPostProcessor
{
    Task OnStageExited(StageEndReason reason);
}

public enum StageEndReason
{
    Win,
    Lose,

    /// <summary>The player gave up.</summary>
    Leave,
}
