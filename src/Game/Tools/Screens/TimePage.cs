/*
 * Shows the game's clock, day and connection, with buttons to shift the time and open windows.
 * OnCreated starts a chain of commands that ends with setting the refresh time, and builds the
 * page without awaiting it. The lines read their services again every quarter of a second, so
 * later results and the effect of a button appear by themselves.
 */
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.Connectivity.Internet;
using Brightloom.Framework.RefreshTime;
using Brightloom.Framework.Time;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Vantra.RateUs;
using Keystave.Configuration;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>The game's clock and day, to be moved, and the windows about the connection.</summary>
internal sealed class TimePage : Component
{
    /// <summary>
    /// Refreshes counted since this page was created. It starts at 0 and is not stored.
    /// </summary>
    private int days;

    [Inject]
    private IExecutor Executor { get; set; } = null!;

    [Inject]
    private ITimeProvider Clock { get; set; } = null!;

    [Inject]
    private IConfigurableTime Offset { get; set; } = null!;

    [Inject]
    private IRefreshTime Refresh { get; set; } = null!;

    [Inject]
    private IRefreshTimeScheduler Refreshes { get; set; } = null!;

    [Inject]
    private IConnectivityChecker Connectivity { get; set; } = null!;

    [Inject]
    private IConnectivityDebug ConnectivityDebug { get; set; } = null!;

    [Inject]
    private INoInternetWindow NoInternet { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    protected override void OnCreated()
    {
        // The order matters: fetched configs are applied before the time is validated, and the
        // refresh time is set last, after that check.
        Executor.Execute<StartFetchingConfigsCommand>()
            .AndThen<ApplyFetchedConfigsCommand>()
            .AndThen<ValidateTimeCommand>()
            .AndThen<SetRefreshTimeCommand>();
        Refreshes.ExecuteOnRefresh(this, () => days++, Keystave.Modules.Priority.Simple);
        Object.Attach(new Column(32)
        {
            Width = Length.Fill,
            Height = Length.Fill,
            MaxSize = new(1080, 4000),
            Padding = 40,
            Content =
            [
                new Header("Time"),
                new Panel
                {
                    Width = Length.Fill,
                    Content =
                    [
                        Line("Now, in UTC", () => $"{Clock.CurrentTime:yyyy-MM-dd HH:mm:ss}"),
                        Line("The game's day", () => $"{Refresh.CurrentDay}"),
                        new Label("", TextRoles.Name) { Logic = [new TimeToRefreshIndicator("refresh.timeLeft")] },
                        Line("Days begun since", () => $"{days}"),
                        Line("Connected", () => Connectivity.IsConnected() ? "yes" : "no"),
                    ],
                },
                new Row(20) { Width = Length.Fill, Content = [Move("-1 day", -24), Move("-1 hour", -1), Move("+1 hour", 1), Move("+1 day", 24)] },
                new Label("To move the clock, set \"Validate\" to false in the section \"time\" of keystave.json.", TextRoles.Note)
                {
                    Width = Length.Fill,
                    Wraps = true,
                    Active = !Offset.IsConfigurable,
                },
                new NamedRow("Allow a connection", new Switch(!ConnectivityDebug.IsForceDisabled, Allow)),
                new ActionButton("No internet", () => NoInternet.Open(canBeClosed: true)) { Width = Length.Fill },
                new ActionButton("No connection", () => Windows.Open<NoConnectionWindow>()) { Width = Length.Fill },
                new ActionButton("Rating", () => Windows.Open<FeedbackWindow>()) { Width = Length.Fill },
            ],
        });
    }

    /// <summary>
    /// Takes a function and not a text, because the value is asked for again at each refresh.
    /// </summary>
    private static NamedRow Line(string name, Func<string> value) =>
        new(name, new Label("", TextRoles.Name) { Logic = [new AutoRefreshableText(value, refreshSeconds: 0.25f)] });

    /// <summary>
    /// Adds to the offset already there, so clicks add up: "+1 day" twice and "-1 hour" once make
    /// 47 hours. Whether the button can be used is read once, when it is built; the note about
    /// keystave.json is shown in just the opposite case.
    /// </summary>
    private ActionButton Move(string name, int hours) => new(name, () => Offset.CurrentOffset += TimeSpan.FromHours(hours))
    {
        Width = Length.Fill,
        Interactable = Offset.IsConfigurable,
    };

    /// <summary>
    /// Switching on only gives the decision back to the usual checks, so "Connected" can still say
    /// "no" on a device without a network. The switch starts from the opposite of IsForceDisabled.
    /// </summary>
    private void Allow(bool isAllowed)
    {
        if (isAllowed)
        {
            ConnectivityDebug.RestoreConnectivityChecks();
        }
        else
        {
            ConnectivityDebug.ForceDisableConnectivity();
        }
    }
}
