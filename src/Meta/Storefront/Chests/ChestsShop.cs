using Brightloom.Framework.Time;
using Brightloom.Vantra.Meta.Equipment.Rewards;

namespace Brightloom.Vantra.Meta.Storefront.Chests;

/// <summary>Sells chests and opens them.</summary>
public interface IChestsShop
{
    /// <summary>Null if no chest is called so.</summary>
    ShopChest? Get(string id);

    Task<bool> TryBuySingle(ShopChest chest);

    /// <summary>False also for a chest that isn't sold in bulk.</summary>
    Task<bool> TryBuyMultiple(ShopChest chest);
}

/// <summary>Opens some chests for adverts, each once in a while.</summary>
public interface IAdChestShop
{
    /// <summary>A chest can be opened for an advert, or no longer.</summary>
    event Action? ChestAvailabilityChanged;

    bool IsAvailableAny();

    bool CanOpenForAd(ShopChest chest);

    /// <summary>The end of time for a chest that is never opened for adverts.</summary>
    DateTime NextCollectTime(ShopChest chest);

    Task<bool> TryBuySingleForAd(ShopChest chest);
}

public interface IGuaranteedChestRewardInfoProvider
{
    /// <summary>1 when the next chest holds the prize for sure. Only for chests with one.</summary>
    int NextGuaranteedRewardPeriod(ShopChest chest);
}

/// <summary>Sells a chest whose content is known before, such as the first one of a player.</summary>
public interface IPresetChestsShop
{
    /// <param name="presetEquipment">The id of the item in it.</param>
    Task<bool> TryBuyPreset(ShopChest chest, string presetEquipment);
}

public interface IShopChestEventEmitter
{
    /// <summary>So many of a chest were opened.</summary>
    event Action<ShopChest, int>? ChestOpened;
}

/// <inheritdoc cref="IChestsShop"/>
[Saveable(typeof(IChestsShop), typeof(IAdChestShop), typeof(IGuaranteedChestRewardInfoProvider), typeof(IPresetChestsShop), typeof(IShopChestEventEmitter))]
internal sealed class ChestsShop(IShopChestsConfig config, IChestEquipGenerator generator, IShop shop, ITimeProvider time, IScheduler scheduler)
    : Saveable<ShopChestsSaveData>, IChestsShop, IAdChestShop, IGuaranteedChestRewardInfoProvider, IPresetChestsShop, IShopChestEventEmitter
{
    private ShopChestsSaveData openings = new();

    public event Action? ChestAvailabilityChanged;

    public event Action<ShopChest, int>? ChestOpened;

    public override Task Start()
    {
        foreach (ShopChestConfig chest in config.Chests.Where(chest => openings.TakenForAdTime.ContainsKey(chest.Id)))
        {
            AnnounceNextCollectTime(new ShopChest(chest));
        }

        return Task.CompletedTask;
    }

    public ShopChest? Get(string id) => config.GetById(id) is { } chest ? new ShopChest(chest) : null;

    public Task<bool> TryBuySingle(ShopChest chest) => TryOpen(chest, chest, 1, () => [Draw(chest)], Unboxed(chest, chest.Id));

    public async Task<bool> TryBuyMultiple(ShopChest chest) => chest.Config.BulkOffer is { ChestsAmount: var amount }
        && await TryOpen(
            chest,
            new MultipleChestsPurchasable(chest),
            amount,
            () => [.. Enumerable.Range(0, amount).Select(_ => Draw(chest))],
            Unboxed(chest, $"{chest.Id}_x{amount}"));

    public Task<bool> TryBuyPreset(ShopChest chest, string presetEquipment) =>
        TryOpen(chest, chest, 1, () => [new EquipmentReward(presetEquipment)], Unboxed(chest, chest.Id));

    public int NextGuaranteedRewardPeriod(ShopChest chest) =>
        Math.Max(1, chest.Config.Guaranteed!.Period - openings.GuaranteedChestCounters.GetValueOrDefault(chest.Id));

    public bool IsAvailableAny() => config.Chests.Any(chest => CanOpenForAd(new ShopChest(chest)));

    public bool CanOpenForAd(ShopChest chest) => NextCollectTime(chest) <= time.CurrentTime;

    public DateTime NextCollectTime(ShopChest chest) =>
        !chest.Config.CanOpenForAd ? DateTime.MaxValue
        : openings.TakenForAdTime.TryGetValue(chest.Id, out DateTime taken) && taken <= time.CurrentTime ? taken + chest.Config.AdsTimer
        : time.CurrentTime;

    public async Task<bool> TryBuySingleForAd(ShopChest chest)
    {
        if (!CanOpenForAd(chest) || !await TryOpen(chest, new AdShopChest(chest), 1, OpenForAd, new RewardsMetadata { Source = chest.Id, SubSource = "ads" }))
        {
            return false;
        }

        AnnounceNextCollectTime(chest);
        ChestAvailabilityChanged.Raise();
        return true;

        // Together with its content, so that no crash lets the chest be opened twice.
        IReadOnlyList<Reward> OpenForAd()
        {
            Reward reward = Draw(chest);
            openings.TakenForAdTime[chest.Id] = time.CurrentTime;
            return [reward];
        }
    }

    protected override ShopChestsSaveData Serialize() => openings;

    protected override void Deserialize(ShopChestsSaveData save, DateTime lastSaveTime) => openings = save;

    /// <summary>Of what the player sees being opened.</summary>
    private static RewardsMetadata Unboxed(ShopChest chest, string source) => new() { Source = source, SubSource = ChestRewardsPresenter.BoxOf(chest) };

    private async Task<bool> TryOpen(ShopChest chest, IPurchasable purchasable, int amount, Func<IReadOnlyList<Reward>> content, RewardsMetadata metadata)
    {
        bool isOpened = await shop.TryBuy(new ShopTransactionArgs(purchasable, () => metadata)
        {
            MultipleContentGetter = content,
            RewardGivingOptions = purchasable is AdShopChest ? RewardGivingOptions.FullScreen : RewardGivingOptions.WithCustomPresenter<ChestRewardsPresenter>(),
        });
        if (isOpened)
        {
            ChestOpened.Raise(chest, amount);
        }

        return isOpened;
    }

    private EquipmentReward Draw(ShopChest chest)
    {
        Dictionary<string, int> counters = openings.GuaranteedChestCounters;
        int counter = counters.GetValueOrDefault(chest.Id);
        ChestEquipResult result = generator.GenerateFor(chest, counter);
        counters[chest.Id] = result.GuaranteedItemGenerated ? 0 : counter + 1;
        ScheduleSave();
        return result.Reward;
    }

    private void AnnounceNextCollectTime(ShopChest chest)
    {
        if (chest.Config.CanOpenForAd)
        {
            scheduler.ScheduleTo(NextCollectTime(chest), () => ChestAvailabilityChanged.Raise());
        }
    }
}

public sealed class ShopChestsSaveData : SaveComponent
{
    public override string Name => "ShopChests";

    /// <summary>By the id of the chest: how many were opened since the last prize.</summary>
    public Dictionary<string, int> GuaranteedChestCounters { get; set => field = value ?? []; } = [];

    /// <summary>By the id of the chest, in UTC.</summary>
    public Dictionary<string, DateTime> TakenForAdTime { get; set => field = value ?? []; } = [];
}
