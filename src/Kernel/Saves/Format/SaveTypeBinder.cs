using Keystave.Modules;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Keystave.Saves.Format;

/// <summary>
/// Limits the types that a save can name to the modules' own. Writing is as strict as reading: better an error during
/// development than a save that nobody can read.
/// </summary>
internal sealed class SaveTypeBinder : ISerializationBinder
{
    private Dictionary<string, Type>? types;

    private Dictionary<string, Type> Known => types ??= Types.CachedTypes
        .Where(type => !type.IsAbstract && !type.IsGenericTypeDefinition)
        .GroupBy(type => type.FullName!)
        .ToDictionary(group => group.Key, group => group.First());

    public void BindToName(Type serializedType, out string? assemblyName, out string? typeName)
    {
        assemblyName = serializedType.Assembly.GetName().Name;
        typeName = Known.ContainsKey(serializedType.FullName!) ? serializedType.FullName : throw new JsonSerializationException(
            $"A save can't name the type {serializedType}. Declare the member with this type, or use one of a module's own classes.");
    }

    public Type BindToType(string? assemblyName, string typeName) =>
        Known.GetValueOrDefault(typeName) ?? throw new JsonSerializationException($"The save names an unknown type, {typeName}.");
}
