/*
 * Keeps what the player has bought and collected in each vault, and gives out what the drawers
 * hold. All of it rests on one list of records; a missing record means not bought and nothing
 * collected, and one is added only when something changes. CollectReward and OpenColumn check
 * first, then change the record and schedule a save, and raise their event last. Rows and offers
 * come from the config, where the vault's index must be valid for both.
 */
using System.Globalization;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Features;

namespace Brightloom.Vantra.Meta.Vault;

/// <summary>
/// The old vault behind the gate: rows of drawers that open with the player's level. One column is free; the two others open
/// for good with an offer of the store.
/// </summary>
public interface ICryptoVault
{
    /// <summary>In the vault of the town.</summary>
    bool HasRewardsToCollect();

    bool IsRewardCollected(int vaultIndex, CryptoVaultColumnType type, int rewardId);

    bool IsColumnOpened(int vaultIndex, CryptoVaultColumnType type);

    /// <summary>Gives what is in the drawer, or tells the player why they can't have it.</summary>
    /// <param name="rewardId">The stage of its row.</param>
    Task CollectReward(int vaultIndex, CryptoVaultColumnType type, int rewardId);

    /// <summary>It was paid for. Once it is open, nothing more happens.</summary>
    void OpenColumn(int vaultIndex, CryptoVaultColumnType type);
}

public interface ICryptoVaultEventEmitter
{
    /// <summary>
    /// Raised only when a column turns from closed to open, after the save has been scheduled.
    /// </summary>
    event Action<int, CryptoVaultColumnType>? ColumnOpened;

    /// <summary>The player has seen it.</summary>
    event Action<int, CryptoVaultColumnType, int>? RewardCollected;
}

/// <summary>Saves name them.</summary>
public enum CryptoVaultColumnType
{
    Free,
    Cheap,
    Expensive,
}

