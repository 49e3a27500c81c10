using Keystave.Injection;

namespace Keystave.Commands;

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
