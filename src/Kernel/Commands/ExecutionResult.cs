namespace Keystave.Commands;

/// <summary>How a command ended; a sequence goes on only after <see cref="Complete"/>.</summary>
public enum ExecutionResult
{
    Complete,
    Error,
    Aborted,
}
