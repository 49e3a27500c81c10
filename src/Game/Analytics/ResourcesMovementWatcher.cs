/*
 * Turns shop, reward, merge and downgrade events into analytics about what the player gains and
 * spends. Prices and rewards pass through Find, which gives the counted kinds an id, an amount and
 * the current balance; equipment is described from its item id instead. A purchase and its rewards
 * are linked by their metadata object: ReportPrice stores the kind of price under it and
 * ReportReward takes it out, so the transaction has to be reported before its rewards. The
 * provider at the end adds the episode number to some "res_move" events.
 */
using System.Runtime.CompilerServices;
using Brightloom.Framework.Analytics;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Prices;
using Brightloom.Vantra.Meta.Economy.Purchases;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Equipment.Merging;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Equipment.Upgrades;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;

namespace Brightloom.Vantra.Analytics;

/// <summary>
/// Reports everything countable that the player gains or spends, with its source and what they have now: "res_move" for
/// currencies, energy and designs, "equ_move" for items and materials.
/// </summary>
[AnalyticsEventRouter]
public sealed class ResourcesMovementWatcher : BaseAnalyticsEventRouter
{
    private const string Unknown = "unknown";

    /// <summary>What was paid for the rewards that are on their way to the player.</summary>
    private readonly ConditionalWeakTable<IRewardsMetadata, string> spentPrices = [];

    public ResourcesMovementWatcher(
        IShopEventsEmitter shop, IRewardEventsEmitter rewards, IEquipmentMergeEventsEmitter merges, IEquipmentDowngradeEventsEmitter downgrades)
    {
        shop.ShopTransactionOccured += transaction => Report(() => ReportPrice(transaction));
        rewards.RewardProcessed += (reward, _, metadata) => Report(() => ReportReward(reward, metadata));
        merges.EquipMerged += (merged, used) => Report(() =>
        {
            // The merged item comes in, and what it was made of goes out.
            ReportItems([merged], "in", "fuse");
            ReportItems([used.PrimaryItem, .. used.AdditionalItems], "out", "fuse");
        });
        downgrades.EquipDowngraded += (item, result) => Report(() =>
        {
            // The reverse of a merge: one item goes out, and the primary and additional items come
            // in.
            ReportItems([item], "out", "unfuse");
            ReportItems([result.PrimaryItem, .. result.AdditionalItems], "in", "unfuse");
        });
    }

    [Inject]
    private IWallet Wallet { get; set; } = null!;

    [Inject]
    private ICurrencyPackFactory Packs { get; set; } = null!;

    [Inject]
    private IEnergy Energy { get; set; } = null!;

    [Inject]
    private IDraftsHolder Drafts { get; set; } = null!;

    [Inject]
    private IInventory Inventory { get; set; } = null!;

    [Inject]
    private IMaterialsHolder Materials { get; set; } = null!;

    private void ReportPrice(ShopTransaction transaction)
    {
        // The table compares keys by reference and holds them weakly, so a price whose rewards
        // never arrive doesn't keep its metadata alive. A second transaction with the same
        // metadata replaces the entry.
        spentPrices.AddOrUpdate(transaction.Metadata, transaction.ResolvedPrice switch
        {
            FreePrice => "gift",
            AdPrice => "ads",
            SingleCurrencyPrice price => price.Currency.CurrencyType.AnalyticalId ?? Unknown,
            _ => Unknown,
        });
        // Free and advert prices aren't counted by Find, so they report no spending, but their
        // kind is already stored for the rewards.
        if (Find(transaction.ResolvedPrice) is { } resource)
        {
            // Without a source of its own, a purchase is named after the first thing obtained.
            // Empty content, or a first reward that has no id, leads to "unknown".
            string source = transaction.Metadata.Source ?? IdOf(transaction.ObtainedContent.FirstOrDefault()) ?? Unknown;
            ReportResource(resource, "out", source, transaction.Metadata.SubSource);
        }
    }

    private void ReportReward(Reward reward, IRewardsMetadata metadata)
    {
        string? price = null;
        // A reward that nobody counts leaves the price in place for the next one with this
        // metadata.
        if (reward is EquipmentReward || Find(reward) is not null)
        {
            // The first of several rewards stands for all.
            spentPrices.Remove(metadata, out price);
        }

        string action = metadata.PurchasedWithRealMoney ? "IAP" : "in";
        string? source = metadata.Source ?? price;
        if (reward is EquipmentReward equipment)
        {
            // If the metadata names a source, the price becomes the sub-source: "chest" paid with
            // "hard" gives source "chest" and sub-source "hard". If it doesn't, the price is the
            // source and the metadata's own sub-source is kept.
            ReportItem(equipment.EquipId, action, source, metadata.Source is null ? metadata.SubSource : price ?? metadata.SubSource);
        }
        else if (Find(reward) is { } resource)
        {
            // A reward without a source whose price was "ads" gets the action "ads" instead of
            // "in". A purchase with real money stays "IAP" whatever its source.
            bool isForAdvert = action == "in" && (source == "ads" || metadata.SubSource == "ads");
            ReportResource(resource, isForAdvert ? "ads" : action, source ?? Unknown, metadata.SubSource);
        }
    }

