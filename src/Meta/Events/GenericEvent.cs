using Brightloom.Vantra.Meta.Economy.Store;

namespace Brightloom.Vantra.Meta.Events;

/// <summary>An event that is made of features: <c>{ "type": "Generic", "Id": ..., "Features": [...] }</c></summary>
[EventConfig("Generic")]
public sealed class GenericEventConfig : EventConfig
{
    /// <summary>A feature that this version doesn't know is null.</summary>
    public List<EventFeatureConfig?> Features { get; init; } = [];

    public override IEvent CreateEvent() => new GenericEvent(this);
}

/// <summary>What the features of an event remember.</summary>
[EventState("Generic")]
public sealed class GenericEventState : IEventState
{
    public string Id { get; set; } = "";

    /// <summary>One that this version doesn't know is null.</summary>
    public List<IEventFeatureState?> Features { get; set; } = [];
}

/// <summary>Does what its features do. One that fails doesn't keep the others from it.</summary>
public sealed class GenericEvent(GenericEventConfig config) : EventWithState<GenericEventConfig, GenericEventState>(config), IEventWithStoreItems
{
    private readonly List<IEventFeature> features = [];

    public IReadOnlyList<IEventFeature> Features => features;

    public IEnumerable<StoreItem> GetStoreItems() => features.OfType<IEventFeatureWithStoreItems>().SelectMany(feature => feature.GetStoreItems());

    protected override void ActivateInternal() => ForEachFeature(feature => feature.Activate());

    protected override void DeactivateInternal() => ForEachFeature(feature => feature.Deactivate());

    protected override GenericEventState GetStateInternal() => new()
    {
        Id = Id,
        Features = [.. features.OfType<IEventFeatureWithState>().Select(feature => feature.GetState())],
    };

    /// <summary>States have the order of the features, so several of one kind get back their own.</summary>
    protected override void RestoreInternal(GenericEventState state)
    {
        List<IEventFeatureState> states = [.. state.Features.OfType<IEventFeatureState>()];
        ForEachFeature(feature =>
        {
            if (feature is IEventFeatureWithState remembering && states.Find(remembering.CanRestore) is { } own)
            {
                states.Remove(own);
                remembering.RestoreState(own);
            }
        });
    }

    [Inject]
    private void CreateFeatures(IInjector injector)
    {
        foreach (EventFeatureConfig? planned in Config.Features)
        {
            Safely.Run(() => features.Add(Create(planned, injector)), $"Event {Id}");
        }
    }

    private IEventFeature Create(EventFeatureConfig? planned, IInjector injector)
    {
        if (planned is null)
        {
            throw new KeystaveException("This version doesn't know one of its features.");
        }

        IEventFeature feature = planned.CreateFeature();
        injector.InjectTo(feature);
        feature.Initialize(this);
        return feature;
    }

    private void ForEachFeature(Action<IEventFeature> action)
    {
        foreach (IEventFeature feature in features)
        {
            Safely.Run(() => action(feature), $"{feature.GetType().Name} of the event {Id}");
        }
    }
}
