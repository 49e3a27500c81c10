using Newtonsoft.Json;

namespace Brightloom.Framework.Analytics.Properties;

/// <summary>One property of the player with the value that was reported last.</summary>
public sealed class UserPropertyData
{
    public string Key { get; set; } = "";

    /// <summary>A number, a text or a list of them. The save holds it as plain data, which never names a class.</summary>
    [JsonProperty(TypeNameHandling = TypeNameHandling.None, ItemTypeNameHandling = TypeNameHandling.None)]
    public object? Value { get; set; }
}
