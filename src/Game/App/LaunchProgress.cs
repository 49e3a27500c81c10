namespace Brightloom.Vantra.App;

/// <summary>How far the launch has come, for whoever shows, measures or guards it.</summary>
public sealed class LaunchProgress(AppLife app)
{
    private Exception? failure;
    private ExecutableCommand? command;

    /// <summary>The command that runs now or failed; null before the first and after the last.</summary>
    public string? Step { get; private set; }

    public int Steps { get; private set; }

    public int StepsDone { get; private set; }

    /// <summary>What stopped the launch.</summary>
    public Exception? Failure => failure ?? command?.Failure;

    /// <summary>A step of the launch: the command is created, with its services, when its turn comes.</summary>
    public IExecutableCommand Watch<T>()
        where T : IExecutableCommand
    {
        Steps++;
        return new LaunchStep<T>(this);
    }

    internal void Begin(string step) => Step = step;

    /// <summary>The work of a step may fail long after it has begun.</summary>
    internal void Follow(IExecutableCommand begun) => command = begun as ExecutableCommand;

    internal void End(string step)
    {
        StepsDone++;
        Step = null;
        app.Reach(step);
    }

    internal void Fail(Exception exception)
    {
        failure = exception;
        Log.Exception(exception, $"The launch stops at {Step}");
    }
}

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
                if (result == ExecutionResult.Complete)
                {
                    progress.End(typeof(T).Name);
                }

                onComplete(result);
            });
        }
        catch (Exception exception)
        {
            progress.Fail(exception);
        }
    }
}
