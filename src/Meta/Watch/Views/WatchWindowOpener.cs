using Brightloom.Engine.Frame;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Vantra.Meta.Features;

namespace Brightloom.Vantra.Meta.Watch.Views;

/// <summary>
/// Opens the window of the night watch, and shows on its button whether there is something to collect. New players don't
/// see the button.
/// </summary>
/// <param name="notification">There is.</param>
/// <param name="basket">A picture with three frames: empty, something in it, full.</param>
internal sealed class WatchWindowOpener(Element notification, Image basket) : WindowOpener<WatchWindow>, IUpdated
{
    private const float RefreshSeconds = 0.5f;
    private float untilRefresh;

    [Inject]
    private IWatch Watch { get; set; } = null!;

    [Inject]
    private IMetaFeatureSet Features { get; set; } = null!;

    public void Update(FrameClock clock)
    {
        untilRefresh -= clock.UnscaledDelta;
        if (untilRefresh <= 0)
        {
            untilRefresh = RefreshSeconds;
            notification.Active = Watch.CanCollect();
            basket.FrameIndex = Watch.IsMaxCapped ? 2 : notification.Active ? 1 : 0;
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        Object.Active = Features.IsUnlocked<WatchMetaFeature>();
    }
}
