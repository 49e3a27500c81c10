/*
 * Checks that each kind of quest counts the deed it is named for. One test goes down a table of
 * kinds, deeds and expected values: Follow creates a quest for each kind and attaches it, the deed
 * is done through the game's own services, and the value is read at once. The rows share one game,
 * so levels, equipment and victories carry over and the order of the table matters. The last check
 * compares the table with the installed kinds.
 */
using Brightloom.Engine.Frame;
using Brightloom.Framework.Tests.Time;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Purchases;
using Brightloom.Vantra.Meta.Economy.Store;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Equipment.Merging;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Equipment.Upgrades;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Growth;
using Brightloom.Vantra.Meta.Missions;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Storefront.Chests;
using Brightloom.Vantra.Meta.Storefront.DailyDeals;
using Brightloom.Vantra.Meta.Watch;
using Brightloom.Vantra.Style.Look;
using Keystave.Injection;

namespace Brightloom.Vantra.Tests.Meta.Missions;

/// <summary>Does what the player does, once for each kind of quest.</summary>
public sealed class QuestKindsTests : IDisposable
{
    private readonly ManualTime device = new("2026-05-10 12:00");
    private readonly TestGame game;

    public QuestKindsTests()
    {
        // Play money lets the row with a real purchase go through a payment window inside the
        // game.
        game = new TestGame(Platform.Headless() with { Time = device }, withPlayMoney: true);
        game.WaitForLobby();
        // Enough for all the rows together, so that no deed fails for its price. The 1000 gems
        // also count later: with the 50 of its own deed the row for obtained currency comes to
        // 1050, and what was spent in between isn't taken off.
        Array.ForEach(
            [CurrencyExt.Of<SoftCurrency>(100000), CurrencyExt.Of<HardCurrency>(1000), CurrencyExt.Of<SilverKey>(10)],
            currency => game.Resolve<IWallet>().Add(currency, ResourceOrigin.Free));
        // Upgrades use up drafts of the item's type, and several rows upgrade.
        Array.ForEach(Enum.GetValues<EquipmentType>(), type => game.Resolve<IDraftsHolder>().Add(type, 10));
    }

    [Fact]
    public async Task Each_kind_counts_what_the_player_does()
    {
        (string Kinds, Func<Task> Deed, int Expected)[] table =
        [
            ("task_play_main_episode task_main_stage_start_Ach", () => Do(game.Resolve<IStageEventsInvoker>().InvokeStartStage), 1),
            ("task_defeat_creeps task_defeat_monsters_Ach", Win, 1600),
            ("task_defeat_bosses task_defeat_bosses_Ach", Win, 3),
            ("task_complete_evolutions", Win, 1),
            ("task_complete_episode task_main_stage_completed_Ach", Win, 4),
            ("task_reach_player_level task_new_player_lvl_Ach", () => Do(() => game.Resolve<IPlayerExperience>().Add(600)), 3),
            ("task_complete_stat_evolution", Weave, 1),
            ("task_enhance_eqpt", () => Upgrade(Own("norm.wp.001")), 1),
            ("task_reach_level_equipment", () => Upgrade(Own("norm.wp.001")), 2),
            ("task_wear_level_equipment", () => Upgrade(Wear("norm.wp.001")), 1),
            ("task_reach_lvl_one_eqpt_Ach", () => Upgrade(Own("norm.wp.002")), 2),
            ("task_equip_equipment", () => Do(() => Wear("good.ar.001")), 1),
            ("task_reach_lvl_all_eqpt_Ach", () => Do(() => Array.ForEach(["norm.be.001", "norm.gl.001", "norm.nc.001", "norm.sh.001"], id => Wear(id))), 1),
            ("task_fuse_eqpt task_fuse_eqpt_Ach", Merge, 1),
            ("task_get_total_eqpt_Ach", () => Do(() => Own("norm.wp.001")), 1),
            ("task_get_total_excellent_eqpt_Ach", () => Do(() => Own("exc0.wp.001")), 1),
            ("task_get_eqpt_Ach", () => Do(() => Own("good.wp.001")), 1),
            ("task_claim_watch_earnings", CollectWatch, 1),
            ("task_quick_watch", () => game.Resolve<IQuickEarnings>().TryCollect(withAds: false), 1),
            ("task_get_gold_quick_watch_Ach", () => game.Resolve<IQuickEarnings>().TryCollect(withAds: false), 500),
            ("task_open_chests task_open_chests_Ach", () => game.Resolve<IChestsShop>().TryBuySingle(game.Resolve<IChestsShop>().Get("chest_silver")!), 1),
            ("task_buy_shop_item", BuyDeal, 1),
            ("task_energy_purchase task_purchase_energy_Ach", BuyEnergy, 1),
            ("task_make_purchase task_purchase_Ach", PayForReal, 1),
            ("task_spend_gems_Ach", BuyEnergy, 30),
            ("task_obtain_total_currency", () => Do(() => game.Resolve<IWallet>().Add(CurrencyExt.Of<HardCurrency>(50), ResourceOrigin.Free)), 1050),
            ("task_login task_login_Ach", () => Do(PassDay), 2),
        ];

        var counted = new List<string>();
        // Some kinds count from the moment they are followed, such as 1600 creeps for one victory.
        // Others know what came before: the row for completed episodes is the fourth to win and
        // expects 4.
        foreach ((string kinds, Func<Task> deed, int _) in table)
        {
            // Followed before the deed, or what the deed reports would be missed.
            Quest[] quests = [.. kinds.Split(' ').Select(Follow)];
            await deed();
            counted.AddRange(quests.Select(quest => $"{quest.Config.Type} {quest.CurrentValue}"));
        }

        string expected = string.Join('\n', table.SelectMany(row => row.Kinds.Split(' ').Select(kind => $"{kind} {row.Expected}")));
        Assert.Equal(expected, string.Join('\n', counted));
        // A kind that is installed but has no row fails here, and so does one that is listed
        // twice.
        Assert.Equal(game.Resolve<Installed<QuestKinds>>().SelectMany(family => family.Names).Order(), table.SelectMany(row => row.Kinds.Split(' ')).Order());
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Wraps a deed that ends at once, so that it fits in the table beside those that must be
    /// awaited.
    /// </summary>
    private static Task Do(Action deed)
    {
        deed();
        return Task.CompletedTask;
    }

    private Quest Follow(string kind)
    {
        // The exact kind is compared before the ending, which would otherwise make a plain
        // Achievement of a name in _Ach. Targets are int.MaxValue, so no quest is completed and
        // the value is free to grow.
        Quest quest = kind == GetEquipAchievement.Kind ? new GetEquipAchievement(Stages())
            : kind.EndsWith("_Ach") ? new Achievement(Stages())
            : new Mission(new MissionConfig { Type = kind, Target = int.MaxValue, LevelToReach = 2, EquipmentGrade = EquipmentGrade.Good, CurrencyType = "gems" }, MissionType.Daily);
        Assert.DoesNotContain('[', quest.Text);
        game.Resolve<Installed<QuestKinds>>().For(quest).Follow(quest);
        return quest;

        AchievementConfig Stages() => new() { Type = kind, Targets = [int.MaxValue], Rewards = [1], Grades = ["good"] };
    }

    /// <summary>
    /// One victory serves several rows: 1600 creeps, 3 bosses and two skills, of which one is sure
    /// to be an evolution.
    /// </summary>
    private Task Win() => Do(() =>
        game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(1600, 3, [SkillTypes.All.First(skill => skill.IsEvolution), SkillTypes.All.First()])));

