using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Analytics.Mock;

/// <summary>For runs that nobody wants to hear of, such as simulated ones.</summary>
public sealed class MockAnalytics : IAnalytics
{
    public void TrackGameEvent(string eventKey, Dictionary<string, object?> eventParams)
    {
    }

    public void Track<T>(T ev)
        where T : AnalyticalEvent
    {
    }

    public void TrackBusinessEvent(
        string currency,
        decimal amount,
        string productTransactionID,
        string businessEventId,
        double nominalPrice,
        Dictionary<string, object?> extraParams)
    {
    }

    public void SetUserProperty(string key, object? value)
    {
    }

    public Task RegisterPlatform(IAnalyticsEventTracker eventTracker) => Task.CompletedTask;

    public void SetUpPlatforms(IReadOnlyList<AnalyticalPlatformConfig> configs)
    {
    }

    public void SetUserId(string id)
    {
    }

    public void SetReady()
    {
    }

    public void ResetBlacklistUserProperties()
    {
    }
}

/// <summary>Takes the place of <see cref="AnalyticsInstaller"/>: a run leaves out the one or the other.</summary>
[Install]
public sealed class MockAnalyticsInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) => services.Add<IAnalytics>().ImplementedBy<MockAnalytics>().AsSingleton();
}
