using Keystave.Configuration;

namespace Brightloom.Framework.Triggers;

/// <summary>The triggers that set anything off.</summary>
[Config("triggers", typeof(TriggersConfig))]
public interface ITriggersConfig
{
    IReadOnlyList<TriggerConfig> Triggers { get; }
}
