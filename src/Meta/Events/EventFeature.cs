using Brightloom.Vantra.Meta.Economy.Store;
using Keystave.Json;

namespace Brightloom.Vantra.Meta.Events;

/// <summary>What an event changes in the game while it goes on. Derive from <see cref="EventFeature{TConfig}"/>.</summary>
public interface IEventFeature
{
    /// <summary>Called once, before anything else.</summary>
    void Initialize(GenericEvent genericEvent);

    void Activate();

    /// <summary>Everything is as before again.</summary>
    void Deactivate();
}

/// <summary>
/// A feature as the plan describes it. Give the class an <see cref="EventFeatureConfigAttribute"/>, and events can have it:
/// <c>{ "type": "shop.modification", ... }</c>
/// </summary>
public abstract class EventFeatureConfig
{
    public string FeatureId { get; init; } = "";

    /// <summary>It gets its services afterwards.</summary>
    public abstract IEventFeature CreateFeature();
}

public sealed class EventFeatureConfigAttribute(string id) : IdAttribute(id);

/// <inheritdoc cref="IEventFeature"/>
public abstract class EventFeature<TConfig>(TConfig config) : IEventFeature
    where TConfig : EventFeatureConfig
{
    protected TConfig Config => config;

    public virtual void Initialize(GenericEvent genericEvent)
    {
    }

    public abstract void Activate();

    public abstract void Deactivate();
}

/// <summary>A feature that has offers in the store for as long as its event goes on.</summary>
public interface IEventFeatureWithStoreItems : IEventFeature
{
    /// <inheritdoc cref="IEventWithStoreItems.GetStoreItems"/>
    IEnumerable<StoreItem> GetStoreItems();
}

/// <summary>
/// What a feature remembers from one start of the game to the next, for as long as its event goes on. The class needs an
/// <see cref="EventFeatureStateAttribute"/>.
/// </summary>
public interface IEventFeatureState;

/// <summary>On an <see cref="IEventFeatureState"/>: its "type" in saves, never changed once released.</summary>
public sealed class EventFeatureStateAttribute(string id) : IdAttribute(id);

/// <summary>A feature that remembers something. Derive from <see cref="EventFeatureWithState{TConfig, TState}"/>.</summary>
public interface IEventFeatureWithState : IEventFeature
{
    IEventFeatureState GetState();

    bool CanRestore(IEventFeatureState state);

    /// <summary>Called before the event begins, if it went on in an earlier run of the game.</summary>
    void RestoreState(IEventFeatureState state);
}

/// <inheritdoc cref="IEventFeatureWithState"/>
public abstract class EventFeatureWithState<TConfig, TState>(TConfig config) : EventFeature<TConfig>(config), IEventFeatureWithState
    where TConfig : EventFeatureConfig
    where TState : IEventFeatureState
{
    public IEventFeatureState GetState() => GetStateInternal();

    public bool CanRestore(IEventFeatureState state) => state is TState;

    public void RestoreState(IEventFeatureState state) => RestoreInternal((TState)state);

    protected abstract TState GetStateInternal();

    protected abstract void RestoreInternal(TState state);
}

/// <summary>A feature that introduces itself to the player once.</summary>
public interface IIntroducableEventFeature : IEventFeatureWithState
{
    bool AlreadyIntroduced { get; }

    void MarkAsIntroduced();
}

/// <summary>What an <see cref="IIntroducableEventFeature"/> remembers.</summary>
[EventFeatureState("Introducable")]
public sealed class IntroducableEventFeatureState : IEventFeatureState
{
    public bool WasIntroduced { get; set; }
}