    private Task Weave() => game.Resolve<EvolveItems>().TryBuy(game.Resolve<EvolveItems>().ListCells()[0].Stat);

    private IEquipmentItem Own(string id)
    {
        game.Resolve<IInventory>().Add(game.Resolve<IEquipmentFactory>().Prepare(id, 1), AddingType.Reward);
        // Takes the last item, so it relies on the inventory adding new ones at the end.
        return game.Resolve<IInventory>().Items[^1];
    }

    /// <summary>
    /// What is put on stays on. The row for levels of the whole outfit wears four items and needs
    /// the two from earlier rows with them.
    /// </summary>
    private IEquipmentItem Wear(string id)
    {
        IEquipmentItem item = Own(id);
        game.Resolve<IOutfit>().PutOn(item);
        return item;
    }

    private Task Upgrade(IEquipmentItem item) => game.Resolve<IEquipmentUpgrader>().Upgrade(item);

    /// <summary>
    /// Three items of the same id are made for it, one to be improved and two to be used up.
    /// </summary>
    private Task Merge() => game.Resolve<IEquipmentMerger>().PerformMerge(new(Own("norm.gl.005"), [Own("norm.gl.005"), Own("norm.gl.005")]));

    private Task CollectWatch()
    {
        // An hour is put on the watch first, since the clock of the test stands at the start and
        // would have earned nothing.
        game.Resolve<IWatchConfigurator>().SetWatchTime(TimeSpan.FromHours(1));
        return Do(game.Resolve<IWatch>().Collect);
    }

    /// <summary>
    /// Takes the first deal that holds an item, as the deals may also offer other things.
    /// </summary>
    private Task BuyDeal() => game.Resolve<IDailyDealsHandler>().TryAccept(
        game.Resolve<IDailyDealsHandler>().GetCurrentDeals().First(deal => deal.Content is IItemReward));

    /// <summary>
    /// Costs 30 gems, which is what the row for spent gems expects from its own purchase; the
    /// earlier one came before that quest was followed.
    /// </summary>
    private Task BuyEnergy() => game.Resolve<IShop>().TryBuy(new ShopTransactionArgs(new EnergyPurchasable(), () => new RewardsMetadata()));

    private Task PayForReal()
    {
        IInAppStore store = game.Resolve<IInAppStore>();
        // Not awaited, because the purchase waits for the button that is pressed below, and the
        // test would never get there.
        _ = store.Buy(store.All<StoreItem>()[0]);
        game.PlayUntil(() => game.Shows("Pay"));
        game.Loop.Scenes.All<ActionButton>().Single(button => button.Label?.Text == "Pay").Click();
        // The second gives the store time to finish, so that the purchase has been counted when
        // the deed returns.
        return Do(() => game.Play(1));
    }

    /// <summary>
    /// From 12:00 a whole day crosses one change of day, and the login row expects 2, the first day
    /// and this one.
    /// </summary>
    private void PassDay()
    {
        device.Pass(TimeSpan.FromDays(1));
        game.Play(0.1);
    }
}
