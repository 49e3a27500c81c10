using Keystave.Modules;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json;

namespace Keystave;

/// <summary>Settings that are fixed for a build, section by section.</summary>
public interface IAppSettings
{
    /// <summary>The section, or null when the build doesn't have it.</summary>
    T? Get<T>()
        where T : class, IAppSettingsSection;
}

/// <summary>
/// One section of the build's settings. Mark the class with <see cref="Modules.InstallWithIdAttribute"/>: the id is the
/// section's name in the file.
/// </summary>
public interface IAppSettingsSection;

/// <inheritdoc cref="IAppSettings"/>
public sealed class AppSettings(IReadOnlyList<IAppSettingsSection> components) : IAppSettings
{
    public T? Get<T>()
        where T : class, IAppSettingsSection => components.OfType<T>().FirstOrDefault();
}

/// <summary>Reads the build's settings, once, before any module is installed.</summary>
public interface IAppSettingsFactory
{
    IAppSettings LoadAppSettings();
}

/// <summary>Reads the settings from the resource "keystave.json": an object with one member for each section.</summary>
/// <param name="readText">The text of a resource, or null when there is none.</param>
public sealed class AppSettingsFactory(Func<string, string?> readText) : IAppSettingsFactory
{
    private const string File = "keystave.json";

    public IAppSettings LoadAppSettings()
    {
        Dictionary<string, Type> sections = Types.AnnotatedWith<InstallWithIdAttribute>()
            .WithParent(typeof(IAppSettingsSection))
            .ToDictionary(pair => pair.Attribute.Id, pair => pair.Type);
        try
        {
            return new AppSettings(readText(File) is { } text ? Read(text, sections) : []);
        }
        catch (JsonException exception)
        {
            throw new KeystaveException($"{File} can't be read: {exception.Message}", exception);
        }
    }

    private static List<IAppSettingsSection> Read(string text, Dictionary<string, Type> sections)
    {
        var found = new List<IAppSettingsSection>();
        foreach ((string key, JToken? value) in JObject.Parse(text))
        {
            if (sections.TryGetValue(key, out Type? section))
            {
                found.Add((IAppSettingsSection?)value!.ToObject(section) ?? throw new JsonSerializationException($"\"{key}\" is null."));
            }
        }

        return found;
    }
}
