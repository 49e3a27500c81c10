using Keystave.Json;

namespace Brightloom.Vantra.Meta.Events;

/// <summary>
/// What an event remembers from one start of the game to the next, for as long as it goes on. The class needs an
/// <see cref="EventStateAttribute"/>.
/// </summary>
public interface IEventState
{
    /// <summary>Of the event.</summary>
    string Id { get; set; }
}

/// <summary>On an <see cref="IEventState"/>: its "type" in saves, never changed once released.</summary>
public sealed class EventStateAttribute(string id) : IdAttribute(id);

/// <summary>An event that remembers something. Derive from <see cref="EventWithState{TConfig, TState}"/>.</summary>
public interface IEventWithState : IEvent
{
    IEventState GetState();

    /// <summary>Called before the event begins, if it went on in an earlier run of the game.</summary>
    void RestoreState(IEventState state);
}

/// <inheritdoc cref="IEventWithState"/>
public abstract class EventWithState<TConfig, TState>(TConfig config) : Event<TConfig>(config), IEventWithState
    where TConfig : EventConfig
    where TState : IEventState
{
    public IEventState GetState() => GetStateInternal();

    public void RestoreState(IEventState state) =>
        RestoreInternal(state is TState own ? own : throw new KeystaveException($"Can not restore state of type {state} in {this}"));

    protected abstract TState GetStateInternal();

    protected abstract void RestoreInternal(TState state);
}

/// <summary>What an event remembers that introduces itself to the player once. One that remembers more derives its state from this.</summary>
public abstract class IntroducableEventState : IEventState
{
    public string Id { get; set; } = "";

    public bool AlreadyIntroduced { get; set; }
}

/// <summary>An event that introduces itself to the player once.</summary>
public abstract class IntroducableEventFeature<TConfig, TState>(TConfig config) : EventWithState<TConfig, TState>(config)
    where TConfig : EventConfig
    where TState : IntroducableEventState, new()
{
    public bool AlreadyIntroduced { get; private set; }

    public void MarkAsIntroduced() => AlreadyIntroduced = true;

    protected override TState GetStateInternal() => new() { Id = Id, AlreadyIntroduced = AlreadyIntroduced };

    protected override void RestoreInternal(TState state) => AlreadyIntroduced = state.AlreadyIntroduced;
}
