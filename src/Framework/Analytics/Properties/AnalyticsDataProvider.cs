using Keystave.Saves;
using Newtonsoft.Json;

namespace Brightloom.Framework.Analytics.Properties;

/// <summary>Everything that was ever reported about this player, each property with its last value.</summary>
public interface IAnalyticsDataProvider
{
    IReadOnlyList<UserPropertyData> UserProperties { get; }
}

/// <summary>Remembers the player's properties from run to run.</summary>
[Saveable(typeof(IAnalyticsDataProvider))]
public sealed class AnalyticsDataProvider : Saveable<AnalyticsSaveData>, IAnalyticsDataProvider
{
    private List<UserPropertyData> userProperties = [];

    public AnalyticsDataProvider(IAnalyticsEventsEmitter analytics) => analytics.OnUserPropertyValueChanged += (key, value) =>
    {
        Set(userProperties, key, value);
        ScheduleSave();
    };

    public IReadOnlyList<UserPropertyData> UserProperties => userProperties;

    protected override AnalyticsSaveData Serialize() => new() { UserProperties = userProperties };

    protected override void Deserialize(AnalyticsSaveData save, DateTime lastSaveTime)
    {
        // What this launch has already reported is newer than the save.
        userProperties.ForEach(property => Set(save.UserProperties, property.Key, property.Value));
        userProperties = save.UserProperties;
    }

    private static void Set(List<UserPropertyData> properties, string key, object? value)
    {
        if (properties.Find(property => property.Key == key) is { } known)
        {
            known.Value = value;
        }
        else
        {
            properties.Add(new UserPropertyData { Key = key, Value = value });
        }
    }
}

public sealed class AnalyticsSaveData : SaveComponent
{
    public override string Name => "Analytics";

    public List<UserPropertyData> UserProperties { get; set; } = [];
}

/// <summary>One property of the player with the value that was reported last.</summary>
public sealed class UserPropertyData
{
    public string Key { get; set; } = "";

    /// <summary>A number, a text or a list of them. The save holds it as plain data, which never names a class.</summary>
    [JsonProperty(TypeNameHandling = TypeNameHandling.None, ItemTypeNameHandling = TypeNameHandling.None)]
    public object? Value { get; set; }
}
