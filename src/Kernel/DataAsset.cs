using Brightloom.Engine.Resources;
using Keystave.Json;
using Keystave.Modules;
using Newtonsoft.Json;

namespace Keystave;

/// <summary>
/// Base of a service that is mostly authored data: its properties are filled from the resource CLASS.json when it is
/// created, and it is bound like any other. For tables that designers balance, take a configuration instead.
/// </summary>
public abstract class DataAsset
{
    private static readonly JsonSerializerSettings Settings = new() { ContractResolver = CollectionsResolver.Instance };

    protected DataAsset(ResourceFiles resources)
    {
        string path = GetType().Name + ".json";
        try
        {
            // The initializers of a derived class have already run, its constructor has not.
            JsonConvert.PopulateObject(resources.ReadText(path), this, Settings);
        }
        catch (JsonException error)
        {
            throw new KeystaveException($"The resource {path} can't be read: {error.Message}", error);
        }
    }
}
