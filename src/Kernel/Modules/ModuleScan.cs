using System.Collections.Concurrent;
using System.Reflection;

namespace Keystave.Modules;

/// <summary>On an assembly: its module installers and marked types may be found by the kernel.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class KeystaveDiscoverableAttribute : Attribute;

/// <summary>
/// On an assembly: everything in the namespace of <paramref name="root"/> and below belongs to the module
/// <paramref name="id"/>, so that a run can leave the module out. A module inside another one is a module of its own.
/// </summary>
/// <param name="id">Dotted lower case, "keystave.saves"; several namespaces may share one id.</param>
/// <param name="root">Any type that stands directly in the module's root namespace, usually its installer.</param>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class KeystaveModuleIdAttribute(string id, Type root) : Attribute
{
    public string Id { get; } = id;

    public Type Root { get; } = root;
}

/// <summary>Which types of the application's assemblies take part in a run.</summary>
internal static class ModuleScan
{
    // The start asks twice: once beside the opening window, once for the services.
    private static readonly ConcurrentDictionary<Assembly, Type[]> Known = [];

    public static bool IsDiscoverable(Assembly assembly) => assembly.IsDefined(typeof(KeystaveDiscoverableAttribute), false);

    /// <summary>
    /// The types of an assembly by name: the compiler gives them in the order of its files, which differs between
    /// machines, and the order of bindings is behaviour. What the compiler made up itself is left out.
    /// </summary>
    public static IReadOnlyList<Type> TypesOf(Assembly assembly) => Known.GetOrAdd(assembly, static assembly =>
    {
        Type[] types = Array.FindAll(assembly.GetTypes(), static type => !type.Name.StartsWith('<'));
        string[] names = Array.ConvertAll(types, static type => type.FullName!);
        Array.Sort(names, types, StringComparer.Ordinal);
        return types;
    });

    /// <summary>All types of the discoverable assemblies among these, without those of excluded modules.</summary>
    public static List<Type> Search(IEnumerable<Assembly> assemblies, IReadOnlyCollection<string> modulesToExclude)
    {
        var found = new List<Type>();
        foreach (Assembly assembly in assemblies.Where(IsDiscoverable))
        {
            IReadOnlyList<Type> types = TypesOf(assembly);
            found.AddRange(modulesToExclude.Count == 0 ? types : WithoutModules(assembly, types, modulesToExclude));
        }

        return found;
    }

    private static IEnumerable<Type> WithoutModules(Assembly assembly, IReadOnlyList<Type> types, IReadOnlyCollection<string> modulesToExclude)
    {
        KeystaveModuleIdAttribute[] modules =
            [.. assembly.GetCustomAttributes<KeystaveModuleIdAttribute>().OrderByDescending(module => module.Root.Namespace!.Length)];

        return types.Where(type =>
            modules.FirstOrDefault(module => IsWithin(type.Namespace, module.Root.Namespace!)) is not { } innermost
            || !modulesToExclude.Contains(innermost.Id));
    }

    private static bool IsWithin(string? name, string root) =>
        name is not null && name.StartsWith(root, StringComparison.Ordinal) && (name.Length == root.Length || name[root.Length] == '.');
}
