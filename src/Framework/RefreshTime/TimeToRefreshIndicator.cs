using Brightloom.Engine.Scenes;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.Localization;
using Brightloom.Framework.UI.Widgets;
using Keystave.Injection;

namespace Brightloom.Framework.RefreshTime;

/// <summary>Counts down to the next day on the label it is on. Without a connection it says that what comes by the day waits.</summary>
/// <param name="refreshKey">The key of a text in which "{0}" is the time left.</param>
public sealed class TimeToRefreshIndicator(string refreshKey) : Component
{
    [Inject]
    private IRefreshTime RefreshTime { get; set; } = null!;

    [Inject]
    private IConnectivityChecker Connectivity { get; set; } = null!;

    protected override void OnCreated() => Object.Add(new AutoRefreshableText(() => Connectivity.IsConnected()
        ? Localize.Key(refreshKey, RefreshTime.TimeTillRefresh.ToHoursMinutesSecondsString())
        : Localize.Key("refresh.offline")));
}
