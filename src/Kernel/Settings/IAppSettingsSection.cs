namespace Keystave.Settings;

/// <summary>
/// One section of the build's settings. Mark the class with <see cref="Modules.InstallWithIdAttribute"/>: the id is the
/// section's name in the file.
/// </summary>
public interface IAppSettingsSection;
