using System.Reflection;
using Brightloom.Engine.Resources;
using Keystave.Configuration.Formats;
using Keystave.Injection;
using Keystave.Modules;

namespace Keystave.Configuration;

/// <summary>Reads shipped configurations where no launch does, such as on a developer screen.</summary>
public sealed class LocalConfigLoader(ResourceFiles resources)
{
    private readonly ConfigReader reader = new(ConfigsConfigurator.WithConvertersAmong(Types.CachedTypes));

    /// <typeparam name="T">The interface that declares the configuration.</typeparam>
    /// <param name="entry">Of a multi configuration: which one.</param>
    public T Load<T>(string entry = "")
        where T : class
    {
        ConfigMeta meta = ConfigMeta.Of(typeof(T));
        return (T)(object)Read(meta, meta.Key + entry);
    }

    /// <summary>All entries of a multi configuration.</summary>
    public IMultiConfig<T> LoadAll<T>()
        where T : class => (IMultiConfig<T>)ReadAll(ConfigMeta.Of(typeof(T)));

    /// <summary>Binds all that these modules declare, so that their services find what they ask for.</summary>
    public void Bind(IServicesRegistry services, params Assembly[] modules)
    {
        foreach (ConfigMeta meta in ConfigMeta.FindAll().Where(meta => modules.Contains(meta.InterfaceType.Assembly)))
        {
            services.Add(meta.ServiceType).ImplementedByInstance<object>(meta.IsMultiConfig ? ReadAll(meta) : Read(meta, meta.Key));
        }
    }

    private static string KeyOf(string path) => Path.GetFileNameWithoutExtension(path);

    private MultiConfig ReadAll(ConfigMeta meta)
    {
        var all = (MultiConfig)Activator.CreateInstance(typeof(MultiConfig<>).MakeGenericType(meta.InterfaceType))!;
        foreach (string key in resources.In("Configs").Select(KeyOf).Where(meta.Includes))
        {
            all.Add(key[meta.Key.Length..], Read(meta, key));
        }

        return all;
    }

    private ConfigFile Read(ConfigMeta meta, string key)
    {
        string path = resources.In("Configs").FirstOrDefault(path => KeyOf(path) == key) ?? throw meta.Missing();
        var config = (ConfigFile)Activator.CreateInstance(meta.ImplementationType)!;
        reader.Fill(config, resources.ReadText(path));
        return config;
    }
}
