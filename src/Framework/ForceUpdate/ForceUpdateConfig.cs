/*
 * With the default "0.0.0", no version of three numbers is too old.
 */
using Keystave.Configuration;

namespace Brightloom.Framework.ForceUpdate;

public sealed class ForceUpdateConfig : ConfigFile, IForceUpdateConfig
{
    public string MinSupportedVersion { get; set; } = "0.0.0";
}
