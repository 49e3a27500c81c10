using Keystave.Injection;

namespace Keystave.Commands;

/// <summary>Starts commands; append what follows to the sequence it gives back.</summary>
public interface IExecutor
{
    IExecutionSequence Execute<T>()
        where T : IExecutableCommand;

    IExecutionSequence Execute(IExecutableCommand command);

    IExecutionSequence Execute(Action action);
}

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

/// <inheritdoc cref="IExecutor"/>
internal sealed class Executor(ILazyGetter<IInstanceProvider> instanceProvider, ILazyGetter<IInjector> injector) : IExecutor
{
    public IExecutionSequence Execute<T>()
        where T : IExecutableCommand =>
        new ExecutionSequence(instanceProvider.Value.GetInstance<T>(), instanceProvider, injector);

    public IExecutionSequence Execute(IExecutableCommand command)
    {
        injector.Value.InjectTo(command);
        return new ExecutionSequence(command, instanceProvider, injector);
    }

    public IExecutionSequence Execute(Action action) => Execute(new LambdaExecutionCommand(action));
}

/// <inheritdoc cref="IExecutionSequence"/>
internal sealed class ExecutionSequence : IExecutionSequence
{
    private readonly ILazyGetter<IInstanceProvider> instanceProvider;
    private readonly ILazyGetter<IInjector> injector;
    private readonly Queue<Func<IExecutableCommand>> queue = [];

    /// <summary>Stays after a failure, so that nothing starts any more.</summary>
    private IExecutableCommand? current;

    public ExecutionSequence(IExecutableCommand first, ILazyGetter<IInstanceProvider> instanceProvider, ILazyGetter<IInjector> injector)
    {
        this.instanceProvider = instanceProvider;
        this.injector = injector;
        current = first;
        current.Execute(OnComplete);
    }

    public IExecutionSequence AndThen<T>()
        where T : IExecutableCommand => Append(() => instanceProvider.Value.GetInstance<T>());

    public IExecutionSequence AndThen(Action action) => AndThen(new LambdaExecutionCommand(action));

    public IExecutionSequence AndThen<T>(T command)
        where T : IExecutableCommand => Append(() =>
        {
            injector.Value.InjectTo(command);
            return command;
        });

    private ExecutionSequence Append(Func<IExecutableCommand> step)
    {
        queue.Enqueue(step);
        TryStartNext();
        return this;
    }

    private void OnComplete(ExecutionResult result)
    {
        switch (result)
        {
            case ExecutionResult.Complete:
                current = null;
                TryStartNext();
                break;
            case ExecutionResult.Error or ExecutionResult.Aborted:
                queue.Clear();
                break;
        }
    }

    private void TryStartNext()
    {
        if (current is null && queue.TryPeek(out Func<IExecutableCommand>? next))
        {
            // A step that can't be created stays first in line.
            current = next();
            queue.Dequeue();
            current.Execute(OnComplete);
        }
    }
}
