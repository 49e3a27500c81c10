/*
 * Subscribes in its constructor to tutorial and intro events and turns them into analytics.
 * Finished steps and the watched intro video both go through ReportStep, while a finished tutorial
 * updates a user property.
 */
using System.Globalization;
using Brightloom.Framework.Analytics;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Flow.Intro;
using Brightloom.Vantra.Meta.Progression;

namespace Brightloom.Vantra.Tutorial;

/// <summary>Reports how far new players get. Their steps are numbered through all tutorials.</summary>
[AnalyticsEventRouter]
internal sealed class TutorialAnalyticsRouter : BaseAnalyticsEventRouter
{
    public TutorialAnalyticsRouter(
        ITutorialEventsEmitter tutorials, IIntroEventEmitter intro, ITutorialStepProvider steps, ICurrentEpisodeProvider episodes)
    {
        tutorials.TutorialStepFinished += (tutorial, step) =>
        {
            // Technical steps carry a marker in Order instead of a position, so a sum with it
            // would be no step number.
            if (step.Order != ITutorialStep.Technical)
            {
                // With 5 in StepsCompleted and an Order of 2, step_num is 7.
                ReportStep(tutorial.AnalyticsId, step.Id, steps.StepsCompleted + step.Order);
            }
        };
        intro.IntroVideoViewed += seconds =>
            ReportStep("intro_tutorial", "intro_video_viewed", 0, ("choosen_variant", seconds.ToString(CultureInfo.InvariantCulture)));
        tutorials.TutorialFinished += _ => Report(() => Analytics.SetUserProperty("lvl_episode", episodes.LastOpenedEpisode.Number));
    }

    private void ReportStep(string category, string screen, int number, params ReadOnlySpan<(string Key, object? Value)> more)
    {
        var parameters = new Dictionary<string, object?> { ["category"] = category, ["screen_name"] = screen, ["step_num"] = number };
        // The lambda below can't capture a span, so its pairs are copied first; a repeated key
        // overwrites.
        foreach ((string key, object? value) in more)
        {
            parameters[key] = value;
        }

        Report(() => Analytics.TrackGameEvent("tutorial_step", parameters));
    }
}
