/*
 * Writes current and maximum energy on the Purse it sits on, with a countdown below. The amount
 * follows EnergyChanged between creation and destruction, while the label keeps asking TimeLeft
 * for its text. The object must be a Purse, or the cast in Show throws.
 */
using System.Numerics;
using Brightloom.Framework.Time;
using Brightloom.Framework.UI.Widgets;

namespace Brightloom.Vantra.Meta.Energy;

/// <summary>Keeps the energy on a <see cref="Purse"/>, and below it the time until the next point comes back.</summary>
public sealed class EnergyIndicator : Component
{
    [Inject]
    private IEnergy Energy { get; set; } = null!;

    [Inject]
    private IEnergyEventsEmitter EventsEmitter { get; set; } = null!;

    [Inject]
    private ITimeProvider TimeProvider { get; set; } = null!;

    protected override void OnCreated()
    {
        Object.Attach(new Label("", TextRoles.SmallValue)
        {
            Anchor = At.Bottom,
            Offset = new Vector2(0, 40),
            Logic = [new AutoRefreshableText(TimeLeft)],
        });
        EventsEmitter.EnergyChanged += Show;
        // The event reports changes, so the first amount has to be read here.
        Show((Energy.CurrentValue, Energy.MaxValue));
    }

    protected override void OnDestroyed() => EventsEmitter.EnergyChanged -= Show;

    private void Show((int Current, int Max) energy) => ((Purse)Object).Amount = $"{energy.Current}/{energy.Max}";

    private string TimeLeft()
    {
        TimeSpan left = Energy.NextRestoreTime - TimeProvider.CurrentTime;
        // Empty when energy is full or under a second remains; 245.9 seconds give "04:05", since
        // the format drops fractions.
        return Energy.CurrentValue >= Energy.MaxValue || left.TotalSeconds < 1 ? "" : $"{left:mm\\:ss}";
    }
}
