namespace Keystave.Commands;

/// <summary>
/// A command that is complete when its body returns, unless the body calls <see cref="Retain"/>: then it is complete when
/// <see cref="ReleaseAndComplete"/> is called.
/// </summary>
public abstract class ExecutableCommand : IExecutableCommand
{
    private bool retained;
    private Action<ExecutionResult>? onComplete;

    public void Execute(Action<ExecutionResult> onComplete)
    {
        ExecuteInternal();
        if (retained)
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
}
