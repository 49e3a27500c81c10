using Brightloom.Framework.Time;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Meta.Watch;

namespace Brightloom.Vantra.Notifications;

/// <summary>Tells the player that the night watch earns nothing more until they come.</summary>
[Install]
public sealed class WatchNotificationsProvider(
    INotificationsConfig config, TimeProvider device, IWatch watch, IMetaFeatureSet features, ITimeProvider time)
    : GameNotificationsProvider("watch_full", config, device)
{
    protected override IEnumerable<TimeSpan> Delays() =>
        features.IsUnlocked<WatchMetaFeature>() && !watch.IsMaxCapped ? [watch.CapTime - time.CurrentTime] : [];
}
