/*
 * Ties a requested type to the member or parameter that requests it. InjectionPlan creates these,
 * FillQueue gets a service for each injected member, and Fill writes it into the target.
 */
using System.Reflection;

namespace Keystave.Injection;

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
        // Matches the exact generic definition: string[] and IReadOnlyList<string> both give
        // string, while HashSet<string> gives null.
        Element = service.IsArray ? service.GetElementType()
            : service.IsGenericType && Lists.Contains(service.GetGenericTypeDefinition()) ? service.GenericTypeArguments[0]
            : null;
    }

    public Type Service { get; }

    /// <summary>When the service is a list: what it lists.</summary>
    public Type? Element { get; }

    public void Fill(object target, object service)
    {
        // An auto-property comes with its backing field, so its setter doesn't run and may be
        // absent. Without a field the asker must be a property; a parameter's need would fail the
        // cast.
        if (field is not null)
        {
            field.SetValue(target, service);
        }
        else
        {
            ((PropertyInfo)asker!).SetValue(target, service, BindingFlags.DoNotWrapExceptions, null, null, null);
        }
    }

    /// <summary>
    /// For error texts: Door.Key for a member, Door(key) for a constructor parameter,
    /// Door.Open(key) for a method's.
    /// </summary>
    public override string ToString() =>
        asker is null ? "Someone"
        : parameter is null ? $"{asker.DeclaringType!.Name}.{asker.Name}"
        : $"{asker.DeclaringType!.Name}{(asker is ConstructorInfo ? "" : "." + asker.Name)}({parameter.Name})";
}
