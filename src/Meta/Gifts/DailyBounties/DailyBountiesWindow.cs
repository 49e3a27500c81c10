/*
 * Shows the doors of the week and a strip of tins, and decides when the lobby draws attention to
 * them. The window holds no claim state: Refresh redraws it from IDailyBounties at the start and
 * at each availability event. All open doors are claimed together in BeforeClosing, so the button,
 * a card or a tap on the background only has to close the window. A tin is claimed by its own tap
 * while the window stays open. The alerter and the command ask the same bounties, and both also
 * require a connection.
 */
using System.Numerics;
using Brightloom.Engine.Tasks;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.Alerter;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.RefreshTime;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Style.Audio;
using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Gifts.DailyBounties;

/// <summary>The week's calendar, and below it the tins that fill every second day. However it is closed, the player has what was open.</summary>
public sealed class DailyBountiesWindow(IDailyBounties bounties, IDailyBountiesEventsEmitter events, IDailyChestsConfig chests) : Window
{
    private const int DaysInStrip = 10;
    private readonly GiftWeek week = new();
    private readonly Label total = new("", TextRoles.Value);
    private readonly Row tins = new() { Width = Length.Fill, Height = DailyChestView.Tall };
    private readonly Meter chestsSlider = new(Palette.Gold) { Anchor = At.Top, Margin = new Edges(0, 92, 0, 0) };
    private ActionButton claimButton = null!;

    protected override Element Build()
    {
        claimButton = new ActionButton(Localize.Key("bounties.claim"), Close) { Width = Length.Fill, Tone = ButtonTone.Call };
        var calendar = new WindowPanel(Localize.Key("feature.daily_bounties"), Close)
        {
            Content =
            [
                week,
                new Label("", TextRoles.Note) { Logic = [new TimeToRefreshIndicator("refresh.timeLeft")] },
                total,
                new Element { Width = Length.Fill, Height = DailyChestView.Tall, Content = [chestsSlider, tins] },
                claimButton,
            ],
        };
        return new Element { Content = [new Image("Gifts/string@2", 360) { Anchor = At.Top, Offset = new Vector2(0, -226) }, calendar] };
    }

    protected override void Initialize()
    {
        events.DailyBountiesAvailabilityChanged += OnAvailabilityChanged;
        Refresh();
    }

    protected override void OnBackgroundClick() => Close();

    protected override void BeforeClosing()
    {
        // Must come before the claim, which can raise this event before it returns and would then
        // redraw a window that is closing.
        events.DailyBountiesAvailabilityChanged -= OnAvailabilityChanged;
        // Not awaited: the doors are marked as claimed and their rewards reserved before the call
        // returns, and the presentation goes on without this window. With no open door it does
        // nothing.
        bounties.ClaimWeekRewards().Forget();
    }

    /// <summary>A player who waits for the new day sees its door open.</summary>
    private void OnAvailabilityChanged(bool isAvailable) => Refresh();

    private void Refresh()
    {
        week.Show(bounties.GetWeekBountiesState().Select(gift => new GiftCard(gift, _ => Close())));
        total.Text = Localize.Key("bounties.total", bounties.GetDailyChestsState().CurrentDay);
        // Looks at the doors only; a full tin alone leaves the button inactive, as tins are
        // claimed by tapping them.
        claimButton.Active = bounties.HasDailyRewardsToClaim;
        RefreshChests();
    }

    /// <summary>Always ten days: those with the oldest full tin, otherwise those with today.</summary>
    private void RefreshChests()
    {
        DailyChestsState state = bounties.GetDailyChestsState();
        // Integer division finds the block of ten. On day 23 without full tins, 22 / 10 * 10 gives
        // 20, so days 21 to 30 are shown; day 20 still belongs to 11 to 20. If the tin of day 8 is
        // still full, the strip goes back to days 1 to 10.
        int first = (state.UnclaimedDays.DefaultIfEmpty(state.CurrentDay).Min() - 1) / DaysInStrip * DaysInStrip;
        // Walks over a copy, because destroying a tin may change the list of children.
        foreach (SceneObject tin in tins.Children.ToArray())
        {
            tin.Destroy();
        }

        // Tins exist for even days only, so a strip has five: after 20 come 22, 24, 26, 28 and 30.
        for (int day = first + 2; day <= first + DaysInStrip; day += 2)
        {
            // Full tins are asked for first, since by its day alone a past tin would pass for
            // claimed. On day 9 with tin 8 unclaimed, 6 is claimed, 8 is ready and 10 is closed.
            GiftStatus status = state.UnclaimedDays.Contains(day) ? GiftStatus.ReadyToClaim
                : state.CurrentDay < day ? GiftStatus.Closed
                : GiftStatus.Claimed;
            tins.Attach(new DailyChestView(new Gift(day, [chests.GetChestReward(day)], status), chest => ClaimChest(chest).Forget()));
        }

        // Each tin stands in the middle of its two days.
        chestsSlider.Value = Math.Min(1, (state.CurrentDay - first - 1) / (float)DaysInStrip);
    }

