using Keystave.Modules;
using Keystave.Settings;

namespace Keystave.Configuration.Fetch;

/// <summary>The section "configuration" of the build's settings.</summary>
[InstallWithId("configuration")]
public sealed class ConfigurationSettings : IAppSettingsSection
{
    /// <summary>How long the launch waits for the remote service at most.</summary>
    public float TimeoutSeconds { get; set; }
}
