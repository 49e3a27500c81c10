/*
 * Shows the rookie gifts, signals when one can be taken, and starts the seven days from the lobby.
 * The window holds no gift state of its own: a tap calls ClaimRewards, which marks the day and
 * raises the availability event, and ShowCards then rebuilds the week from the handler's new
 * state. The alerter listens to the same event. Both the command and the window call RecordStart,
 * which does nothing once the days have begun.
 */
using System.Numerics;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Alerter;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.RefreshTime;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Vantra.Meta.Features;
using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Gifts.RookieLogin;

/// <summary>A newcomer's seven gifts. They are taken one by one, and the window stays.</summary>
public sealed class RookieLoginGiftsWindow(IRookieLoginGifts gifts, IRookieLoginGiftsEventsEmitter events, IRefreshTime refreshTime) : Window
{
    private readonly GiftWeek week = new();

    protected override Element Build() => new()
    {
        Content =
        [
            new Image("Lobby/gifts@2", 240) { Anchor = At.Top, Offset = new Vector2(0, -196) },
            new WindowPanel(Localize.Key("feature.rookie_login"), Close)
            {
                Content =
                [
                    new Label(Localize.Key("rookie.body"), TextRoles.Name) { Width = Length.Fill, Wraps = true, LineSpacing = 1.1f },
                    week,
                    new Label("", TextRoles.Note)
                    {
                        Logic = [new AutoRefreshableText(() => Localize.Key("rookie.endsIn", gifts.EndPeriod.ToDaysHoursMinutesSecondsString()))],
                    },
                ],
            },
        ],
    };

    protected override void Initialize()
    {
        // Who went into battle before they were announced finds the first one all the same.
        gifts.RecordStart();
        // Subscribed after RecordStart, which may raise this very event, so the cards are built
        // once by the call below and not twice.
        events.RookieLoginGiftsAvailabilityChanged += ShowCards;
        ShowCards();
    }

    protected override void OnBackgroundClick() => Close();

    /// <summary>
    /// Without this the emitter would keep the closed window alive and go on rebuilding its cards.
    /// </summary>
    protected override void BeforeClosing() => events.RookieLoginGiftsAvailabilityChanged -= ShowCards;

    private void ShowCards() => week.Show(gifts.GetRookieLoginState().Select(CardOf));

    private GiftCard CardOf(Gift gift)
    {
        // A closed gift is missed only if its day has come: with CurrentDay 3, an unclaimed day 2
        // is missed while day 4 is still ahead. Several rewards get smaller cells to share the
        // row.
        var card = new GiftCard(
            gift,
            day => gifts.ClaimRewards(day).Forget(),
            cellSize: gift.Rewards.Count > 1 ? 122 : 150,
            missed: gift.Status == GiftStatus.Closed && gift.Day <= gifts.CurrentDay);
        // Only the very next day counts down to the refresh. On day 7 no card matches, and before
        // the start, at 0, it is day 1.
        if (gift.Day == gifts.CurrentDay + 1)
        {
            card.SetNextRewardTime(() => Localize.Key("gifts.in", refreshTime.TimeTillRefresh.ToHoursMinutesSecondsString()));
        }

        return card;
    }
}

[Alert]
internal sealed class RookieLoginGiftsAlerter : IAlerter
{
    private readonly IRookieLoginGifts gifts;
    private readonly IConnectivityChecker connectivity;

    public RookieLoginGiftsAlerter(IRookieLoginGifts gifts, IRookieLoginGiftsEventsEmitter events, IConnectivityChecker connectivity)
    {
        (this.gifts, this.connectivity) = (gifts, connectivity);
        // Alerted depends on the gifts and on the connection, so a change in either must be
        // announced.
        events.RookieLoginGiftsAvailabilityChanged += () => AlerterUpdated.Raise();
        connectivity.ConnectivityChanged += _ => AlerterUpdated.Raise();
    }

    public event Action? AlerterUpdated;

    public string Id => "rookie_login";

    public bool Alerted => gifts.HasRewardsToClaim && connectivity.IsConnected();
}

/// <summary>The seven days begin when the player first finds the gifts in the lobby.</summary>
public sealed class TryToStartRookieLoginGiftsCommand(
    IRookieLoginGifts gifts, IMetaFeatureSet features, IConnectivityChecker connectivity) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        // The feature also counts as locked once the seven days have ended, so this check covers
        // both ends.
        if (features.IsUnlocked<RookieLoginGiftsMetaFeature>() && connectivity.IsConnected())
        {
            gifts.RecordStart();
        }
    }
}
