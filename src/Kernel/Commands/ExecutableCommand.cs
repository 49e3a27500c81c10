using Brightloom.Engine.Tasks;

namespace Keystave.Commands;

/// <summary>A piece of work that may take a while. Most derive from <see cref="ExecutableCommand"/>, which always completes.</summary>
public interface IExecutableCommand
{
    /// <summary>Does the work and reports its result exactly once, now or later.</summary>
    void Execute(Action<ExecutionResult> onComplete);
}

/// <summary>How a command ended; a sequence goes on only after <see cref="Complete"/>.</summary>
public enum ExecutionResult
{
    Complete,
    Error,
    Aborted,
}

/// <summary>
/// A command that is complete when its body returns. One that takes longer calls <see cref="CompleteAfter"/>, or
/// <see cref="Retain"/> and later <see cref="ReleaseAndComplete"/>.
/// </summary>
public abstract class ExecutableCommand : IExecutableCommand
{
    private bool retained;
    private Action<ExecutionResult>? onComplete;

    /// <summary>Why it reported an error; what its body throws goes to the caller instead.</summary>
    public Exception? Failure { get; private set; }

    public void Execute(Action<ExecutionResult> onComplete)
    {
        ExecuteInternal();
        if (Failure is not null)
        {
            onComplete(ExecutionResult.Error);
        }
        else if (retained)
        {
            this.onComplete = onComplete;
        }
        else
        {
            onComplete(ExecutionResult.Complete);
        }
    }

    protected abstract void ExecuteInternal();

    protected void Retain() => retained = true;

    protected void ReleaseAndComplete()
    {
        if (retained)
        {
            retained = false;
            onComplete?.Invoke(ExecutionResult.Complete);
        }
    }

    /// <summary>Runs on until the work has ended. An error in it ends the sequence.</summary>
    /// <param name="isOptional">The player can do without it: the sequence goes on after an error.</param>
    protected void CompleteAfter(Task work, bool isOptional = false)
    {
        Retain();
        Finish(work, isOptional).Forget();
    }

    private async Task Finish(Task work, bool isOptional)
    {
        try
        {
            await work;
        }
        catch (Exception exception) when (isOptional)
        {
            Log.Exception(exception, GetType().Name);
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            Failure = exception;
            onComplete?.Invoke(ExecutionResult.Error);
            throw;
        }

        ReleaseAndComplete();
    }
}

/// <summary>An action as a command.</summary>
public sealed class LambdaExecutionCommand(Action action) : ExecutableCommand
{
    protected override void ExecuteInternal() => action();
}
