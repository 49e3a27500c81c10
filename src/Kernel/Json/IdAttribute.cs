using Keystave.Modules;

namespace Keystave.Json;

/// <summary>Base of the markers that give the classes of a family of records their ids in JSON, one marker for each family.</summary>
public abstract class IdAttribute(string id) : KeystaveAttribute
{
    public string Id { get; } = id;
}
