using Brightloom.Framework.Time;
using Brightloom.Vantra.Meta.Economy.Store;
using Keystave.Commands;
using Keystave.Json;
using Keystave.Saves.Format;
using Newtonsoft.Json;

namespace Brightloom.Vantra.Meta.Events;

/// <summary>Knows all events of the plan, whether they go on or not.</summary>
public interface IEventsProvider
{
    IReadOnlyList<IEvent> GetPossibleEvents();
}

/// <summary>Knows which of the planned events go on. That is settled at the start of the game and holds until its end.</summary>
public interface IActiveEventProvider
{
    IEnumerable<IEvent> GetActiveEvents();

    bool IsActive(string eventId) => GetActiveEvents().Any(active => active.Id == eventId);

    IEnumerable<TFeature> GetActiveEventFeatures<TFeature>() => GetActiveEventWithFeatures<TFeature>().Select(pair => pair.Feature);

    /// <summary>Each with the event that has it.</summary>
    IEnumerable<(GenericEvent Event, TFeature Feature)> GetActiveEventWithFeatures<TFeature>() =>
        GetActiveEvents().OfType<GenericEvent>().SelectMany(active => active.Features.OfType<TFeature>().Select(feature => (active, feature)));
}

/// <summary>Begins the events that are due, and keeps what they remember.</summary>
[Saveable(typeof(EventsWorker), typeof(IEventsProvider), typeof(IActiveEventProvider), typeof(IStoreItemsProvider))]
internal sealed class EventsWorker(IEventsConfig config, IValidatedTimeProvider time, IInjector injector)
    : Saveable<ActiveEventsSaveData>, IEventsProvider, IActiveEventProvider, IStoreItemsProvider
{
    private readonly List<(EventConfig Plan, IEvent Event)> events = [];

    /// <summary>What the save says, until it is settled which events go on.</summary>
    private IReadOnlyList<IEventState> restoredStates = [];

    /// <summary>Nothing is due while nobody vouches for the time.</summary>
    private IEnumerable<IEvent> Due => events.Where(planned => time.IsValidated && planned.Plan.IsDueAt(time.CurrentTime)).Select(planned => planned.Event);

    public IReadOnlyList<IEvent> GetPossibleEvents() => [.. events.Select(planned => planned.Event)];

    public IEnumerable<IEvent> GetActiveEvents() => events.Select(planned => planned.Event).Where(planned => planned.IsActive);

    /// <summary>The store asks before the events begin, so it gets the offers of those that are going to.</summary>
    public IEnumerable<StoreItem> PrepareStoreItems()
    {
        CreateEvents();
        return Due.OfType<IEventWithStoreItems>().SelectMany(due => due.GetStoreItems());
    }

    /// <summary>Begins what is due. An event that can't get back what it remembers begins anew.</summary>
    public void Begin()
    {
        CreateEvents();
        foreach (IEvent due in Due)
        {
            Log.Info($"Activating Event {due.Id} (for {due.TimeTillEnd})");
            if (due is IEventWithState remembering && restoredStates.FirstOrDefault(state => state.Id == due.Id) is { } state)
            {
                Safely.Run(() => remembering.RestoreState(state), $"What the event {due.Id} remembers");
            }

            Safely.Run(due.Activate, $"Event {due.Id}");
        }

        if (time.IsValidated)
        {
            restoredStates = [];
        }
    }

    protected override ActiveEventsSaveData Serialize() => new()
    {
        Events = [.. restoredStates, .. GetActiveEvents().OfType<IEventWithState>().Select(active => active.GetState())],
    };

    protected override void Deserialize(ActiveEventsSaveData save, DateTime lastSaveTime) => restoredStates = [.. save.Events.OfType<IEventState>()];

    private void CreateEvents()
    {
        if (events.Count > 0)
        {
            return;
        }

        foreach (EventConfig? planned in config.Events)
        {
            Safely.Run(() => events.Add((planned!, Create(planned))), $"Event {planned?.Id}");
        }
    }

    private IEvent Create(EventConfig? planned)
    {
        IEvent created = planned?.CreateEvent() ?? throw new KeystaveException("This version doesn't know one of the planned events.");
        injector.InjectTo(created);
        return created;
    }
}

public sealed class ActiveEventsSaveData : SaveComponent
{
    public override string Name => "Events";

    /// <summary>One that this version doesn't know is null.</summary>
    public List<IEventState?> Events { get; set => field = value ?? []; } = [];
}

/// <summary>Begins the events that are due.</summary>
public sealed class PrepareEventsCommand : ExecutableCommand
{
    [Inject]
    private EventsWorker Events { get; set; } = null!;

    protected override void ExecuteInternal() => Events.Begin();
}

/// <summary>Lets the plan name kinds of events and features, and saves what they remember.</summary>
[Install]
internal sealed class EventsInstaller : ModuleInstaller<EventsInstaller.Launcher>
{
    public override void Install(IServicesRegistry services)
    {
    }

    internal sealed class Launcher(IConfigsConfigurator configs, ISaveJson saves) : ModuleLauncher
    {
        public override void Launch()
        {
            configs.RegisterConverter(new EventsConverter());
            configs.RegisterConverter(new FeaturesConverter());
            saves.AddConverter(new StatesConverter<EventStateAttribute, IEventState>());
            saves.AddConverter(new StatesConverter<EventFeatureStateAttribute, IEventFeatureState>());
        }
    }

    private sealed class EventsConverter : AttributedObjectsConverter<EventConfigAttribute, EventConfig>;

    private sealed class FeaturesConverter : AttributedObjectsConverter<EventFeatureConfigAttribute, EventFeatureConfig>;

    /// <summary>Events come and go with versions of the game: what one remembered must never keep the rest of a save from being read.</summary>
    private sealed class StatesConverter<TAttr, T> : AttributedObjectsConverter<TAttr, T>
        where TAttr : IdAttribute
    {
        public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
        {
            try
            {
                return base.ReadJson(reader, objectType, existingValue, serializer);
            }
            catch (JsonException exception)
            {
                Log.Exception(exception, "An event forgets what it remembered");
                return null;
            }
        }
    }
}
