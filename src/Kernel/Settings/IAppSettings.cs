namespace Keystave.Settings;

/// <summary>Settings that are fixed for a build, section by section.</summary>
public interface IAppSettings
{
    /// <summary>The section, or null when the build doesn't have it.</summary>
    T? Get<T>()
        where T : class, IAppSettingsSection;
}
