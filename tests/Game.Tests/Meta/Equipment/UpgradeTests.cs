/*
 * Checks what levels cost, what comes back when they are undone, and that a sudden end of the game
 * can't separate an item from its price. The tests share the small cost table from SetTables, so
 * each amount can be worked out by hand. The crash test plays in a folder of its own: Start opens
 * a game, Do begins one change, the game ends, and a second Start on the same folder shows through
 * Describe what was saved.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Framework.Localization;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Equipment.Merging;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Equipment.Upgrades;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Rewards.Pending;
using Brightloom.Vantra.Meta.Rewards.Views;
using Keystave.Configuration;
using Keystave.Saves;

namespace Brightloom.Vantra.Tests.Meta.Equipment;

/// <summary>Level 2 costs 100 gold and 1 design, level 3 200 and 2, level 4 400 and 4; weapons end at level 3.</summary>
public sealed class UpgradeTests
{
    /// <summary>
    /// If both are short, the missing designs are reported, not the gold. Unknown means that there
    /// is no further level: shoes stop at 4, where the costs end, and weapons at their highest
    /// level, also when an item is already above it.
    /// </summary>
    [Theory]
    [InlineData("norm.sh.001", 1, 100, 1, UpgradeResourcesStatus.EnoughMaterials)]
    [InlineData("norm.sh.001", 1, 99, 1, UpgradeResourcesStatus.NotEnoughCurrency)]
    [InlineData("norm.sh.001", 1, 99, 0, UpgradeResourcesStatus.NotEnoughDesigns)]
    [InlineData("norm.sh.001", 4, 9999, 99, UpgradeResourcesStatus.Unknown)]
    [InlineData("norm.wp.001", 3, 9999, 99, UpgradeResourcesStatus.Unknown)]
    [InlineData("norm.wp.001", 9, 9999, 99, UpgradeResourcesStatus.Unknown)]
    public async Task A_level_is_paid_in_gold_and_designs_together(string id, int level, int gold, int designs, UpgradeResourcesStatus status)
    {
        using var lobby = new TestLobby();
        SetTables(lobby);
        IEquipmentItem item = lobby.Resolve<IEquipmentFactory>().Prepare(id, level);
        var wallet = lobby.Resolve<IWallet>();
        var drafts = lobby.Resolve<IDraftsHolder>();
        wallet.Add(CurrencyExt.Of<SoftCurrency>(gold), ResourceOrigin.Free);
        drafts.Add(item.Type, designs);
        var upgrader = lobby.Resolve<IEquipmentUpgrader>();

        Assert.Equal(status, upgrader.GetUpgradeStatusFor(item).ResourcesStatus);
        // Called in the refused cases too, where it must change neither the item nor the amounts.
        await upgrader.Upgrade(item);

        bool isBought = status == UpgradeResourcesStatus.EnoughMaterials;
        Assert.Equal(
            isBought ? (level + 1, 0, 0) : (level, gold, designs),
            (item.Level, (int)wallet.GetAmountOf<SoftCurrency>(), drafts.GetAmountOf(item.Type)));
    }

    /// <summary>
    /// The refund adds up the costs of the levels from 2 upwards: level 4 gives 100 + 200 + 400
    /// gold and 1 + 2 + 4 designs. Levels without a row, such as 5 and 6, add nothing.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(2, 100, 1)]
    [InlineData(4, 700, 7)]
    [InlineData(6, 700, 7)]
    public void What_the_levels_have_cost_can_be_had_back(int level, int gold, int designs)
    {
        using var lobby = new TestLobby();
        SetTables(lobby);

        EquipmentDeLeveledResources? refund = lobby.Resolve<IEquipmentDeLeveler>()
            .GetRefundFor(lobby.Resolve<IEquipmentFactory>().Prepare("norm.sh.001", level));

        // No refund at all counts as zero.
        Assert.Equal((gold, designs), (refund?.Soft ?? 0, refund?.Designs ?? 0));
    }

    [Fact]
    public void All_refunds_are_shown_together_and_arrive_once()
    {
        using var lobby = new TestLobby();
        SetTables(lobby);
        var factory = lobby.Resolve<IEquipmentFactory>();
        var deLeveler = lobby.Resolve<IEquipmentDeLeveler>();
        // Shoes of level 3 bring 300 gold and 3 designs, the belt of level 1 nothing. With the
        // belt of level 2 that follows, the sum is 400 gold, 3 shoe designs and 1 belt design.
        deLeveler.DeLevel(factory.Prepare("norm.sh.001", 3), factory.Prepare("norm.be.001", 1));
        deLeveler.DeLevel(factory.Prepare("norm.be.001", 2));

        // Both calls are made before a frame is played, so the second meets the first still under
        // way and must neither pay again nor hang.
        Task first = deLeveler.GiveRefunds();
        Task second = deLeveler.GiveRefunds();
        lobby.Play(1);
        Assert.True(lobby.Shows(Localize.Key("refund.header")));
        // The gold of both items is joined in one view, and the designs have one for each type.
        Assert.Equal(3, lobby.Loop.Scenes.All<RewardView>().Count);
        // The tasks wait for the window, so it has to be closed before they can finish.
        lobby.Resolve<IWindowCloser>().CloseAllWindows();
        lobby.Play(5);

        Assert.True(first.IsCompletedSuccessfully && second.IsCompletedSuccessfully);
        var drafts = lobby.Resolve<IDraftsHolder>();
        Assert.Equal(
            (400, 3, 1),
            ((int)lobby.Resolve<IWallet>().GetAmountOf<SoftCurrency>(), drafts.GetAmountOf(EquipmentType.Shoes), drafts.GetAmountOf(EquipmentType.Belt)));
        // Rewards still pending here would be paid again at the next start.
        Assert.False(lobby.Resolve<IPendingRewardsKeeper>().HasAnyRewards());
    }

    /// <summary>
    /// The game ends without a farewell, right after the change or once it is saved. What the player has then, together with
    /// what he is owed, is worth what it was.
    /// </summary>
    [Theory]
    [InlineData("upgrade", 0, "shoes 3, shoes 1, shoes 1; 1000 gold, 10 designs; owed 0 gold, 0 designs")]
    [InlineData("upgrade", 1, "shoes 4, shoes 1, shoes 1; 600 gold, 6 designs; owed 0 gold, 0 designs")]
    [InlineData("delevel", 0, "shoes 3, shoes 1, shoes 1; 1000 gold, 10 designs; owed 0 gold, 0 designs")]
    [InlineData("delevel", 1, "shoes 1, shoes 1, shoes 1; 1000 gold, 10 designs; owed 300 gold, 3 designs")]
    [InlineData("refund", 1, "shoes 1, shoes 1, shoes 1; 1000 gold, 10 designs; owed 300 gold, 3 designs")]
    [InlineData("merge", 0, "shoes 3, shoes 1, shoes 1; 1000 gold, 10 designs; owed 0 gold, 0 designs")]
    [InlineData("merge", 1, "good shoes 1; 1000 gold, 10 designs; owed 300 gold, 3 designs")]
    [InlineData("reward", 1, "shoes 3, shoes 1, shoes 1; 1000 gold, 10 designs; owed 0 gold, 2 designs")]
    public void A_crash_never_parts_an_item_from_its_price(string what, int steps, string expected)
    {
        // Both games use this folder, and it is the one thing that passes from the first to the
        // second.
        UserFolder folder = UserFolder.Temporary();
        using (TestGame game = Start(folder))
        {
            var inventory = game.Resolve<IInventory>();
            foreach (int level in new[] { 3, 1, 1 })
            {
                inventory.Add(game.Resolve<IEquipmentFactory>().Prepare("norm.sh.001", level), AddingType.Debug);
            }

            game.Resolve<IWallet>().Add(CurrencyExt.Of<SoftCurrency>(1000), ResourceOrigin.Free);
            game.Resolve<IDraftsHolder>().Add(EquipmentType.Shoes, 10);
            // Gives the setup time to reach the disk. With 0 steps the second game has to find
            // exactly this state.
            game.Play(1);
            Do(what, game, inventory.Items[0], inventory.Items[1], inventory.Items[2]);
            // One step is a single frame of a sixtieth of a second, enough for the change to be
            // saved; zero steps end the game before that.
            game.Play(steps / 60.0);
        }

        using TestGame next = Start(folder);
        // Compare the worth: 400 gold and 4 designs have gone into level 4, while a level 3 item
        // that is taken back or merged away leaves 300 gold and 3 designs owed.
        Assert.Equal(expected, Describe(next));
    }

    /// <summary>
    /// Starts one change and returns without waiting for its task, because the game is to end in
    /// the middle of it.
    /// </summary>
    private static void Do(string what, TestGame game, IEquipmentItem levelled, IEquipmentItem second, IEquipmentItem third)
    {
        var deLeveler = game.Resolve<IEquipmentDeLeveler>();
        switch (what)
        {
            case "upgrade":
                _ = game.Resolve<IEquipmentUpgrader>().Upgrade(levelled);
                break;
            case "delevel":
                deLeveler.DeLevel(levelled);
                break;
            case "refund":
                deLeveler.DeLevel(levelled);
                _ = deLeveler.GiveRefunds();
                break;
            case "merge":
                // The levelled pair of shoes is a part here and the primary has level 1, so the
                // merged item has level 1 and the levels of the part must come back as a refund.
                _ = game.Resolve<IEquipmentMerger>().PerformMerge(new MergingEquipment(second, [levelled, third]));
                break;
            case "reward":
                game.Resolve<IRewarder>().GiveReward(new RandomDraftsReward(2), RewardGivingOptions.FullScreen, new RewardsMetadata());
                break;
        }
    }

    private static string Describe(TestGame game)
    {
        // The lobby has begun to pay it already.
        var pending = (PendingRewardsSaveData)((ISaveable)game.Resolve<IPendingRewardsKeeper>()).Serialize();
        // Read from the keeper's save data, pack by pack, and turned back into rewards so that
        // gold and designs can be told apart by type.
        Reward[] owed = [.. pending.Rewards.SelectMany(pack => pack.Rewards).Select(reward => reward.CreateReward())];
        int gold = owed.OfType<CurrencyPackReward>().Sum(reward => reward.PackSummary.BaseAmount);
        int designs = owed.OfType<DraftsReward>().Sum(reward => reward.Amount);
        // Grades other than good are all written as plain shoes, which is enough for the items
        // used here.
        IEnumerable<string> items = game.Resolve<IInventory>().Items
            .Select(item => $"{(item.Grade == EquipmentGrade.Good ? "good shoes" : "shoes")} {item.Level}");
        return $"{string.Join(", ", items)}; {game.Resolve<IWallet>().GetAmountOf<SoftCurrency>().Value} gold, "
            + $"{game.Resolve<IDraftsHolder>().GetAmountOf(EquipmentType.Shoes)} designs; owed {gold} gold, {designs} designs";
    }

    /// <summary>
    /// The tables aren't part of the save, so they have to be filled in again at each start.
    /// </summary>
    private static TestGame Start(UserFolder folder)
    {
        var game = new TestGame(Platform.Headless() with { Folder = folder });
        game.WaitForLobby();
        SetTables(game);
        return game;
    }

    private static void SetTables(TestGame game)
    {
        var costs = (ICsvConfigFile)game.Resolve<IEquipmentUpgradeConfig>();
        // The cost doubles with each level, 1, 2 and 4 for levels 2 to 4. It counts the designs,
        // and a hundred times as much is the gold.
        for (int level = 2, cost = 1; level <= 4; level++, cost *= 2)
        {
            costs.Process(new EquipmentUpgradeConfig.EquipUpgrade { Level = level, Gold = 100 * cost, Designs = cost });
        }

        var levels = (ICsvConfigFile)game.Resolve<IEquipmentStatsConfig>();
        // The row is for normal weapons of any set and limits them to level 3, although level 4
        // has a price.
        levels.Process(new EquipmentStatsConfig.Record { Id = "norm.wp", MaxLevel = 3 });
    }
}
