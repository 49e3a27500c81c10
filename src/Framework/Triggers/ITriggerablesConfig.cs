using Keystave.Configuration;

namespace Brightloom.Framework.Triggers;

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
