using Keystave.Saves;

namespace Brightloom.Framework.Analytics.Properties;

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
