/*
 * Switches its object on or off by whether one feature is unlocked. It sets the state on creation,
 * then again when episode progress changes or an event names this feature, and drops both
 * subscriptions when destroyed.
 */
namespace Brightloom.Vantra.Meta.Features;

/// <summary>On what belongs to a feature of the lobby: nobody sees it before the feature is unlocked.</summary>
/// <param name="feature">Its id.</param>
public sealed class FeatureAnchor(string feature) : Component
{
    [Inject]
    private IMetaFeatureSet Features { get; set; } = null!;

    [Inject]
    private IMetaFeaturesEventEmitter Events { get; set; } = null!;

    [Inject]
    private IEpisodesProgressionEventsEmitter Progress { get; set; } = null!;

    protected override void OnCreated()
    {
        // Refresh is overloaded: the event's delegate type picks the int version here and the
        // string version for the next subscription.
        Progress.StagesProgressionChanged += Refresh;
        Events.Refresh += Refresh;
        UpdateView();
    }

    protected override void OnDestroyed()
    {
        Progress.StagesProgressionChanged -= Refresh;
        Events.Refresh -= Refresh;
    }

    private void Refresh(int lastOpenedEpisode) => UpdateView();

    private void Refresh(string changedFeature)
    {
        if (changedFeature == feature)
        {
            UpdateView();
        }
    }

    private void UpdateView() => Object.Active = Features.IsUnlocked(feature);
}
