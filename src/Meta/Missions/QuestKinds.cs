/*
 * Connects events of the game to the quests that count them. Each subclass subscribes once, in its
 * constructor, and declares the type names it serves; quests come and go through Follow and Leave
 * without touching those subscriptions. When an event fires, the followed quests whose type
 * matches get either an amount to add (Sum) or a fresh reading of the present state (Measure,
 * Check). A reading is also taken when a quest is followed, while a sum starts with the next
 * event. Check CanProcess before Follow, which throws for a type that was not declared.
 */
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.RefreshTime;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Store;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Merging;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Equipment.Upgrades;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Growth;
using Brightloom.Vantra.Meta.Storefront.Chests;
using Brightloom.Vantra.Meta.Storefront.DailyDeals;
using Brightloom.Vantra.Meta.Watch;

namespace Brightloom.Vantra.Meta.Missions;

/// <summary>
/// What quests can count: the kinds that stand as their type in the tables, each with the event that moves it. A new kind is
/// a row in one of the classes below, and a text that is called as the kind.
/// </summary>
internal abstract class QuestKinds : IHandler<Quest>
{
    /// <summary>
    /// By type name, the step that brings a new quest up to date. Null marks a known kind that has
    /// nothing to read at the start. Names must be unique within one class, since adding one twice
    /// throws.
    /// </summary>
    private readonly Dictionary<string, Action<Quest>?> kinds = [];
    private readonly List<Quest> quests = [];

    public IReadOnlyCollection<string> Names => kinds.Keys;

    public bool CanProcess(Quest quest) => kinds.ContainsKey(quest.Config.Type);

    /// <summary>From now on the quest counts.</summary>
    public void Follow(Quest quest)
    {
        // Listed before its first check, so that a Leave called during that check finds it.
        quests.Add(quest);
        kinds[quest.Config.Type]?.Invoke(quest);
    }

    public void Leave(Quest quest) => quests.Remove(quest);

    /// <summary>What is done again and again.</summary>
    /// <param name="names">Of missions and achievements that count the same.</param>
    /// <param name="listen">Takes what is to be called with each new amount.</param>
    protected void Sum(string[] names, Action<Action<int>> listen)
    {
        Declare(names, begin: null);
        listen(amount =>
        {
            // Listeners pass 0 for events that do not count, such as an item that came from a
            // downgrade, and those stop here without moving a quest.
            if (amount > 0)
            {
                ForEach(names, quest => quest.Add(amount));
            }
        });
    }

    /// <summary>What the player has or is.</summary>
    /// <param name="listen">Takes what is to be called when it may have changed.</param>
    protected void Measure(string[] names, Func<QuestConfig, int> measure, Action<Action> listen) =>
        Check(names, quest => quest.Measure(measure(quest.Config)), listen);

    /// <summary>
    /// The same check serves twice: for one quest when it is followed, and for the followed quests
    /// of these names on each event. It must therefore bear being repeated when nothing has
    /// changed.
    /// </summary>
    protected void Check(string[] names, Action<Quest> check, Action<Action> listen)
    {
        Declare(names, check);
        listen(() => ForEach(names, check));
    }

    /// <param name="begin">Brings a quest up to date that begins to count.</param>
    protected void Declare(string[] names, Action<Quest>? begin) => Array.ForEach(names, name => kinds.Add(name, begin));

    /// <summary>
    /// FindAll makes a new list, so an action may follow or leave quests without disturbing the
    /// loop.
    /// </summary>
    protected void ForEach(string[] names, Action<Quest> action) =>
        quests.FindAll(quest => names.Contains(quest.Config.Type)).ForEach(action);
}

