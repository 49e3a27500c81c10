using Brightloom.Engine.Ui.Controls;

namespace Brightloom.Vantra.Meta.Features;

/// <summary>On what belongs to features of the lobby: follows whether one of them is unlocked.</summary>
/// <param name="features">Their ids.</param>
public abstract class BaseMetaFeatureView(params IReadOnlyList<string> features) : Component
{
    public IReadOnlyList<string> Features { get; } = features;

    [Inject]
    private IMetaFeatureSet FeatureSet { get; set; } = null!;

    [Inject]
    private IMetaFeaturesEventEmitter Events { get; set; } = null!;

    [Inject]
    private IEpisodesProgressionEventsEmitter Progress { get; set; } = null!;

    /// <summary>Whoever introduces a feature to the player may call it as well, until the next change.</summary>
    public abstract void UpdateView(bool isUnlocked);

    protected override void OnCreated()
    {
        Progress.StagesProgressionChanged += OnProgress;
        Events.Refresh += OnFeatureChanged;
        Refresh();
    }

    protected override void OnDestroyed()
    {
        Progress.StagesProgressionChanged -= OnProgress;
        Events.Refresh -= OnFeatureChanged;
    }

    private void OnProgress(int lastOpenedEpisode) => Refresh();

    private void OnFeatureChanged(string feature)
    {
        if (Features.Contains(feature))
        {
            Refresh();
        }
    }

    private void Refresh() => UpdateView(Features.Any(FeatureSet.IsUnlocked));
}

/// <summary>Nobody sees its object before the feature is unlocked. What several features share is there for any of them.</summary>
public sealed class FeatureAnchor(params IReadOnlyList<string> features) : BaseMetaFeatureView(features)
{
    public override void UpdateView(bool isUnlocked) => Object.Active = isUnlocked;
}

/// <summary>On a button that can't be pressed before the feature is unlocked.</summary>
public sealed class BlockButtonByFeature(string feature) : BaseMetaFeatureView(feature)
{
    public override void UpdateView(bool isUnlocked) => ((Button)Object).Interactable = isUnlocked;
}

/// <summary>On the way to a place that is closed before the feature is unlocked.</summary>
/// <param name="padlock">Lies on it until then.</param>
/// <param name="marks">Only seen from then on.</param>
public sealed class PadlockOfFeature(string feature, Element padlock, Element marks) : BaseMetaFeatureView(feature)
{
    public override void UpdateView(bool isUnlocked)
    {
        padlock.Active = !isUnlocked;
        marks.Active = isUnlocked;
    }
}
