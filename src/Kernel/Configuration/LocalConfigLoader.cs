using System.Reflection;
using Brightloom.Engine.Resources;
using Keystave.Configuration.Formats;

namespace Keystave.Configuration;

/// <summary>Reads single shipped configurations where there are no services, such as on a developer screen.</summary>
public sealed class LocalConfigLoader(ResourceFiles resources)
{
    /// <typeparam name="T">The interface that declares the configuration.</typeparam>
    /// <param name="entry">Of a multi configuration: which one.</param>
    public T Load<T>(string entry = "")
    {
        ConfigAttribute declared = typeof(T).GetCustomAttribute<ConfigAttribute>()
            ?? throw new ArgumentException($"type {typeof(T)} must be annotated with {nameof(ConfigAttribute)} attribute");
        string key = declared.Key.TrimEnd('*') + entry;
        string path = resources.In("Configs").First(path => Path.GetFileNameWithoutExtension(path) == key);
        var config = (ConfigFile)Activator.CreateInstance(declared.ImplementedBy)!;
        new ConfigReader(new ConfigsConfigurator()).Fill(config, resources.ReadText(path));
        return (T)(object)config;
    }
}