    /// <summary>What a price takes or a reward gives; null if nobody counts it. A new kind has its line here.</summary>
    private Resource? Find(object moved) => moved switch
    {
        SingleCurrencyPrice price => Of(new Currency(price.Currency.BaseAmount, price.Currency.CurrencyType)),
        CurrencyPackReward reward => Of(Packs.GetPack(reward.PackSummary).GetTotalValue()),
        RevivalCoinReward reward => Of(CurrencyExt.Of<RevivalCoin>(reward.Amount)),
        EnergyPrice price => new Resource("energy", price.Amount, Energy.CurrentValue),
        EnergyReward reward => new Resource("energy", reward.Amount, Energy.CurrentValue),
        DraftsPrice price => Of(price.Type, price.Amount),
        DraftsReward reward => Of(reward.EquipType, reward.Amount),
        _ => null,
    };

    /// <summary>
    /// A currency without an analytical id goes by its type's name here, whereas the stored price
    /// falls back to "unknown".
    /// </summary>
    private Resource Of(Currency currency) =>
        new(currency.Type.AnalyticalId ?? currency.Type.Name, (int)currency.Amount, (int)Wallet.GetAmountOf(currency.Type));

    /// <summary>
    /// Drafts are counted per equipment type, so the balance covers this type only.
    /// </summary>
    private Resource Of(EquipmentType type, int amount) => new($"{type.Shortcut()}_drafts", amount, Drafts.GetAmountOf(type));

    /// <summary>
    /// Equipment is tested first because Find doesn't know it and would give null.
    /// </summary>
    private string? IdOf(Reward? reward) => reward is EquipmentReward item ? item.EquipId : reward is null ? null : Find(reward)?.Id;

    private void ReportResource(Resource resource, string action, string source, string? subSource)
    {
        var parameters = new Dictionary<string, object?>
        {
            ["action_type"] = action,
            ["res_type"] = resource.Id,
            ["source"] = source,
            ["res_amount"] = resource.Amount,
            ["res_balance"] = resource.Balance,
        };
        Send("res_move", parameters, subSource);
    }

    /// <summary>Items one by one, and materials of a kind together.</summary>
    private void ReportItems(IReadOnlyList<IMergeableItem> items, string action, string source)
    {
        // Entries that are neither equipment nor materials are left out.
        foreach (IEquipmentItem item in items.OfType<IEquipmentItem>())
        {
            ReportItem(item.Id, action, source, subSource: null);
        }

        // Equal materials form one heap, so three alike give one event with the amount 3.
        foreach (IGrouping<MaterialItem, MaterialItem> heap in items.OfType<MaterialItem>().GroupBy(material => material))
        {
            (EquipmentType type, EquipmentGrade grade) = (heap.Key.Type, heap.Key.Grade);
            // Materials belong to no set, which is sent as "000".
            ReportEquipment(action, source, type, grade, set: 0, heap.Count(), Materials.GetAmountOf(type, grade), subSource: null);
        }
    }

    /// <summary>
    /// Type, grade and set are all parsed from the id, so no item object is needed. The balance is
    /// the number of items in the inventory with exactly this id.
    /// </summary>
    private void ReportItem(string id, string action, string? source, string? subSource) => ReportEquipment(
        action,
        source,
        EquipmentExtensions.ParseType(id),
        EquipmentExtensions.ParseGrade(id),
        EquipmentExtensions.ParseSet(id),
        amount: 1,
        Inventory.Items.Count(item => item.Id == id),
        subSource);

    /// <summary>
    /// Shared by items and materials, so both send the same fields. The set is padded to three
    /// digits: 7 becomes "007".
    /// </summary>
    private void ReportEquipment(
        string action, string? source, EquipmentType type, EquipmentGrade grade, int set, int amount, int balance, string? subSource)
    {
        var parameters = new Dictionary<string, object?>
        {
            ["action_type"] = action,
            ["source"] = source,
            ["equ_type"] = type.Shortcut(),
            ["equ_rank"] = grade.Shortcut(),
            ["equ_set_id"] = $"{set:000}",
            ["equ_amount"] = amount,
            ["equ_balance"] = balance,
        };
        Send("equ_move", parameters, subSource);
    }

    private void Send(string name, Dictionary<string, object?> parameters, string? subSource)
    {
        // Without a sub-source the key is absent, not present with null.
        if (subSource is not null)
        {
            parameters["sub_source"] = subSource;
        }

        Analytics.TrackGameEvent(name, parameters);
    }

    /// <param name="Balance">What the player has of it now.</param>
    private sealed record Resource(string Id, int Amount, int Balance);
}

/// <summary>What was paid to go into a run, or to go on with it, says in which episode.</summary>
[EventDataExtension]
public sealed class ResMoveEpiLvlAnalyticsEventDataExtensionProvider(ICurrentEpisodeNumberProvider episode) : KeyAnalyticsEventDataExtensionProvider
{
    /// <summary>
    /// Must equal the name that ReportResource sends, or the episode is never added.
    /// </summary>
    protected override string EventKey => "res_move";

    public override Dictionary<string, object?> GetExtensionParams() => new() { ["epi_lvl"] = episode.GetCurrentEpisodeNumber() };

    /// <summary>
    /// Energy qualifies whether gained or spent, as the action isn't checked. "hard" and
    /// "revival_coin" qualify only with the source "revive", so "hard" spent on anything else gets
    /// no episode. A missing "res_type" gives null and falls to the last case.
    /// </summary>
    protected override bool CanProvideForInternal(IReadOnlyDictionary<string, object?> data) => data.GetValueOrDefault("res_type") switch
    {
        "energy" => true,
        "revival_coin" or "hard" => data.HasKeyWithValue("source", "revive"),
        _ => false,
    };
}
