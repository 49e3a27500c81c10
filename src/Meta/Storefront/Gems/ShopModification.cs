using Brightloom.Vantra.Meta.Economy.Store;
using Brightloom.Vantra.Meta.Events;

namespace Brightloom.Vantra.Meta.Storefront.Gems;

/// <summary>While its event goes on, some packs give more and carry another badge, each until the player has bought it.</summary>
[EventFeatureConfig("shop.modification")]
public sealed class ShopModificationEventConfig : EventFeatureConfig
{
    public List<ShopModificationOverride> Overrides { get; init; } = [];

    public override IEventFeature CreateFeature() => new ShopModificationEventFeature(this);
}

/// <param name="Id">Of the pack.</param>
public sealed record ShopModificationOverride(string Id, string LabelId = "", int ExtraAmount = 0);

/// <inheritdoc cref="ShopModificationEventConfig"/>
internal sealed class ShopModificationEventFeature(ShopModificationEventConfig config) : EventFeature<ShopModificationEventConfig>(config)
{
    [Inject]
    private IInAppStore Store { get; set; } = null!;

    [Inject]
    private IStoreEventsEmitter StoreEvents { get; set; } = null!;

    [Inject]
    private IShopModificationCanceler Canceler { get; set; } = null!;

    [Inject]
    private IRewardsRefresher Views { get; set; } = null!;

    /// <summary>The packs are there as soon as the platform has answered.</summary>
    public override void Activate()
    {
        StoreEvents.PurchasesInitialized += Apply;
        Canceler.Cancel += Restore;
        Apply();
    }

    public override void Deactivate()
    {
        StoreEvents.PurchasesInitialized -= Apply;
        Canceler.Cancel -= Restore;
        Config.Overrides.ForEach(change => Restore(change.Id));
    }

    private void Apply()
    {
        foreach (ShopModificationOverride change in Config.Overrides.Where(change => !Canceler.Canceled(Config.FeatureId, change.Id)))
        {
            Find(change.Id)?.OverwriteValuesWith(change.LabelId, change.ExtraAmount);
        }

        Views.RefreshRewardViews();
    }

    private void Restore(string id)
    {
        Find(id)?.RestoreInitial();
        Views.RefreshRewardViews();
    }

    private SingleCurrencyStoreItem? Find(string id) => Store.All<SingleCurrencyStoreItem>().FirstOrDefault(pack => pack.Id == id);
}

/// <summary>Remembers which packs the player has bought while an event changed them.</summary>
public interface IShopModificationCanceler
{
    /// <summary>A pack, by its id, is to be as before.</summary>
    event Action<string>? Cancel;

    bool Canceled(string featureId, string itemId);
}

/// <inheritdoc cref="IShopModificationCanceler"/>
[Saveable(typeof(IShopModificationCanceler))]
internal sealed class ShopModificationCanceler(IShopModificationCancelConfig config, IActiveEventProvider events, IStoreEventsEmitter store)
    : Saveable<ShopModificationCancelerSaveData>, IShopModificationCanceler
{
    private List<CancelOnPurchaseState> states = [];

    public event Action<string>? Cancel;

    public bool Canceled(string featureId, string itemId) =>
        states.Exists(state => state.ConfigFeatureId == featureId && state.CanceledIds.Contains(itemId));

    public override Task Start()
    {
        store.PurchaseSuccessful += transaction => OnBought(transaction.Item.Id);
        return Task.CompletedTask;
    }

    protected override ShopModificationCancelerSaveData Serialize() => new() { States = states };

    protected override void Deserialize(ShopModificationCancelerSaveData save, DateTime lastSaveTime) => states = save.States;

    private void OnBought(string item)
    {
        foreach (string eventId in config.OnPurchase.Where(eventId => events.IsActive(eventId) && !Canceled(eventId, item)))
        {
            if (states.Find(state => state.ConfigFeatureId == eventId) is not { } state)
            {
                states.Add(state = new CancelOnPurchaseState { ConfigFeatureId = eventId });
            }

            state.CanceledIds.Add(item);
            ScheduleSave();
            Cancel.Raise(item);
        }
    }
}

/// <summary>The events whose changes of a pack end as soon as the player has bought it.</summary>
[Config("shop_modification_cancellation", typeof(ShopModificationCancelConfig))]
public interface IShopModificationCancelConfig
{
    /// <summary>Their ids, which are also those of the features.</summary>
    IReadOnlyList<string> OnPurchase { get; }
}

/// <inheritdoc cref="IShopModificationCancelConfig"/>
public sealed class ShopModificationCancelConfig : ConfigFile, IShopModificationCancelConfig
{
    public List<CancelOnPurchaseConfig> Cancellations { get; set; } = [];

    IReadOnlyList<string> IShopModificationCancelConfig.OnPurchase => [.. Cancellations.Select(rule => rule.FeatureId)];
}

/// <param name="FeatureId">Of the feature and of its event.</param>
public sealed record CancelOnPurchaseConfig(string FeatureId);

public sealed class ShopModificationCancelerSaveData : SaveComponent
{
    public override string Name => "ShopModificationCancelerSaveData";

    public List<CancelOnPurchaseState> States { get; set; } = [];
}

/// <summary>What was bought during one event.</summary>
public sealed class CancelOnPurchaseState
{
    public List<string> CanceledIds { get; set; } = [];

    /// <summary>Of the event and its feature.</summary>
    public string ConfigFeatureId { get; set; } = "";
}
