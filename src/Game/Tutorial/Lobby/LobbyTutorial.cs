using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Meta.Progression;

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

    public virtual bool ShowsPlaceOffline => false;

    /// <summary>A finger leads the player to a button as soon as it is there, and nothing else can be touched until it is pressed.</summary>
    /// <param name="delay">So long the player looks at what has just happened.</param>
    protected ScriptableTutorialStep AddTap(string description, string id, string anchorId, bool isTechnical = false, float delay = 0.35f)
    {
        AddStep("Wait for " + anchorId, "wait", isTechnical: true)
            .WithWindow<BlockInteractionWindow>(manualClose: true)
            .WithAction(new WaitForTutorialAnchor(anchorId))
            .WithDelay(delay)
            .CloseWindow<BlockInteractionWindow>();
        return AddStep(description, id, isTechnical).Tap(anchorId);
    }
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
        .WithAction(new LockScrollAction(anchorId))
        .WithFocusOnAnchor(anchorId)
        .WithFingerPointingAtAnchor(anchorId, delay: 0.2f)
        .WithButtonClick(anchorId);

    /// <summary>Shows all that belongs to a feature.</summary>
    public static void ShowFeature(this SceneHost scenes, string feature)
    {
        foreach (BaseMetaFeatureView view in scenes.FindViewsOf(feature))
        {
            view.UpdateView(true);
        }
    }
}
