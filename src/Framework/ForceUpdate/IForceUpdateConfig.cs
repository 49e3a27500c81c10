using Keystave.Configuration;

namespace Brightloom.Framework.ForceUpdate;

[Config("force_update", typeof(ForceUpdateConfig))]
public interface IForceUpdateConfig
{
    /// <summary>Three numbers, "1.4.0": older versions can't be played any more.</summary>
    string MinSupportedVersion { get; }
}
