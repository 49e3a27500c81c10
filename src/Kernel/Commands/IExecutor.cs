namespace Keystave.Commands;

/// <summary>Starts commands; append what follows to the sequence it gives back.</summary>
public interface IExecutor
{
    IExecutionSequence Execute<T>()
        where T : IExecutableCommand;

    IExecutionSequence Execute(IExecutableCommand command);

    IExecutionSequence Execute(Action action);
}
