namespace Brightloom.Vantra.App.Launch;

/// <summary>
/// Runs a command and tells <see cref="LaunchProgress"/> about it. A command that throws never reports, so the steps after
/// it never run.
/// </summary>
internal sealed class LaunchStep<T>(LaunchProgress progress) : IExecutableCommand
    where T : IExecutableCommand
{
    [Inject]
    private IInstanceProvider Instances { get; set; } = null!;

    public void Execute(Action<ExecutionResult> onComplete)
    {
        progress.Begin(typeof(T).Name);
        try
        {
            T command = Instances.GetInstance<T>();
            progress.Follow(command);
            command.Execute(result =>
            {
                progress.End(typeof(T).Name);
                onComplete(result);
            });
        }
        catch (Exception exception)
        {
            progress.Fail(exception);
        }
    }
}
