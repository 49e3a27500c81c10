using Brightloom.Engine.Tasks;
using Keystave.Injection;
using Keystave.Modules;
using Keystave.Scenes;

namespace Brightloom.Framework.Tutorial;

/// <summary>
/// Base of the tutorials that are written in code, as a list of steps: <see cref="PrepareSteps"/> says what each of them
/// shows and waits for, with the helpers of <see cref="BasicScriptableTutorialStepExtensions"/>.
/// </summary>
public abstract class ScriptableTutorial : ITutorial
{
    private readonly List<ScriptableTutorialStep> steps = [];
    private CancellationTokenSource source = new();
    private ScriptableTutorialStep? abort;

    public event Action<ITutorial, ITutorialStep>? StepFinished;

    public abstract string Id { get; }

    public abstract string AnalyticsId { get; }

    public virtual Priority Priority => Priority.Simple;

    public virtual bool ExecuteOnce => false;

    public virtual bool BlocksSave => false;

    public virtual bool WithReward => false;

    public int StepsCount => steps.Count(step => !step.IsTechnical);

    [Inject]
    private SceneContexts Services { get; set; } = null!;

    /// <summary>Takes the player through all steps. Whatever ends it early, nothing that it has begun is left behind.</summary>
    public async Task ExecuteSteps()
    {
        source = new CancellationTokenSource();
        steps.Clear();
        abort = null;
        PrepareSteps();
        int begun = 0;
        try
        {
            BreakOffAfter(abort, source).Forget();
            while (begun < steps.Count)
            {
                ScriptableTutorialStep step = steps[begun++];
                await step.Execute(Services, source.Token);
                source.Token.ThrowIfCancellationRequested();
                StepFinished.Raise(this, step);
            }
        }
        catch
        {
            steps[..begun].ForEach(step => step.Abandon());
            throw;
        }
        finally
        {
            // Nobody waits for the reason to break off any more.
            source.Cancel();
        }
    }

    /// <summary>Builds the steps; called at the beginning of each run.</summary>
    protected abstract void PrepareSteps();

    /// <param name="isTechnical">It only prepares or waits, and doesn't count for the player.</param>
    protected ScriptableTutorialStep AddStep(string description, string id, bool isTechnical = false)
    {
        var step = new ScriptableTutorialStep(description, id, isTechnical ? ITutorialStep.Technical : StepsCount + 1);
        steps.Add(step);
        return step;
    }

    /// <summary>Breaks the run off as soon as this action has ended.</summary>
    protected void WithAbort(ScriptableTutorialAction abortAction) =>
        abort = new ScriptableTutorialStep("Abort", "abort", ITutorialStep.Technical).WithAction(abortAction);

    private async Task BreakOffAfter(ScriptableTutorialStep? reason, CancellationTokenSource run)
    {
        if (reason is not null && await reason.Execute(Services, run.Token).OrEnd())
        {
            run.Cancel();
        }
    }
}

/// <summary>What happens in one step: actions, one after the other or all at once.</summary>
public sealed class ScriptableTutorialStep(
    string description, string id, int order = ITutorialStep.Technical, params IEnumerable<ScriptableTutorialAction> actions) : ITutorialStep
{
    private readonly List<ScriptableTutorialAction> actions = [.. actions];
    private bool parallelExecution;

    public string Description { get; } = description;

    public string Id { get; } = id;

    public int Order { get; } = order;

    public bool IsTechnical => Order == ITutorialStep.Technical;

    public ScriptableTutorialStep WithAction(ScriptableTutorialAction action)
    {
        actions.Add(action);
        return this;
    }

    /// <summary>All actions run at once, and the step waits for the slowest.</summary>
    public ScriptableTutorialStep InParallel()
    {
        parallelExecution = true;
        return this;
    }

    /// <summary>One action after the other, as steps begin.</summary>
    public ScriptableTutorialStep InSequence()
    {
        parallelExecution = false;
        return this;
    }

    /// <param name="services">Its actions get those of the scene that the player is in when the step begins.</param>
    internal async Task Execute(SceneContexts services, CancellationToken cancellation)
    {
        int begun = 0;
        try
        {
            while (begun < actions.Count)
            {
                actions[begun++].Begin(services);
            }

            if (parallelExecution)
            {
                for (List<Task> running = actions.ConvertAll(action => action.Execute()); running.Count > 0;)
                {
                    // One that fails ends the step at once: the others may wait for what it should have done.
                    Task done = await Task.WhenAny(running).WaitAsync(cancellation);
                    await done;
                    running.Remove(done);
                }

                return;
            }

            foreach (ScriptableTutorialAction action in actions)
            {
                await action.Execute().WaitAsync(cancellation);
            }
        }
        finally
        {
            // An arrow or a blocked button that stayed would be in the player's way for good.
            actions[..begun].ForEach(action => action.End());
        }
    }

    /// <summary>The run was broken off here or later.</summary>
    internal void Abandon() => actions.ForEach(action => action.Abandon());
}

/// <summary>Plays tutorials that are written in code.</summary>
[TutorialRunner]
internal sealed class ScriptableTutorialRunner : TutorialRunner<ScriptableTutorial>
{
    protected override Task RunInternal(ScriptableTutorial tutorial) => tutorial.ExecuteSteps();
}
