/*
 * Shows buttons that open the watch window after different times away, and one for the quick
 * earnings window. Show waits for the player to be loaded, tracks two victories and only then
 * attaches the column of buttons. The watch time is the state that the Away buttons set for their
 * window.
 */
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Watch;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>What the night watch has for a player who was away for a while.</summary>
internal sealed class WatchPage : Component
{
    [Inject]
    private IExecutor Executor { get; set; } = null!;

    [Inject]
    private IWatchConfigurator Watch { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    [Inject]
    private IStagesProgressionTracker Progress { get; set; } = null!;

    protected override void OnCreated() => Executor.LoadPlayer().AndThen(Show);

    private void Show()
    {
        // He isn't there before.
        Progress.Track(BattleResult.Victory(0, 0, []));
        Progress.Track(BattleResult.Victory(0, 0, []));
        Object.Attach(BuildPage());
    }

    private Column BuildPage() => new(40)
    {
        Width = 640,
        Content =
        [
            Away("A few minutes", TimeSpan.FromSeconds(595)),
            Away("Some hours", TimeSpan.FromHours(3.5)),
            Away("All night", TimeSpan.FromHours(10)),
            new ActionButton("Extra round", () => Windows.Open<QuickEarningsWindow>()) { Width = Length.Fill },
        ],
    };

    private ActionButton Away(string name, TimeSpan duration) => new(name, () =>
    {
        // The time is set before the window opens, and again at each tap, so the buttons work in
        // any order. The shortest one is 595 seconds, or 9 minutes 55.
        Watch.SetWatchTime(duration);
        Windows.Open<WatchWindow>();
    })
    {
        Width = Length.Fill,
    };
}
