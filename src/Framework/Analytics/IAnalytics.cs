namespace Brightloom.Framework.Analytics;

/// <summary>Takes the reports of all features and hands them to whoever keeps them.</summary>
public interface IAnalytics
{
    void TrackGameEvent(string eventKey, Dictionary<string, object> eventParams);
}
