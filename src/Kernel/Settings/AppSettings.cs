/*
 * Looks a section up by its type among those already read: the first that matches, else null.
 */
namespace Keystave.Settings;

/// <inheritdoc cref="IAppSettings"/>
public sealed class AppSettings(IReadOnlyList<IAppSettingsSection> components) : IAppSettings
{
    public T? Get<T>()
        where T : class, IAppSettingsSection => components.OfType<T>().FirstOrDefault();
}
