using System.Collections;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Keystave.Json;

/// <summary>
/// Collections hold what the text says and nothing that their class began with. Their own type is never named: a member
/// declared as a read-only list says enough to read it again, whatever list it holds.
/// </summary>
internal sealed class CollectionsResolver : DefaultContractResolver
{
    /// <summary>One for all: it remembers what it has learned of each class.</summary>
    public static readonly CollectionsResolver Instance = new();

    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
    {
        JsonProperty property = base.CreateProperty(member, memberSerialization);
        if (IsCollection(property.PropertyType))
        {
            property.TypeNameHandling = TypeNameHandling.None;
            property.Writable |= member is PropertyInfo { SetMethod: not null };
            property.ObjectCreationHandling ??= property.Writable ? ObjectCreationHandling.Replace : ObjectCreationHandling.Reuse;
        }

        return property;
    }

    /// <summary>
    /// The library would write and compile code of its own for each class and each member, which takes longer than all that
    /// a start does with it.
    /// </summary>
    protected override IValueProvider CreateMemberValueProvider(MemberInfo member) => new ReflectionValueProvider(member);

    protected override JsonContract CreateContract(Type objectType)
    {
        JsonContract contract = base.CreateContract(objectType);
        if (contract.DefaultCreator is not null)
        {
            contract.DefaultCreator = () => Activator.CreateInstance(contract.CreatedType, nonPublic: true)!;
        }

        return contract;
    }

    protected override JsonArrayContract CreateArrayContract(Type objectType)
    {
        JsonArrayContract contract = base.CreateArrayContract(objectType);
        Prepare(contract, contract.CollectionItemType);
        return contract;
    }

    protected override JsonDictionaryContract CreateDictionaryContract(Type objectType)
    {
        JsonDictionaryContract contract = base.CreateDictionaryContract(objectType);
        Prepare(contract, contract.DictionaryValueType);
        return contract;
    }

    private static void Prepare(JsonContainerContract contract, Type? itemType)
    {
        if (IsCollection(itemType))
        {
            contract.ItemTypeNameHandling = TypeNameHandling.None;
        }

        // A member that can't be set is filled in place.
        if (contract.UnderlyingType.GetMethod("Clear", Type.EmptyTypes) is { } clear)
        {
            contract.OnDeserializingCallbacks.Add((collection, _) => clear.Invoke(collection, null));
        }
    }

    private static bool IsCollection(Type? type) => type != typeof(string) && typeof(IEnumerable).IsAssignableFrom(type);
}
