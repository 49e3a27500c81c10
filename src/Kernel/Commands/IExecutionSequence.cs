namespace Keystave.Commands;

/// <summary>
/// Commands one after another. Each starts when the one before it has completed; any other result, an exception or a
/// command that never reports ends the sequence for good.
/// </summary>
public interface IExecutionSequence
{
    /// <summary>Appends a command that is created, with its services, when its turn comes.</summary>
    IExecutionSequence AndThen<T>()
        where T : IExecutableCommand;

    IExecutionSequence AndThen(Action action);

    /// <summary>Appends a command whose members are filled when its turn comes.</summary>
    IExecutionSequence AndThen<T>(T command)
        where T : IExecutableCommand;
}
