namespace Keystave.Commands;

/// <summary>An action as a command.</summary>
public sealed class LambdaExecutionCommand(Action action) : ExecutableCommand
{
    protected override void ExecuteInternal() => action();
}
