using Keystave.Configuration;

namespace Brightloom.Framework.Triggers;

/// <summary>The triggers that set anything off.</summary>
[Config("triggers", typeof(TriggersConfig))]
public interface ITriggersConfig
{
    IReadOnlyList<TriggerConfig> Triggers { get; }
}

/// <inheritdoc cref="ITriggersConfig"/>
public sealed class TriggersConfig : ConfigFile, ITriggersConfig
{
    public IReadOnlyList<TriggerConfig> Triggers { get; set; } = [];
}

/// <summary>One trigger.</summary>
/// <param name="CooldownSeconds">How long it rests after it set something off.</param>
/// <param name="MaxEvents">How many events one pull may set off; 0 for any number.</param>
public sealed record TriggerConfig(string Id, int CooldownSeconds, int MaxEvents);

/// <summary>Which triggers set off what, and how often that may happen.</summary>
[Config("triggerables", typeof(TriggerablesConfig))]
public interface ITriggerablesConfig
{
    IReadOnlyList<TriggerableConfig> Triggerables { get; }

    /// <summary>By the id of a triggerable: how often it may run until the game is started again.</summary>
    IReadOnlyDictionary<string, int> SessionLimits { get; }

    /// <summary>By the id of a triggerable: for how many seconds it rests after it ran.</summary>
    IReadOnlyDictionary<string, int> Cooldowns { get; }
}

/// <inheritdoc cref="ITriggerablesConfig"/>
public sealed class TriggerablesConfig : ConfigFile, ITriggerablesConfig
{
    public IReadOnlyList<TriggerableConfig> Triggerables { get; set; } = [];

    public IReadOnlyDictionary<string, int> SessionLimits { get; set; } = new Dictionary<string, int>();

    public IReadOnlyDictionary<string, int> Cooldowns { get; set; } = new Dictionary<string, int>();
}

/// <summary>Binds a triggerable to a trigger.</summary>
/// <param name="Event">The id of the triggerable.</param>
/// <param name="IsTriggeredBy">The id of the trigger.</param>
/// <param name="WithPriority">Lower ones run first, equal ones in the order of the file.</param>
/// <param name="FromSession">It is left out in the sessions before this one.</param>
public sealed record TriggerableConfig(string Event, string IsTriggeredBy, int WithPriority = 0, int FromSession = 0);
