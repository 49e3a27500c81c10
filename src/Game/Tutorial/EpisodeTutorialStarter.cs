/*
 * Listens to the tutorials due for a run and performs each when it raises its event, from the
 * start of the stage to its exit.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Battle.Rules.Run;

namespace Brightloom.Vantra.Tutorial;

/// <summary>Starts the tutorials of a run when their moment comes, each at most once a run.</summary>
internal sealed class EpisodeTutorialStarter(ITutor tutor, DueTutorials due) : IStageStartedListener, IStageEndPostProcessor
{
    private IReadOnlyList<IEpisodeTutorial> tutorials = [];

    public Task OnStageStarted()
    {
        // Clears handlers of a run that started but never reported its exit; otherwise a tutorial
        // could start twice.
        Forget();
        tutorials = due.ForRun;
        foreach (IEpisodeTutorial tutorial in tutorials)
        {
            tutorial.TutorialTriggered += Start;
        }

        return Task.CompletedTask;
    }

    public Task OnStageExited(StageEndReason reason)
    {
        Forget();
        return Task.CompletedTask;
    }

    private void Forget()
    {
        // Some may have been removed by Start already; removing a handler again does nothing.
        foreach (IEpisodeTutorial tutorial in tutorials)
        {
            tutorial.TutorialTriggered -= Start;
        }
    }

    private void Start(ITutorial tutorial)
    {
        ((IEpisodeTutorial)tutorial).TutorialTriggered -= Start;
        tutor.Perform(tutorial).Forget();
    }
}
