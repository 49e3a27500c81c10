using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Meta.Features;

namespace Brightloom.Vantra.Tutorial.Lobby;

/// <summary>Base of what introduces a place of the lobby, once.</summary>
/// <param name="feature">Of the place; the save knows the tutorial by the same id.</param>
internal abstract class LobbyTutorial(string feature) : ScriptableTutorial, ILobbyTutorial
{
    public override string Id => feature;

    public override string AnalyticsId => "meta_tutorial";

    public override bool ExecuteOnce => true;

    public string Feature => feature;

    public virtual bool RequireConnection => false;
}

[Tutorial]
internal sealed class TaskHubTutorial() : LobbyTutorial("tasks")
{
    public override Priority Priority => Priority.Highest;

    protected override void PrepareSteps() => AddStep("Watch unlocked", "task_hub_unlocked").Announce(Feature);
}

/// <summary>What tutorials of the lobby say again and again.</summary>
internal static class LobbyStepExtensions
{
    /// <summary>Shows the player the new place, which is there from then on.</summary>
    public static ScriptableTutorialStep Announce(this ScriptableTutorialStep step, string feature) => step
        .WithWindow(new NewFeatureUnlockedWindow.Options(feature))
        .WithAction(new EnableFeatureAnchorAction(feature));

    /// <summary>A finger leads the player to a button, and nothing else can be touched until it is pressed.</summary>
    public static ScriptableTutorialStep Tap(this ScriptableTutorialStep step, string anchorId) => step
        .WithFocusOnAnchor(anchorId)
        .WithFingerPointingAtAnchor(anchorId, delay: 0.2f)
        .WithButtonClick(anchorId);

    /// <summary>Shows all that belongs to a feature.</summary>
    public static void ShowFeature(this SceneHost scenes, string feature)
    {
        foreach (BaseMetaFeatureView view in scenes.All<BaseMetaFeatureView>(includeInactive: true).Where(view => view.Features.Contains(feature)))
        {
            view.UpdateView(true);
        }
    }
}

/// <summary>The place of a feature is there.</summary>
internal sealed class EnableFeatureAnchorAction(string feature) : ScriptableTutorialAction
{
    [Inject]
    private SceneHost Scenes { get; set; } = null!;

    protected override Task ExecuteInternal()
    {
        Scenes.ShowFeature(feature);
        return Task.CompletedTask;
    }
}
