namespace Keystave.Settings;

/// <summary>Reads the build's settings, once, before any module is installed.</summary>
public interface IAppSettingsFactory
{
    IAppSettings LoadAppSettings();
}
