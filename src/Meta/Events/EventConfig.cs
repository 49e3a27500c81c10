using Keystave.Json;

namespace Brightloom.Vantra.Meta.Events;

/// <summary>The plan of all events.</summary>
[Config("events", typeof(EventsConfig))]
public interface IEventsConfig
{
    /// <summary>An event of a kind that this version doesn't know is null.</summary>
    IReadOnlyList<EventConfig?> Events { get; }
}

/// <inheritdoc cref="IEventsConfig"/>
public sealed class EventsConfig : ConfigFile, IEventsConfig
{
    public List<EventConfig?> Events { get; set; } = [];

    IReadOnlyList<EventConfig?> IEventsConfig.Events => Events;
}

/// <summary>One event as the plan describes it. Without a start or an end it has no limit there.</summary>
public abstract class EventConfig
{
    public string Id { get; init; } = "";

    /// <summary>In UTC, unless the text names another zone.</summary>
    public DateTime? Start { get; init; }

    /// <inheritdoc cref="Start"/>
    public DateTime? End { get; init; }

    internal DateTime? EndsAt => ToUtc(End);

    /// <summary>It gets its services afterwards.</summary>
    public abstract IEvent CreateEvent();

    public bool IsDueAt(DateTime now) => (ToUtc(Start) is not { } start || now > start) && (EndsAt is not { } end || now < end);

    private static DateTime? ToUtc(DateTime? time) => time is { Kind: DateTimeKind.Local } local ? local.ToUniversalTime() : time;
}

/// <summary>On an <see cref="EventConfig"/>: its "type" in the plan.</summary>
public sealed class EventConfigAttribute(string id) : IdAttribute(id);