    private async Task ClaimChest(int day)
    {
        // The day leaves the unclaimed list before the task is returned, so the redraw already
        // shows the tin empty while the reward is still being presented. Awaiting first would
        // leave it looking full until then.
        Task claimed = bounties.ClaimChest(day);
        RefreshChests();
        await claimed;
    }
}

/// <summary>A tin: closed, full with its lid ajar, or empty. Before it is full a tap tells what will be in it.</summary>
internal sealed class DailyChestView : Button
{
    public const float Tall = 216;
    private readonly bool isFull;

    public DailyChestView(Gift gift, Action<int> onClick)
    {
        isFull = gift.Status == GiftStatus.ReadyToClaim;
        Width = Length.Fill;
        Height = Tall;
        Content =
        [
            isFull ? new Image("Effects/glow", 260) { Anchor = At.Top, Offset = new Vector2(0, -50), Tint = Palette.Gold } : null,
            new Image("Gifts/tin", 150)
            {
                Anchor = At.Top,
                FrameIndex = gift.Status switch { GiftStatus.Closed => 0, GiftStatus.ReadyToClaim => 1, _ => 2 },
            },
            new Label($"{gift.Day}", TextRoles.Value) { Anchor = At.Bottom, Color = isFull ? Palette.Gold : Palette.Text },
            isFull ? new Badge { Offset = new Vector2(-4, 0) } : null,
        ];
        Logic = [new TapButton(), new Choosing(this, gift, onClick)];
    }

    protected override int Appeal => isFull ? 1 : -1;

    private sealed class Choosing(DailyChestView tin, Gift gift, Action<int> claim) : Component
    {
        [Inject]
        private IRewardsInfoBubbleProvider Provider { get; set; } = null!;

        /// <summary>
        /// The gift is fixed when the tin is made; a change of status reaches the player through
        /// the new tins that RefreshChests creates.
        /// </summary>
        protected override void OnStart() => tin.Clicked += () =>
        {
            if (gift.Status == GiftStatus.ReadyToClaim)
            {
                claim(gift.Day);
            }
            else
            {
                Provider.Show(tin, gift.Rewards);
            }
        };
    }
}

[Alert]
internal sealed class DailyBountiesAlerter : IAlerter
{
    private readonly IDailyBounties bounties;
    private readonly IConnectivityChecker connectivity;

    public DailyBountiesAlerter(IDailyBounties bounties, IDailyBountiesEventsEmitter events, IConnectivityChecker connectivity)
    {
        (this.bounties, this.connectivity) = (bounties, connectivity);
        // Alerted depends on both the rewards and the connection, so a change of either is passed
        // on. The arguments are ignored because Alerted is worked out anew when it is read.
        events.DailyBountiesAvailabilityChanged += _ => AlerterUpdated.Raise();
        connectivity.ConnectivityChanged += _ => AlerterUpdated.Raise();
    }

    public event Action? AlerterUpdated;

    public string Id => "daily_bounties";

    /// <summary>
    /// Full tins count here too, not only open doors.
    /// </summary>
    public bool Alerted => bounties.HasRewardsToClaim && connectivity.IsConnected();
}

/// <summary>Who comes into the lobby sees the calendar when it has something for them, and goes on when they close it.</summary>
public sealed class TryShowDailyBountiesCommand(
    IWindowBuilder windows, IDailyBounties bounties, IMetaFeatureSet features, IConnectivityChecker connectivity) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        // The feature is open beyond episode 3, or in episode 3 after one try. A full tin is
        // enough to open the calendar even if no door is ready.
        if (features.IsUnlocked<DailyBountiesMetaFeature>() && bounties.HasRewardsToClaim && connectivity.IsConnected())
        {
            CompleteAfter(windows.Open<DailyBountiesWindow>().WaitForClosed());
        }
    }
}
