using System.Reflection;
using Keystave.Json;
using Keystave.Modules;

namespace Keystave.Configuration;

/// <summary>
/// Loading the types of all modules and learning the classes of their configurations takes longer than all that the launch
/// does with them. So another thread does both while the window opens.
/// </summary>
public static class ConfigsRehearsal
{
    public static void Run(IEnumerable<Assembly> assemblies)
    {
        foreach (Type type in assemblies.SelectMany(ModuleScan.TypesOf))
        {
            if (type.GetCustomAttribute<ConfigAttribute>() is { } config && !config.ImplementedBy.IsAssignableTo(typeof(ICsvConfigFile)))
            {
                CollectionsResolver.Instance.Learn(config.ImplementedBy);
            }
        }
    }
}
