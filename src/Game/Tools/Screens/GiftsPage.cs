/*
 * Brings a loaded player into a chosen state and opens the window that shows it. The states are
 * set through the save interface of each feature, which reaches days and claims that normal play
 * would take days to produce. The action passed in by the creator picks the method, and it runs
 * only after loading, or the loaded save could overwrite the sample.
 */
using Brightloom.Framework.RefreshTime;
using Brightloom.Vantra.Meta.Gifts.DailyBounties;
using Brightloom.Vantra.Meta.Gifts.RookieLogin;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Vault;
using Keystave.Saves;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>The calendars of a player who has come and gone for some days, and the vault of one who has learned something.</summary>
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

    [Inject]
    private IPlayerExperience Experience { get; set; } = null!;

    [Inject]
    private ICryptoVault Vault { get; set; } = null!;

    protected override void OnCreated() => Executor.LoadPlayer().AndThen(() => show(this));

    /// <summary>
    /// The last tracked day is today, so the sample doesn't count as days missed.
    /// </summary>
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
        // Serializes the started calendar and changes only three fields, so the start just
        // recorded and the rest stay as they are.
        var save = (RookieLoginGiftsSaveData)((ISaveable)Gifts).Serialize();
        (save.TotalDay, save.LostDays, save.ClaimedDays) = (5, [3], [1, 2]);
        ((ISaveable)Gifts).Deserialize(save, default);
        Windows.Open<RookieLoginGiftsWindow>();
    }

    /// <summary>
    /// Experience and collected rewards are both set before the window opens, so it shows some
    /// steps taken and others still open.
    /// </summary>
    public void ShowVault()
    {
        Experience.Add(3600);
        ((ISaveable)Vault).Deserialize(
            new CryptoVaultSaveData { Tabs = [new VaultRecord { Columns = [Column(CryptoVaultColumnType.Free, 1, 2), Column(CryptoVaultColumnType.Cheap, 1)] }] },
            default);
        Windows.Open<CryptoVaultWindow>();
    }

    /// <summary>
    /// Each column counts as bought, so its rewards aren't held back by a purchase.
    /// </summary>
    private static VaultColumn Column(CryptoVaultColumnType type, params List<int> collected) => new() { Type = type, Bought = true, CollectedIds = collected };
}
