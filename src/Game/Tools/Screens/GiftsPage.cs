using Brightloom.Framework.RefreshTime;
using Brightloom.Vantra.Meta.Gifts.DailyBounties;
using Brightloom.Vantra.Meta.Gifts.RookieLogin;
using Keystave.Saves;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>The calendars of a player who has come and gone for some days.</summary>
internal sealed class GiftsPage(Action<GiftsPage> show) : Component
{
    [Inject]
    private IExecutor Executor { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    [Inject]
    private IRefreshTime RefreshTime { get; set; } = null!;

    [Inject]
    private IDailyBounties Bounties { get; set; } = null!;

    [Inject]
    private IRookieLoginGifts Gifts { get; set; } = null!;

    protected override void OnCreated() => Executor.LoadPlayer().AndThen(() => show(this));

    public void ShowWeek()
    {
        ((ISaveable)Bounties).Deserialize(
            new DailyBountiesSaveData { LastTrackedDay = RefreshTime.CurrentDay, LastClaimedDay = 1, PendingDays = 2, TotalDay = 7, UnclaimedChests = [4, 6] },
            default);
        Windows.Open<DailyBountiesWindow>();
    }

    public void ShowNewcomer()
    {
        Gifts.RecordStart();
        var save = (RookieLoginGiftsSaveData)((ISaveable)Gifts).Serialize();
        (save.TotalDay, save.LostDays, save.ClaimedDays) = (5, [3], [1, 2]);
        ((ISaveable)Gifts).Deserialize(save, default);
        Windows.Open<RookieLoginGiftsWindow>();
    }
}
