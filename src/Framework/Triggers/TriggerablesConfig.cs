/*
 * Holds the rows that bind triggerables to triggers, with limits and cooldowns by triggerable id;
 * all start empty rather than null, so lookups work.
 */
using Keystave.Configuration;

namespace Brightloom.Framework.Triggers;

/// <inheritdoc cref="ITriggerablesConfig"/>
public sealed class TriggerablesConfig : ConfigFile, ITriggerablesConfig
{
    public IReadOnlyList<TriggerableConfig> Triggerables { get; set; } = [];

    public IReadOnlyDictionary<string, int> SessionLimits { get; set; } = new Dictionary<string, int>();

    public IReadOnlyDictionary<string, int> Cooldowns { get; set; } = new Dictionary<string, int>();
}
