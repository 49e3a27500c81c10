using System.Reflection;

namespace Keystave.Modules;

/// <summary>
/// Base of all markers on classes and interfaces that <see cref="Types"/> can look up. A class also carries the markers of its base classes.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public abstract class KeystaveAttribute : Attribute;

/// <summary>On a class that the kernel or a module finds and creates by itself.</summary>
public sealed class InstallAttribute : KeystaveAttribute;

/// <summary>Like <see cref="InstallAttribute"/>, for classes that are told apart by an id, such as the sections of the settings.</summary>
public sealed class InstallWithIdAttribute(string id) : KeystaveAttribute
{
    public string Id { get; } = id;
}

/// <summary>
/// The catalogue of types in which marked classes are found. Start-up fills it with the types of all modules that take
/// part in this run, in one fixed order.
/// </summary>
public static class Types
{
    private static Catalogue? Chosen;

    /// <summary>Before any start-up: the types of all discoverable assemblies that happen to be loaded.</summary>
    public static IReadOnlyList<Type> CachedTypes => Current.Types;

    private static Catalogue Current => Chosen ?? ChooseLoaded();

    /// <summary>The same types once more change nothing: another game in this program may be reading them.</summary>
    public static void SetSearchableTypes(IReadOnlyList<Type> types)
    {
        if (Chosen?.Types.SequenceEqual(types) != true)
        {
            Chosen = new Catalogue(types);
        }
    }

    /// <summary>Every type that carries the marker, itself or through a base class, with the marker.</summary>
    public static IEnumerable<(TAttribute Attribute, Type Type)> AnnotatedWith<TAttribute>()
        where TAttribute : KeystaveAttribute
    {
        foreach ((KeystaveAttribute[] markers, Type type) in Current.Marked)
        {
            foreach (KeystaveAttribute marker in markers)
            {
                if (marker is TAttribute wanted)
                {
                    yield return (wanted, type);
                    break;
                }
            }
        }
    }

    /// <summary>Those that can be created and used as a <paramref name="parent"/>.</summary>
    public static IEnumerable<(TAttribute Attribute, Type Type)> WithParent<TAttribute>(
        this IEnumerable<(TAttribute Attribute, Type Type)> pairs, Type parent) =>
        pairs.Where(pair => IsConcrete(pair.Type, parent));

    /// <summary>Every type, marked or not, that can be created and used as a <typeparamref name="T"/>.</summary>
    public static IEnumerable<Type> WithParent<T>() => CachedTypes.Where(type => IsConcrete(type, typeof(T)));

    public static IEnumerable<Type> TypesOnly<TAttribute>(this IEnumerable<(TAttribute Attribute, Type Type)> pairs) =>
        pairs.Select(pair => pair.Type);

    /// <summary>An instance of each type, made without arguments and without injection.</summary>
    public static IEnumerable<T> CreateInstances<T>(this IEnumerable<Type> types) =>
        types.Select(type => (T)Activator.CreateInstance(type)!);

    /// <summary>The only pair, or an empty one; two or more are an error that lists them.</summary>
    public static (TAttribute? Attribute, Type? Type) EnsuredSingle<TAttribute>(
        this IEnumerable<(TAttribute Attribute, Type Type)> pairs)
    {
        (TAttribute Attribute, Type Type)[] found = [.. pairs];
        if (found.Length > 1)
        {
            string all = string.Join(",", found.Select(pair => $"({pair.Attribute!.GetType().Name}, {pair.Type.Name})"));
            throw new KeystaveException(
                $"Expected single type of {found[0].Type.FullName} with attribute {typeof(TAttribute).FullName} in application, but {all} found. ");
        }

        return found.Length == 1 ? found[0] : default;
    }

    /// <summary>Another thread may ask just when start-up makes its choice, which then stays.</summary>
    private static Catalogue ChooseLoaded()
    {
        var loaded = new Catalogue([.. AppDomain.CurrentDomain.GetAssemblies().Where(ModuleScan.IsDiscoverable).SelectMany(ModuleScan.TypesOf)]);
        return Interlocked.CompareExchange(ref Chosen, loaded, null) ?? loaded;
    }

    private static bool IsConcrete(Type type, Type parent) => !type.IsAbstract && type.IsAssignableTo(parent);

    /// <summary>The types and, read once, the markers on them.</summary>
    private sealed class Catalogue(IReadOnlyList<Type> types)
    {
        // Files may be read beside the main thread, and some say in their text which class they want.
        private readonly Lazy<List<(KeystaveAttribute[] Markers, Type Type)>> marked = new(() => ReadMarkers(types));

        public IReadOnlyList<Type> Types => types;

        public List<(KeystaveAttribute[] Markers, Type Type)> Marked => marked.Value;

        private static List<(KeystaveAttribute[] Markers, Type Type)> ReadMarkers(IReadOnlyList<Type> types)
        {
            var known = new Dictionary<Type, KeystaveAttribute[]>();
            var result = new List<(KeystaveAttribute[] Markers, Type Type)>();
            foreach (Type type in types)
            {
                KeystaveAttribute[] markers = MarkersOf(type, known);
                if (markers.Length > 0)
                {
                    result.Add((markers, type));
                }
            }

            return result;
        }

        private static KeystaveAttribute[] MarkersOf(Type? type, Dictionary<Type, KeystaveAttribute[]> known)
        {
            if (type is null || type.IsValueType || type == typeof(object))
            {
                return [];
            }

            if (!known.TryGetValue(type, out KeystaveAttribute[]? markers))
            {
                markers = [.. type.GetCustomAttributes<KeystaveAttribute>(inherit: false), .. MarkersOf(type.BaseType, known)];
                known.Add(type, markers);
            }

            return markers;
        }
    }
}
