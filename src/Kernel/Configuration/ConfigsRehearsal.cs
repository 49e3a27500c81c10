using System.Reflection;
using Brightloom.Engine.Resources;
using Keystave.Configuration.Fetch;
using Keystave.Configuration.Formats;
using Keystave.Modules;

namespace Keystave.Configuration;

/// <summary>
/// Loading the types of all modules and reading the first text of each configuration takes longer than all that the launch
/// does with them later. So another thread does both while the window opens, and throws away what it has read.
/// </summary>
public static class ConfigsRehearsal
{
    public static void Run(IEnumerable<Assembly> assemblies, ResourceFiles resources)
    {
        var reader = new ConfigReader(ConfigsConfigurator.WithConvertersAmong(assemblies.SelectMany(ModuleScan.TypesOf)));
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