[Install]
internal sealed class NightQuests : QuestKinds
{
    public NightQuests(
        IStageEventEmitter stages, IBattleResultEventEmitter battles, IEpisodesProgressionEventsEmitter story, ICurrentEpisodeProvider episodes)
    {
        Sum(["task_play_main_episode", "task_main_stage_start_Ach"], add => stages.StageStarted += () => add(1));
        Sum(["task_defeat_creeps", "task_defeat_monsters_Ach"], add => battles.Tracked += run => add(run.EnemiesKilled));
        Sum(["task_defeat_bosses", "task_defeat_bosses_Ach"], add => battles.Tracked += run => add(run.BossesKilled));
        // Adds the number of evolutions among the skills of a run: two evolutions and three other
        // skills add 2.
        Sum(["task_complete_evolutions"], add => battles.Tracked += run => add(run.SkillsLearned.Count(skill => skill.IsEvolution)));
        // The episode opened last does not count as completed: with number 4 open, the value is 3.
        Measure(
            ["task_complete_episode", "task_main_stage_completed_Ach"],
            _ => episodes.LastOpenedEpisode.Number - 1,
            check => story.StagesProgressionChanged += _ => check());
    }
}

[Install]
internal sealed class GrowthQuests : QuestKinds
{
    public GrowthQuests(IPlayerLevelEventsEmitter levels, IPlayerLevelProvider player, IStatEvolutionEventsEmitter loom)
    {
        Measure(["task_reach_player_level", "task_new_player_lvl_Ach"], _ => player.Level, check => levels.LevelUp += _ => check());
        Sum(["task_complete_stat_evolution"], add => loom.StatUpgraded += () => add(1));
    }
}

[Install]
internal sealed class EquipmentQuests : QuestKinds
{
    public EquipmentQuests(
        IEquipmentInventoryEventsEmitter items,
        IInventory inventory,
        IEquipmentUpgradedEventEmitter upgrades,
        IEquipmentMergeEventsEmitter merges,
        IOutfitEventsEmitter dressing,
        IOutfit outfit)
    {
        Sum(["task_enhance_eqpt"], add => upgrades.ItemUpgraded += _ => add(1));
        Sum(["task_fuse_eqpt", "task_fuse_eqpt_Ach"], add => merges.EquipMerged += (_, _) => add(1));
        Sum(["task_get_total_eqpt_Ach"], add => items.ItemAdded += (_, reason) => add(reason == AddingType.Downgrade ? 0 : 1));
        // Passes 1 for an item of exactly this grade, not for a higher one, and 0 otherwise.
        Sum(["task_get_total_excellent_eqpt_Ach"], add => items.ItemAdded += (item, reason) =>
            add(item.Grade == EquipmentGrade.Excellent && reason != AddingType.Downgrade ? 1 : 0));
        // Needs no first reading, because GetEquipAchievement restores the grades it has seen from
        // its save. AchievementsProvider creates that class for this kind, which the cast below
        // relies on.
        Declare([GetEquipAchievement.Kind], begin: null);
        items.ItemAdded += (item, _) => ForEach([GetEquipAchievement.Kind], quest => ((GetEquipAchievement)quest).Collect(item.Grade));

        // The bound comes from the quest's own row, so two quests of this kind can get different
        // counts from the same outfit.
        Measure(["task_equip_equipment"], quest => outfit.GetAll().Count(item => item.Grade >= quest.EquipmentGrade), OnOutfit);
        Measure(["task_wear_level_equipment"], quest => outfit.GetAll().Count(item => item.Level >= quest.LevelToReach), OnOutfit);
        Measure(["task_reach_level_equipment"], quest => inventory.Items.Count(item => item.Level >= quest.LevelToReach), OnOutfit);
        // DefaultIfEmpty yields 0 for an empty inventory, where Max alone would throw.
        Measure(["task_reach_lvl_one_eqpt_Ach"], _ => inventory.Items.Select(item => item.Level).DefaultIfEmpty().Max(), OnOutfit);
        // A full outfit whose lowest item has level 3 gives 3, however high the others are.
        Measure(["task_reach_lvl_all_eqpt_Ach"], _ => LevelOfWhole([.. outfit.GetAll()]), OnOutfit);

        // Shared by the readings above: they are taken again when an item is put on or upgraded.
        void OnOutfit(Action check)
        {
            dressing.ItemPutOn += _ => check();
            upgrades.ItemUpgraded += _ => check();
        }
    }

    /// <summary>That of its lowest item; 0 as long as something is missing.</summary>
    private static int LevelOfWhole(IReadOnlyList<IEquipmentItem> outfit) =>
        outfit.Count == EquipmentExtensions.AllTypes.Count ? outfit.Min(item => item.Level) : 0;
}

