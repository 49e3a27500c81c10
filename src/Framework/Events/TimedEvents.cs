using Brightloom.Framework.Time;
using Keystave.Commands;
using Keystave.Configuration;
using Keystave.Injection;
using Keystave.Json;
using Keystave.Modules;

namespace Brightloom.Framework.Events;

/// <summary>Knows which of the planned events go on. That is settled at the start of the game and holds until its end.</summary>
public interface IActiveEventProvider
{
    bool IsActive(string eventId);
}

/// <summary>What an event changes in the game while it goes on.</summary>
public interface IEventFeature
{
    void Activate();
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

/// <summary>The plan of all events.</summary>
[Config("events", typeof(EventsConfig))]
public interface IEventsConfig
{
    IReadOnlyList<EventConfig> Events { get; }
}

/// <inheritdoc cref="IEventsConfig"/>
public sealed class EventsConfig : ConfigFile, IEventsConfig
{
    public List<EventConfig> Events { get; set; } = [];

    IReadOnlyList<EventConfig> IEventsConfig.Events => Events;
}

/// <summary>One event. Without a start or an end it has no limit there.</summary>
public sealed class EventConfig
{
    public string Id { get; init; } = "";

    /// <summary>In UTC, unless the text names another zone.</summary>
    public DateTime? Start { get; init; }

    /// <inheritdoc cref="Start"/>
    public DateTime? End { get; init; }

    /// <summary>A feature that this version doesn't know is null.</summary>
    public List<EventFeatureConfig?> Features { get; init; } = [];

    public bool IsDueAt(DateTime now) => (Start is not { } start || now > ToUtc(start)) && (End is not { } end || now < ToUtc(end));

    private static DateTime ToUtc(DateTime time) => time.Kind == DateTimeKind.Local ? time.ToUniversalTime() : time;
}

/// <inheritdoc cref="IActiveEventProvider"/>
internal sealed class TimedEvents(IEventsConfig config, IValidatedTimeProvider time, IInjector injector) : IActiveEventProvider
{
    private readonly HashSet<string> active = [];

    public bool IsActive(string eventId) => active.Contains(eventId);

    /// <summary>Begins what is due. Nothing is while nobody vouches for the time.</summary>
    public void Begin()
    {
        foreach (EventConfig planned in config.Events.Where(planned => time.IsValidated && planned.IsDueAt(time.CurrentTime)))
        {
            Log.Info($"Activating Event {planned.Id} (valid till {planned.End:u})");
            active.Add(planned.Id);
            foreach (EventFeatureConfig? feature in planned.Features)
            {
                Safely.Run(() => Activate(feature), $"Event {planned.Id}");
            }
        }
    }

    private void Activate(EventFeatureConfig? planned)
    {
        if (planned is null)
        {
            throw new KeystaveException("This version doesn't know one of its features.");
        }

        IEventFeature feature = planned.CreateFeature();
        injector.InjectTo(feature);
        feature.Activate();
    }
}

/// <summary>Begins the events that are due.</summary>
public sealed class PrepareEventsCommand : ExecutableCommand
{
    [Inject]
    private TimedEvents Events { get; set; } = null!;

    protected override void ExecuteInternal() => Events.Begin();
}

[Install]
internal sealed class EventsInstaller : ModuleInstaller<EventsInstaller.Launcher>
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IActiveEventProvider, TimedEvents>().ImplementedBy<TimedEvents>().AsSingleton();

    internal sealed class Launcher(IConfigsConfigurator configs) : ModuleLauncher
    {
        public override void Launch() => configs.RegisterConverter(new FeaturesConverter());
    }

    private sealed class FeaturesConverter : AttributedObjectsConverter<EventFeatureConfigAttribute, EventFeatureConfig>;
}
