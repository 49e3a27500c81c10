using Keystave.Utils;

namespace Keystave.Saves.Format;

/// <summary>The versions that this build writes into its saves.</summary>
internal sealed class SaveVersions(IVersionProvider application, SaveSettingsSection settings)
{
    public Version Build { get; } = Version.Parse(application.FullVersion);

    public int Format => settings.SaveFormatVersion;

    /// <summary>A save from the future may hold what this build can't understand: it must be left alone.</summary>
    public bool IsNewer(SaveHeader header) => header.BuildVersion > Build || header.FormatVersion > Format;
}
