/*
 * Offers tutorial actions that run given code, wait for the first of several others, or wait by
 * means of Waits. WaitAnyAction passes beginning, ending and cancelling on to its inner actions,
 * so these follow its own life.
 */
using Brightloom.Engine.Tasks;
using Keystave.Injection;
using Keystave.Scenes;

namespace Brightloom.Framework.Tutorial.Actions;

/// <summary>Any piece of code as an action.</summary>
public sealed class LambdaTutorialAction(Func<Task> action) : ScriptableTutorialAction
{
    protected override Task ExecuteInternal() => action();
}

/// <summary>Over with the first of several actions, which ends the others.</summary>
public sealed class WaitAnyAction(params IReadOnlyList<ScriptableTutorialAction> actions) : ScriptableTutorialAction
{
    internal override void Begin(SceneContexts services)
    {
        base.Begin(services);
        foreach (ScriptableTutorialAction action in actions)
        {
            action.Begin(services);
        }
    }

    protected override async Task ExecuteInternal()
    {
        // Select starts every action before the wait; WhenAny itself doesn't throw if the first to
        // finish has failed.
        Task first = await Task.WhenAny(actions.Select(action => action.Execute()));
        // Comes before the await below, so the others are ended even when the first one failed.
        Each(action => action.End());
        // Already finished; awaiting it passes on its failure or cancellation.
        await first;
    }

    protected override void OnStepEnd() => Each(action => action.End());

    protected override void OnCanceled() => Each(action => action.Abandon());

    private void Each(Action<ScriptableTutorialAction> act)
    {
        foreach (ScriptableTutorialAction action in actions)
        {
            act(action);
        }
    }
}

/// <summary>Waits for frames, seconds or a condition.</summary>
public sealed class WaitAction(Func<Waits, Task> wait) : ScriptableTutorialAction
{
    [Inject]
    private Waits Waits { get; set; } = null!;

    protected override Task ExecuteInternal() => wait(Waits);
}
