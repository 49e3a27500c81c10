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

/// <summary>On a view whose place a tutorial introduces: until then it looks locked, although the feature is open already.</summary>
public interface ITutorialMetaFeature;

public static class FeatureViews
{
    /// <summary>What the tutorials of these features introduce, also if it can't be seen.</summary>
    public static IEnumerable<BaseMetaFeatureView> FindViewsOf(this SceneHost scenes, params IEnumerable<string> features) => scenes
        .All<BaseMetaFeatureView>(includeInactive: true)
        .Where(view => view is ITutorialMetaFeature && view.Features.Intersect(features).Any());
}

/// <summary>The place of a feature, where the tutorial leads and its picture flies: nobody sees it before the feature is unlocked.</summary>
public sealed class FeatureAnchor(string feature) : BaseMetaFeatureView(feature), ITutorialMetaFeature
{
    public override void UpdateView(bool isUnlocked) => Object.Active = isUnlocked;
}

/// <summary>On what nobody needs before the feature is unlocked. It waits for no tutorial.</summary>
public sealed class HideByFeature(string feature) : BaseMetaFeatureView(feature)
{
    public override void UpdateView(bool isUnlocked) => Object.Active = isUnlocked;
}

/// <summary>On what several features share: it is there for any of them.</summary>
public sealed class ShowByAnyFeature(params IReadOnlyList<string> features) : BaseMetaFeatureView(features), ITutorialMetaFeature
{
    public override void UpdateView(bool isUnlocked) => Object.Active = isUnlocked;
}

/// <summary>On a button that can't be pressed before the feature is unlocked.</summary>
public sealed class BlockButtonByFeature(string feature) : BaseMetaFeatureView(feature), ITutorialMetaFeature
{
    public override void UpdateView(bool isUnlocked) => ((Button)Object).Interactable = isUnlocked;
}

/// <summary>Shows one thing before the feature is unlocked, and another one from then on.</summary>
public sealed class SwitchByFeature(string feature, Element unlocked, Element locked) : BaseMetaFeatureView(feature), ITutorialMetaFeature
{
    public override void UpdateView(bool isUnlocked)
    {
        unlocked.Active = isUnlocked;
        locked.Active = !isUnlocked;
    }
}
