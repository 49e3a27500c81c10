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

    /// <summary>Over when everything appended so far has completed; fails with the error that ends the sequence before.</summary>
    Task WhenDone();

    /// <summary>What hasn't begun never will; whoever waits for it is cancelled.</summary>
    void Stop();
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
    private IExecutableCommand? current;

    /// <summary>Why nothing starts any more.</summary>
    private Exception? end;

    private event Action<Exception>? Ended;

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

    public Task WhenDone()
    {
        var done = new TaskCompletionSource();
        if (end is not null)
        {
            done.SetException(end);
        }
        else
        {
            Ended += reason => done.TrySetException(reason);
            AndThen(() => done.SetResult());
        }

        return done.Task;
    }

    public void Stop() => End(new OperationCanceledException());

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
            case ExecutionResult.Error:
                End((current as ExecutableCommand)?.Failure ?? new InvalidOperationException($"{current} failed."));
                break;
            case ExecutionResult.Aborted:
                Stop();
                break;
        }
    }

    private void TryStartNext()
    {
        if (current is null && end is null && queue.TryDequeue(out Func<IExecutableCommand>? next))
        {
            try
            {
                current = next();
                current.Execute(OnComplete);
            }
            catch (Exception exception)
            {
                End(exception);
                throw;
            }
        }
    }

    private void End(Exception reason)
    {
        if (end is null)
        {
            end = reason;
            queue.Clear();
            Ended?.Invoke(reason);
        }
    }
}