/// <inheritdoc cref="ICryptoVault"/>
[Saveable(typeof(ICryptoVault), typeof(ICryptoVaultEventEmitter))]
internal sealed class CryptoVault(
    ICryptoVaultConfig config,
    IPlayerLevelProvider player,
    ICurrentEpisodeNumberProvider episodes,
    IRewarder rewarder,
    IQuickPopUp popUp) : Saveable<CryptoVaultSaveData>, ICryptoVault, ICryptoVaultEventEmitter
{
    /// <summary>
    /// Searched by Index, not by position, so the order of the records doesn't matter.
    /// </summary>
    private List<VaultRecord> vaults = [];

    public event Action<int, CryptoVaultColumnType>? ColumnOpened;

    public event Action<int, CryptoVaultColumnType, int>? RewardCollected;

    /// <summary>
    /// Looks for a row that CollectReward would not refuse: column open, level reached, drawer not
    /// yet emptied. A column that isn't bought adds nothing, however high the level.
    /// </summary>
    public bool HasRewardsToCollect() => Enum.GetValues<CryptoVaultColumnType>().Any(type =>
        IsColumnOpened(0, type) && config.Tabs[0].Any(row => row.Level <= player.Level && !IsRewardCollected(0, type, row.Stage)));

    public bool IsRewardCollected(int vaultIndex, CryptoVaultColumnType type, int rewardId) =>
        Find(vaultIndex, type)?.CollectedIds.Contains(rewardId) == true;

    /// <summary>
    /// The free column needs no record and is never marked as bought.
    /// </summary>
    public bool IsColumnOpened(int vaultIndex, CryptoVaultColumnType type) =>
        type == CryptoVaultColumnType.Free || Find(vaultIndex, type)?.Bought == true;

    public async Task CollectReward(int vaultIndex, CryptoVaultColumnType type, int rewardId)
    {
        // The id is the row's Stage, not its position. First throws if the vault has no such row.
        CryptoVaultRewardConfig row = config.Tabs[vaultIndex].First(row => row.Stage == rewardId);
        // The first reason that applies is the only one told: a drawer above the player's level in
        // a closed column is reported as locked, not as unpaid.
        string? refusal = player.Level < row.Level ? "floating.text.locked"
            : !IsColumnOpened(vaultIndex, type) ? "floating.text.crypto.vault"
            : IsRewardCollected(vaultIndex, type, rewardId) ? "floating.text.claimed"
            : null;
        if (refusal is not null)
        {
            popUp.Notify(Localize.Key(refusal));
            return;
        }

        // Marked as collected before anything is awaited. A second call while the reward is still
        // being presented is then refused, and the drawer pays once.
        GetOrAdd(vaultIndex, type).CollectedIds.Add(rewardId);
        ScheduleSave();
        // Null for the free column, which gives the source "growth_fund" and no purchase with real
        // money. The vault needs its entry in Offers even then, because the list is indexed before
        // the column is looked at.
        CryptoVaultOfferConfig? paid = config.Offers[vaultIndex].For(type);
        await rewarder.GiveReward(row.GetReward(type), RewardGivingOptions.FullScreen, new RewardsMetadata
        {
            Source = paid?.InAppId ?? "growth_fund",
            SubSource = episodes.GetCurrentEpisodeNumber().ToString(CultureInfo.InvariantCulture),
            PurchasedWithRealMoney = paid is not null,
        }).WhenRewardsPresented();
        // Comes after the await, so listeners hear of it only when the presentation is over, while
        // IsRewardCollected is already true during it.
        RewardCollected.Raise(vaultIndex, type, rewardId);
    }

    public void OpenColumn(int vaultIndex, CryptoVaultColumnType type)
    {
        // Makes a repeated call harmless: no second save and no second event. The free column
        // always counts as open, so it stops here too.
        if (!IsColumnOpened(vaultIndex, type))
        {
            GetOrAdd(vaultIndex, type).Bought = true;
            ScheduleSave();
            ColumnOpened.Raise(vaultIndex, type);
        }
    }

    /// <summary>
    /// Hands over the live list and not a copy, so later changes also show in this save object.
    /// </summary>
    protected override CryptoVaultSaveData Serialize() => new() { Tabs = vaults };

    protected override void Deserialize(CryptoVaultSaveData save, DateTime lastSaveTime) => vaults = save.Tabs;

    private VaultColumn? Find(int vaultIndex, CryptoVaultColumnType type) =>
        vaults.Find(vault => vault.Index == vaultIndex)?.Columns.Find(column => column.Type == type);

    /// <summary>
    /// Returns the object that is in the list, so what the caller changes on it is what gets saved.
    /// </summary>
    private VaultColumn GetOrAdd(int vaultIndex, CryptoVaultColumnType type)
    {
        if (Find(vaultIndex, type) is { } known)
        {
            return known;
        }

        // The vault may be known already through another column, so it is looked up on its own;
        // otherwise it would get a second record, which Find would never reach.
        VaultRecord? vault = vaults.Find(vault => vault.Index == vaultIndex);
        if (vault is null)
        {
            vaults.Add(vault = new VaultRecord { Index = vaultIndex });
        }

        var column = new VaultColumn { Type = type };
        vault.Columns.Add(column);
        return column;
    }
}

public sealed class CryptoVaultSaveData : SaveComponent
{
    public override string Name => "CryptoVault";

    public List<VaultRecord> Tabs { get; set; } = [];
}

/// <summary>What the player has of one vault.</summary>
public sealed class VaultRecord
{
    public int Index { get; set; }

    public List<VaultColumn> Columns { get; set; } = [];
}

public sealed class VaultColumn
{
    public CryptoVaultColumnType Type { get; set; }

    /// <summary>
    /// Matters for the two paid columns only. A free column has a record just for its CollectedIds,
    /// and this stays false.
    /// </summary>
    public bool Bought { get; set; }

    /// <summary>The stages of the drawers that are empty.</summary>
    public List<int> CollectedIds { get; set; } = [];
}

[MetaFeature]
internal sealed class CryptoVaultMetaFeature : MetaFeatureByEpisodeWithAttempt
{
    public override string Id => "crypto_vault";

    public override int UnlockInEpisode => 2;

    protected override int AttemptInEpisode => 1;
}
