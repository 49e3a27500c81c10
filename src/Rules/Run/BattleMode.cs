using Keystave.Modules;

namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>By which rules a stage is played. A feature with rules of its own derives from it.</summary>
public abstract class BattleMode
{
    public static readonly BattleMode Default = new DefaultMode();

    /// <summary>The hero can find some; where he can't, nobody wants to see how much he has.</summary>
    public virtual bool HasGold => true;
}

/// <summary>A night of the story.</summary>
public sealed class DefaultMode : BattleMode;

/// <summary>Adapts a run to its mode. Derive from <see cref="TypedBattleModeProcessor{T}"/> and bind it for the stage.</summary>
public interface IBattleModeProcessor
{
    Priority Priority { get; }

    bool CanProcess(BattleMode mode);

    /// <summary>The run begins; nothing of it is built yet.</summary>
    void Process(StageData stage);

    /// <summary>The player is about to leave the stage, however the run ended.</summary>
    void ProcessExit(StageData stage);
}

/// <inheritdoc cref="IBattleModeProcessor"/>
public abstract class TypedBattleModeProcessor<T> : IBattleModeProcessor
    where T : BattleMode
{
    public virtual Priority Priority => Priority.Simple;

    public bool CanProcess(BattleMode mode) => mode is T;

    public void Process(StageData stage) => ProcessInternal(stage, (T)stage.Mode);

    public void ProcessExit(StageData stage) => ProcessExitInternal(stage, (T)stage.Mode);

    protected abstract void ProcessInternal(StageData stage, T mode);

    protected abstract void ProcessExitInternal(StageData stage, T mode);
}

/// <summary>Hands each run to the first processor that takes its mode; a run that none takes is played as it is.</summary>
public sealed class BattleModeProcessorsRegistry(IReadOnlyList<IBattleModeProcessor> processors)
{
    public void Process(StageData stage) => Find(stage)?.Process(stage);

    public void ProcessExit(StageData stage) => Find(stage)?.ProcessExit(stage);

    private IBattleModeProcessor? Find(StageData stage) =>
        processors.OrderByDescending(processor => processor.Priority).FirstOrDefault(processor => processor.CanProcess(stage.Mode));
}
