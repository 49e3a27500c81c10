namespace Keystave.Modules;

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
