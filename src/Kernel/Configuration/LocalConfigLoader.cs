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
        where T : class
    {
        string key = DeclarationOf<T>().Key.TrimEnd('*') + entry;
        return Read<T>(resources.In("Configs").First(path => KeyOf(path) == key));
    }

    /// <summary>All entries of a multi configuration.</summary>
    public IMultiConfig<T> LoadAll<T>()
        where T : class
    {
        string prefix = DeclarationOf<T>().Key.TrimEnd('*');
        var all = new MultiConfig<T>();
        foreach (string path in resources.In("Configs").Where(path => KeyOf(path).StartsWith(prefix, StringComparison.Ordinal)))
        {
            all.Add(KeyOf(path)[prefix.Length..], (ConfigFile)(object)Read<T>(path));
        }

        return all;
    }

    private static string KeyOf(string path) => Path.GetFileNameWithoutExtension(path);

    private static ConfigAttribute DeclarationOf<T>() => typeof(T).GetCustomAttribute<ConfigAttribute>()
        ?? throw new ArgumentException($"type {typeof(T)} must be annotated with {nameof(ConfigAttribute)} attribute");

    private T Read<T>(string path)
    {
        var config = (ConfigFile)Activator.CreateInstance(DeclarationOf<T>().ImplementedBy)!;
        new ConfigReader(new ConfigsConfigurator()).Fill(config, resources.ReadText(path));
        return (T)(object)config;
    }
}
