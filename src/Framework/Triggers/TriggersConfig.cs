using Keystave.Configuration;

namespace Brightloom.Framework.Triggers;

/// <inheritdoc cref="ITriggersConfig"/>
public sealed class TriggersConfig : ConfigFile, ITriggersConfig
{
    public IReadOnlyList<TriggerConfig> Triggers { get; set; } = [];
}
