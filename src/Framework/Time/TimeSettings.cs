using Keystave;
using Keystave.Modules;

namespace Brightloom.Framework.Time;

/// <summary>The section "time" of the build's settings.</summary>
[InstallWithId("time")]
public sealed class TimeSettings : IAppSettingsSection
{
    /// <summary>An NTP server, "host" or "host:port". Empty: the clock of the device is trusted and nobody is asked.</summary>
    public string Server { get; set; } = "";

    /// <summary>Off for developers who want to move the clock with <see cref="IConfigurableTime"/>: the device is trusted then.</summary>
    public bool Validate { get; set; } = true;
}
