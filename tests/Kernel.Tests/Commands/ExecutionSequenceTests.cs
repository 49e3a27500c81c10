/*
 * Checks how the executor runs a chain of commands: their order, their services, and what a
 * failure or a stop does to the steps behind it. The small commands at the end of the class let a
 * test decide when and how a step finishes. The steps that follow run inside that same call, so
 * the list done, which records what ran, can be checked right after it.
 */
using Keystave.Commands;
using Keystave.Injection;

namespace Keystave.Tests.Commands;

public class ExecutionSequenceTests
{
    private readonly List<string> done = [];
    private readonly TestApp app = new TestApp().Start();
    private readonly IExecutor executor;

    public ExecutionSequenceTests() => executor = app.Resolve<IExecutor>();

    [Fact]
    public void Each_step_waits_for_the_one_before_and_gets_its_services_when_its_turn_comes()
    {
        var slow = new SlowCommand();
        var next = new NeedyCommand();

        executor.Execute(() => done.Add("first")).AndThen(slow).AndThen(next).AndThen<NeedyCommand>().AndThen(() => done.Add("last"));
        Assert.Equal(["first"], done);
        // This command has been queued but is still behind the slow one, so it must not have been
        // given its service yet.
        Assert.Null(next.Ticks);

        slow.Finish();
        // Finishing twice must not push the sequence on twice; otherwise steps could be skipped or
        // repeated.
        slow.Finish();
        Assert.Equal(["first", "last"], done);
        Assert.NotNull(next.Ticks);
    }

    [Theory]
    [InlineData(ExecutionResult.Aborted)]
    [InlineData(ExecutionResult.Error)]
    public void Any_other_result_ends_the_sequence_for_good(ExecutionResult result)
    {
        var failing = new FailingCommand();
        IExecutionSequence sequence = executor.Execute(failing).AndThen(() => done.Add("queued"));

        failing.Report!(result);
        // A step added after the end must be dropped just like the one that was already queued.
        sequence.AndThen(() => done.Add("late"));

        Assert.Empty(done);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_failed_work_the_sequence_goes_on_only_if_the_player_can_do_without_it(bool isOptional)
    {
        executor.Execute(new FailingWork(isOptional)).AndThen(() => done.Add("next"));
        // One entry is expected for optional work and none for necessary work, so both rows share
        // this line.
        Assert.Equal(isOptional, done.Count == 1);
    }

    [Fact]
    public async Task Whoever_waits_for_the_end_learns_what_became_of_it()
    {
        var slow = new SlowCommand();
        Task end = executor.Execute(slow).AndThen(() => done.Add("next")).WhenDone();
        Assert.False(end.IsCompleted);
        slow.Finish();
        Assert.True(end.IsCompletedSuccessfully);

        var late = new SlowCommand();
        Task failed = executor.Execute(late).AndThen(() => throw new InvalidOperationException("This step fails.")).WhenDone();
        // The exception leaves through the call that set the step off, and the task from WhenDone
        // carries it as well.
        Assert.Throws<InvalidOperationException>(late.Finish);
        await Assert.ThrowsAsync<InvalidOperationException>(() => failed);
        await Assert.ThrowsAsync<InvalidOperationException>(() => executor.Execute(new FailingWork(isOptional: false)).WhenDone());

        var stopped = new SlowCommand();
        IExecutionSequence sequence = executor.Execute(stopped).AndThen(() => done.Add("never"));
        Task left = sequence.WhenDone();
        sequence.Stop();
        // The running command still completes after the stop, but "never" must not follow, and
        // whoever waits sees a cancellation rather than a success.
        stopped.Finish();
        await Assert.ThrowsAsync<OperationCanceledException>(() => left);
        Assert.Equal(["next"], done);
    }

    [Fact]
    public void Standalone_objects_are_created_with_their_services_and_kept()
    {
        executor.Execute<InstallStandaloneObjectsCommand>();
        // Single expects Watcher to be the only standalone object in the app.
        Assert.NotNull(Assert.IsType<Watcher>(Assert.Single(app.Resolve<StandaloneObjects>())).Ticks);
    }

    [Standalone]
    private sealed class Watcher(ITickProvider ticks)
    {
        public ITickProvider Ticks => ticks;
    }

    private sealed class SlowCommand : ExecutableCommand
    {
        public void Finish() => ReleaseAndComplete();

        /// <summary>
        /// Keeps the command open after this method returns; the sequence stands still until Finish
        /// releases it.
        /// </summary>
        protected override void ExecuteInternal() => Retain();
    }

    private sealed class NeedyCommand : ExecutableCommand
    {
        [Inject]
        public ITickProvider? Ticks { get; private set; }

        /// <summary>
        /// Throws if the command is run before its service is set, so a late injection fails the
        /// test.
        /// </summary>
        protected override void ExecuteInternal() => ArgumentNullException.ThrowIfNull(Ticks);
    }

    private sealed class FailingWork(bool isOptional) : ExecutableCommand
    {
        /// <summary>
        /// The task has already failed when it is handed over, so the outcome is there without
        /// waiting.
        /// </summary>
        protected override void ExecuteInternal() =>
            CompleteAfter(Task.FromException(new InvalidOperationException("This work fails.")), isOptional);
    }

    /// <summary>
    /// Implements the interface directly and only stores the callback, so a test can report any
    /// result it likes.
    /// </summary>
    private sealed class FailingCommand : IExecutableCommand
    {
        public Action<ExecutionResult>? Report { get; private set; }

        public void Execute(Action<ExecutionResult> onComplete) => Report = onComplete;
    }
}
