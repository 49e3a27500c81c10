using Keystave.Modules;
using Newtonsoft.Json.Linq;

namespace Keystave.Settings;

/// <summary>Reads the settings from the resource "keystave.json": an object with one member for each section.</summary>
/// <param name="readText">The text of a resource, or null when there is none.</param>
public sealed class AppSettingsFactory(Func<string, string?> readText) : IAppSettingsFactory
{
    public IAppSettings LoadAppSettings()
    {
        Dictionary<string, Type> sections = Types.AnnotatedWith<InstallWithIdAttribute>()
            .WithParent(typeof(IAppSettingsSection))
            .ToDictionary(pair => pair.Attribute.Id, pair => pair.Type);
        var components = new List<IAppSettingsSection>();
        if (readText("keystave.json") is { } text)
        {
            foreach ((string key, JToken? value) in JObject.Parse(text))
            {
                if (sections.TryGetValue(key, out Type? section))
                {
                    components.Add((IAppSettingsSection?)value!.ToObject(section)
                        ?? throw new KeystaveException($"The section \"{key}\" of keystave.json is null: give it an object."));
                }
            }
        }

        return new AppSettings(components);
    }
}
