using System.Reflection;
using Brightloom.Engine.Resources;
using Keystave.Configuration.Fetch;
using Keystave.Configuration.Formats;
using Keystave.Json;
using Keystave.Modules;
using Newtonsoft.Json;

namespace Keystave.Configuration;

/// <summary>
/// Loading the types of all modules and reading the first text of each configuration takes longer than all that the launch
/// does with them later. So another thread does both while the window opens, and throws away what it has read.
/// </summary>
public static class ConfigsRehearsal
{
    public static void Run(IEnumerable<Assembly> assemblies, ResourceFiles resources)
    {
        var configurator = new ConfigsConfigurator();
        foreach (Type type in assemblies.SelectMany(ModuleScan.TypesOf))
        {
            if (type.IsAssignableTo(typeof(IJsonSerializerInitializable)) && type is { IsClass: true, IsAbstract: false, IsGenericType: false })
            {
                configurator.RegisterConverter((JsonConverter)Activator.CreateInstance(type)!);
            }
        }

        var reader = new ConfigReader(configurator);
        var texts = new LocalResourcesFetcher(resources);
        texts.StartFetching();
        foreach (ConfigMeta meta in ConfigMeta.FindAll())
        {
            // Those that ask for services must wait for them.
            if (meta.ImplementationType.GetConstructor(Type.EmptyTypes) is not null && texts.GetKeys().FirstOrDefault(meta.Includes) is { } key)
            {
                Read(reader, meta, texts.GetValue(key));
            }
        }
    }

    private static void Read(ConfigReader reader, ConfigMeta meta, string text)
    {
        try
        {
            reader.Fill((ConfigFile)Activator.CreateInstance(meta.ImplementationType)!, text);
        }
        catch (Exception)
        {
            // The launch will meet the same error and tell it.
        }
    }
}
