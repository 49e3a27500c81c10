namespace Brightloom.Vantra.Battle.Stage;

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
