using Brightloom.Framework.Tutorial;
using Brightloom.Framework.Tutorial.Actions;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Posters;
using Brightloom.Vantra.Stage;

namespace Brightloom.Vantra.Tutorial;

/// <summary>The first time that the hero falls and the player has a coin for it, they see how he comes back.</summary>
[Tutorial]
internal sealed class RevivalTutorial : ScriptableTutorial, IEpisodeTutorial
{
    public RevivalTutorial(IWindowEventsEmitter windows, IRevival revival) => windows.WindowOpening += window =>
    {
        // Nobody is led to spend gems.
        if (window is RevivalWindow && revival.HasEnoughCoinsToRevive(1))
        {
            TutorialTriggered.Raise(this);
        }
    };

    public event Action<ITutorial>? TutorialTriggered;

    public override string Id => "revival";

    public override string AnalyticsId => "intro_tutorial";

    public override bool ExecuteOnce => true;

    protected override void PrepareSteps()
    {
        AddStep("Wait for window", "wait_for_window", isTechnical: true)
            .WaitForWindowOpened<RevivalWindow>();
        AddStep("Revival button", "revival")
            .WithFingerPointingAtAnchor("revival_continue", delay: 0.2f, rotation: -80)

            // They may rather watch a poster for it, or let him rest.
            .WhenAny(new WaitForWindowAction<PosterWindow>(WindowMoment.Opening), new WaitForWindowAction<RevivalWindow>(WindowMoment.Closing));
    }
}
