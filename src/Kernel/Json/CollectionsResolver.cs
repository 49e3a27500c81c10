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

    protected override IValueProvider CreateMemberValueProvider(MemberInfo member) =>
        member is PropertyInfo { DeclaringType.IsValueType: false } property ? new PropertyValues(property) : base.CreateMemberValueProvider(member);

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

    private sealed class PropertyValues(PropertyInfo property) : IValueProvider
    {
        private Func<object, object?>? get;
        private Action<object, object?>? set;

        public object? GetValue(object target) => (get ??= Accessors.GetterOf(property))(target);

        public void SetValue(object target, object? value) => (set ??= Accessors.SetterOf(property))(target, value);
    }
}
