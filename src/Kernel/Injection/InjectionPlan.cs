using System.Collections.Concurrent;
using System.Reflection;
using Keystave.Modules;

namespace Keystave.Injection;

/// <summary>
/// On a member that the container fills, or a method that it calls with services. Of several constructors it marks the
/// one to use. Methods are called last, when the object and all it knows are filled: the place for a service's own work.
/// </summary>
[AttributeUsage(AttributeTargets.Constructor | AttributeTargets.Method | AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Parameter)]
public sealed class InjectAttribute : Attribute;

/// <summary>What a class asks for, read from it once: the constructor to call, the members to fill, the methods to call.</summary>
internal sealed class InjectionPlan
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, InjectionPlan> Plans = [];

    private readonly Type type;
    private ConstructorInfo? constructor;
    private Need[]? constructorNeeds;

    private InjectionPlan(Type type)
    {
        this.type = type;
        var members = new List<Need>();
        var methods = new List<MethodInfo>();
        ReadMembers(type, members, methods);

        Members = [.. members];
        Methods = [.. methods];
    }

    /// <summary>Injected properties and fields.</summary>
    public Need[] Members { get; }

    public MethodInfo[] Methods { get; }

    /// <summary>The services that the constructor takes.</summary>
    public Need[] ConstructorNeeds => constructorNeeds ??= NeedsOf(Constructor);

    private ConstructorInfo Constructor => constructor ??= ChooseConstructor();

    public static InjectionPlan For(Type type) => Plans.GetOrAdd(type, static type => new InjectionPlan(type));

    public static Need[] NeedsOf(MethodBase method) =>
        Array.ConvertAll(method.GetParameters(), parameter => new Need(parameter.ParameterType, method, parameter: parameter));

    public object Construct(object[] arguments) =>
        Constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, arguments, null);

    /// <summary>Base classes come first: a method may count on what its base class did.</summary>
    private static void ReadMembers(Type level, List<Need> members, List<MethodInfo> methods)
    {
        if (level.BaseType is { } parent && parent != typeof(object))
        {
            ReadMembers(parent, members, methods);
        }

        foreach (PropertyInfo property in level.GetProperties(Declared))
        {
            if (property.IsDefined(typeof(InjectAttribute), false))
            {
                // Through its field where it has one: the runtime would have to compile every setter for a single call.
                FieldInfo? field = level.GetField($"<{property.Name}>k__BackingField", Declared);
                members.Add(field is not null || property.CanWrite
                    ? new Need(property.PropertyType, property, field)
                    : throw new KeystaveException($"{level.Name}.{property.Name} is injected but can't be set."));
            }
        }

        foreach (FieldInfo field in level.GetFields(Declared))
        {
            if (field.IsDefined(typeof(InjectAttribute), false))
            {
                members.Add(new Need(field.FieldType, field, field));
            }
        }

        foreach (MethodInfo method in level.GetMethods(Declared))
        {
            if (!method.IsSpecialName && method.IsDefined(typeof(InjectAttribute), false))
            {
                methods.Add(method);
            }
        }
    }

    private ConstructorInfo ChooseConstructor()
    {
        ConstructorInfo[] all = type.IsAbstract
            ? throw new KeystaveException($"{type.Name} is abstract, so no instance of it can be created.")
            : type.GetConstructors(Declared);
        if (all.Length == 1)
        {
            return all[0];
        }

        ConstructorInfo[] marked = Array.FindAll(all, static candidate => candidate.IsDefined(typeof(InjectAttribute), false));
        ConstructorInfo[] choice = marked.Length > 0 ? marked : Array.FindAll(all, static candidate => candidate.IsPublic);
        return choice.Length == 1
            ? choice[0]
            : throw new KeystaveException($"{type.Name} has {all.Length} constructors: mark the one for the container with [Inject].");
    }
}

/// <summary>One service that a class asks for, and where it asks: in a member or in a parameter of a method.</summary>
internal sealed class Need
{
    private static readonly HashSet<Type> Lists =
    [
        typeof(IEnumerable<>), typeof(IReadOnlyCollection<>), typeof(IReadOnlyList<>), typeof(ICollection<>), typeof(IList<>), typeof(List<>),
    ];

    private readonly MemberInfo? asker;
    private readonly FieldInfo? field;
    private readonly ParameterInfo? parameter;

    public Need(Type service, MemberInfo? asker = null, FieldInfo? field = null, ParameterInfo? parameter = null)
    {
        Service = service;
        this.asker = asker;
        this.field = field;
        this.parameter = parameter;
        Element = service.IsArray ? service.GetElementType()
            : service.IsGenericType && Lists.Contains(service.GetGenericTypeDefinition()) ? service.GenericTypeArguments[0]
            : null;
    }

    public Type Service { get; }

    /// <summary>When the service is a list: what it lists.</summary>
    public Type? Element { get; }

    public void Fill(object target, object service)
    {
        if (field is not null)
        {
            field.SetValue(target, service);
        }
        else
        {
            ((PropertyInfo)asker!).SetValue(target, service, BindingFlags.DoNotWrapExceptions, null, null, null);
        }
    }

    public override string ToString() =>
        asker is null ? "Someone"
        : parameter is null ? $"{asker.DeclaringType!.Name}.{asker.Name}"
        : $"{asker.DeclaringType!.Name}{(asker is ConstructorInfo ? "" : "." + asker.Name)}({parameter.Name})";
}