[Install]
internal sealed class EarningQuests : QuestKinds
{
    public EarningQuests(
        IWatchEventsEmitter watch,
        IQuickEarningsEventsEmitter rounds,
        IShopEventsEmitter shop,
        IShopChestEventEmitter chests,
        IDailyDealsEventEmitter deals,
        IStoreEventsEmitter store,
        IStoreStatistics purchases,
        ICurrencyPackFactory packs,
        IWalletEventsEmitter accounts,
        IWallet wallet)
    {
        Sum(["task_claim_watch_earnings"], add => watch.WatchCollected += () => add(1));
        Sum(["task_quick_watch"], add => rounds.QuickEarningsCollected += _ => add(1));
        // Adds up the soft currency among the rewards; packs of other currencies contribute 0.
        Sum(["task_get_gold_quick_watch_Ach"], add => rounds.QuickEarningsCollected += rewards =>
            add(rewards.OfType<CurrencyPackReward>().Sum(reward => AmountOf<SoftCurrency>(reward.PackSummary))));
        Sum(["task_open_chests", "task_open_chests_Ach"], add => chests.ChestOpened += (_, count) => add(count));
        Sum(["task_buy_shop_item"], add => deals.DealPurchased += deal => add(deal.Content is IItemReward ? 1 : 0));
        Sum(["task_make_purchase"], add => store.PurchaseSuccessful += _ => add(1));
        Measure(["task_purchase_Ach"], _ => purchases.PurchasesMade.Count, check => store.PurchaseSuccessful += _ => check());
        Sum(["task_energy_purchase", "task_purchase_energy_Ach"], add => shop.ShopTransactionOccured += bought =>
            add(bought.Purchasable is IEnergyPurchasable ? 1 : 0));
        // Counts a price in one currency, and there just hard currency; any other purchase passes
        // 0 and is dropped by Sum.
        Sum(["task_spend_gems_Ach"], add => shop.ShopTransactionOccured += bought =>
            add(bought.ResolvedPrice is SingleCurrencyPrice price ? AmountOf<HardCurrency>(price.Currency) : 0));
        // Rows of this kind must name a CurrencyType, as it is used without a null check. The
        // total obtained is read anew on each account change, so the quest does not add up amounts
        // itself.
        Measure(
            ["task_obtain_total_currency"],
            quest => Count(wallet.GetTotalObtained(CurrencyExt.Factory.TypeOf(quest.CurrencyType!))),
            check => accounts.AccountValueChanged += _ => check());

        // Gives 0 for a pack of another currency. Otherwise the factory's pack is valued and cut
        // to the int range, so 3,000,000,000 becomes 2,147,483,647.
        int AmountOf<T>(CurrencyPackSummary pack) => pack.CurrencyType is T ? Count(packs.GetPack(pack).GetTotalValue().Amount) : 0;
    }

    /// <summary>Whoever has more than can be counted has reached every target.</summary>
    private static int Count(Amount amount) => (int)Math.Min(amount, int.MaxValue);
}

/// <summary>Each day counts once. What stays for ever waits until it is known to be the right day.</summary>
[Install]
internal sealed class DayQuests : QuestKinds
{
    public DayQuests(IRefreshTime time, IRefreshTimeScheduler newDays, IConnectivityChecker connectivity)
    {
        // Also runs when the quest is followed, so the present day counts at once. Repeats do no
        // harm: CountDay remembers the day, and a second call on day 12 adds nothing.
        Check(["task_login"], quest => quest.CountDay(time.CurrentDay), check => newDays.ExecuteOnRefresh(check, Priority.Simple));
        // Without a connection the day is left uncounted, not marked as seen. A later change of
        // connectivity runs the check again and can still count it.
        Check(["task_login_Ach"], CountIfKnown, check =>
        {
            newDays.ExecuteOnRefresh(check, Priority.Simple);
            connectivity.ConnectivityChanged += _ => check();
        });

        void CountIfKnown(Quest quest)
        {
            // Asked on each check, because the event above fires for a change of connectivity and
            // its argument is ignored.
            if (connectivity.IsConnected())
            {
                quest.CountDay(time.CurrentDay);
            }
        }
    }
}
