/*
 * Shows the watch's hourly income, its elapsed time and its pending rewards, and lets the player
 * collect them. Build lays out the controls once; Initialize then calls Refresh, which fills in
 * whatever depends on the state of the watch. The meter and the countdown renew their own texts,
 * while the picture, buttons and rewards change only in Refresh. While nothing can be collected,
 * Refresh schedules itself for the next collection time, and closing the window cancels that call.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Time;
using Brightloom.Framework.Tutorial;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Vantra.Meta.Features;

namespace Brightloom.Vantra.Meta.Watch;

/// <summary>What the night watch earns, how long it has been out, and what is in its basket.</summary>
public sealed class WatchWindow(
    IWatch watch,
    IWatchConfig incomes,
    ICurrentEpisodeProvider episodes,
    ITimeProvider time,
    IScheduler scheduler,
    IQuickEarnings quickEarnings,
    IQuickPopUp popUp,
    IWindowBuilder windows) : Window
{
    private readonly Image watchman = new("Lobby/watchman@3", 260);
    private readonly RewardsPanel rewardsPanel = new();
    private readonly Label emptyText = new(Localize.Key("watch.empty"), TextRoles.Name);
    private ActionButton claimButton = null!;
    private ActionButton waitButton = null!;
    /// <summary>
    /// The pending call of Refresh; null once the rewards can be collected.
    /// </summary>
    private ScheduledAction? waiting;

    /// <summary>
    /// Stands still at the cap, so the text and the meter never run past the longest watch.
    /// </summary>
    private TimeSpan TimePassed => (watch.IsMaxCapped ? watch.CapTime : time.CurrentTime) - watch.LastCollection;

    protected override Element Build() => new WindowPanel(Localize.Key("watch.header"), Close)
    {
        Content =
        [
            BuildEarnings(),
            new ActionButton(Localize.Key("quick.open"), OpenQuickEarnings, "Icons/FastForward")
            {
                Width = Length.Fill,
                Logic = [new FeatureAnchor("quick_earnings"), new TutorialAnchor("quick_earnings")],
            },
        ],
    };

    protected override void Initialize() => Refresh();

    /// <summary>
    /// Without this, Refresh could still run on a window that has closed.
    /// </summary>
    protected override void BeforeClosing() => waiting?.Cancel();

    protected override void OnBackgroundClick() => Close();

    /// <summary>
    /// Rates come per minute and are shown per hour: 5 a minute reads as 300.
    /// </summary>
    private static Row Income(string icon, int perMinute) => new(12)
    {
        Content = [new Icon(icon, 72), new Label(Localize.Key("watch.perHour", new Amount(perMinute * 60)), TextRoles.Value)],
    };

    private Column BuildEarnings()
    {
        int episode = episodes.LastOpenedEpisode.Number;
        var passed = new Meter(Palette.Gold);
        passed.Label.Add(new AutoRefreshableText(() =>
        {
            // Share of the longest watch: 3 hours of 12 give 0.25. The meter is set here because
            // this callback runs again with each renewal of the text.
            passed.Value = (float)(TimePassed / (watch.CapTime - watch.LastCollection));
            return Localize.Key("watch.timePassed", TimePassed.ToHoursMinutesSecondsString());
        }));
        claimButton = new ActionButton(Localize.Key("watch.claim"), Claim) { Width = Length.Fill, Tone = ButtonTone.Call, Logic = [new TutorialAnchor("watch_claim")] };
        waitButton = new ActionButton(" ") { Width = Length.Fill, Interactable = false };
        waitButton.Label!.Add(new AutoRefreshableText(() =>
            Localize.Key("watch.wait", (watch.NextCollectionTime - time.CurrentTime).ToMinutesSecondsString())));
        // Only this column hides with the watch feature; the quick earnings button lies outside it
        // and has its own anchor.
        return new Column(Theme.Window.Spacing)
        {
            Width = Length.Fill,
            Logic = [new HideByFeature("watch")],
            Content =
            [
                new Row(48)
                {
                    Content =
                    [
                        watchman,
                        new Column(20)
                        {
                            Content =
                            [
                                Income(SoftCurrency.Instance.Icon, incomes.GetGoldIncomePerMinute(episode)),
                                Income("Drops/bead-3", incomes.GetExpIncomePerMinute(episode)),
                            ],
                        },
                    ],
                },
                passed,
                new Element
                {
                    Height = Theme.Cell.Size,
                    Content = [emptyText, new Row(24) { Logic = [rewardsPanel] }],
                },
                claimButton,
                waitButton,
            ],
        };
    }

    private void Refresh()
    {
        // Read once, so that exactly one of the two buttons is active.
        bool canCollect = watch.CanCollect();
        watchman.FrameIndex = Watchman.FrameOf(watch);
        claimButton.Active = canCollect;
        waitButton.Active = !canCollect;
        List<Reward> rewards = watch.GetPendingRewards();
        emptyText.Active = rewards.Count == 0;
        rewardsPanel.InitWith(rewards, animate: true).Forget();
        // CanCollect is still false at the very moment of NextCollectionTime, so a call that comes
        // exactly then schedules another.
        waiting = canCollect ? null : scheduler.ScheduleTo(watch.NextCollectionTime, Refresh);
    }

    private void Claim()
    {
        // Collect does nothing if the time has not come; the window closes either way, so no
        // Refresh is needed.
        watch.Collect();
        Close();
    }

    private void OpenQuickEarnings()
    {
        // With no tries left the player gets a notice and stays in this window.
        if (quickEarnings.GetAmountOfTriesLeft() < 1)
        {
            popUp.Notify(Localize.Key("info.popup.attempts"));
        }
        else
        {
            windows.Open<QuickEarningsWindow>();
        }
    }
}
