namespace Keystave.Commands;

/// <summary>A piece of work that may take a while. Most derive from <see cref="ExecutableCommand"/>, which always completes.</summary>
public interface IExecutableCommand
{
    /// <summary>Does the work and reports its result exactly once, now or later.</summary>
    void Execute(Action<ExecutionResult> onComplete);
}
