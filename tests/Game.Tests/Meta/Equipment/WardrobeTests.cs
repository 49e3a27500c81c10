/*
 * Plays the game headless and drives the wardrobe by taps, then checks both what the scenes show
 * and what the services hold. The first use of Game starts it through Open, on the equipment tab,
 * and the other properties and Own all go through that one game. Tests get their items from Own
 * and hand those that should be worn to Outfit. Since the steps of a test share one game, their
 * order matters, and Play or PlayUntil lets the screens catch up between a change and a look at
 * it.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.Alerter;
using Brightloom.Framework.UI;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Equipment.Merging;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Equipment.Wardrobe;
using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Rewards.Views;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Tests.Meta.Equipment;

/// <summary>What a player does and sees in the wardrobe, with the prices that ship.</summary>
public sealed class WardrobeTests : IDisposable
{
    /// <summary>
    /// Held apart from the game, so that a second game in the same test finds what the first one
    /// saved. xUnit makes a new instance for each test, and with it a new folder.
    /// </summary>
    private readonly UserFolder folder = UserFolder.Temporary();
    private TestGame? game;

    /// <summary>
    /// Once the field is null again, the next use starts another game, which is how a test plays a
    /// restart.
    /// </summary>
    private TestGame Game => game ??= Open();

    private IInventory Inventory => Game.Resolve<IInventory>();

    private IOutfit Outfit => Game.Resolve<IOutfit>();

    /// <summary>
    /// Sorted by place on the screen, rows first and then columns, so that the tests compare what a
    /// player reads and not the order in which the cells are held.
    /// </summary>
    private string[] Listed => [.. List.Cells.OrderBy(cell => cell.Frame.Y).ThenBy(cell => cell.Frame.X).Select(cell => cell.MergeableItem!.ToString()!)];

    /// <summary>That of the open window, if there is one.</summary>
    private ScrollList<MergeableItemView> List =>
        Game.Loop.Scenes.All<ScrollList<MergeableItemView>>().MaxBy(list => list.FindAbove<Window>() is not null)!;

    public void Dispose() => game?.Dispose();

    /// <summary>
    /// The button bears the name of the order in force, and a tap moves on from Grade to Kind to
    /// Level and back to Grade. By grade the legendary gloves lead, by kind the weapon does, and by
    /// level the items stand 30, 9, 2, 1.
    /// </summary>
    [Fact]
    public void What_isnt_worn_stands_in_the_order_that_the_player_has_chosen_also_after_a_restart()
    {
        Own("epc0.ar.001", 2);
        Own("epc0.wp.001", 30);
        Own("leg0.gl.001", 1);
        // Worn shoes are missing from the list until TakeOff brings them back, at level 9 between
        // 30 and 2.
        Outfit.PutOn(Own("norm.sh.001", 9));
        Game.Play(0.1);

        Assert.Equal(["leg0.gl.001 of level 1", "epc0.wp.001 of level 30", "epc0.ar.001 of level 2"], Listed);
        Game.Tap("Grade");
        Assert.Equal(["epc0.wp.001 of level 30", "epc0.ar.001 of level 2", "leg0.gl.001 of level 1"], Listed);
        Game.Tap("Kind");
        Outfit.TakeOff(EquipmentType.Shoes);
        Game.Play(0.1);
        Assert.Equal(["epc0.wp.001 of level 30", "norm.sh.001 of level 9", "epc0.ar.001 of level 2", "leg0.gl.001 of level 1"], Listed);

        Game.Play(2);
        // The old game has to be closed and the field cleared before the next look at Game, which
        // then opens on the same folder and must come up with Level still chosen.
        Game.Dispose();
        game = null;
        Assert.True(Game.Shows("Level"));
        Game.Tap("Level");
        Assert.True(Game.Shows("Grade"));
    }

    [Fact]
    public void The_supplies_are_what_the_player_has()
    {
        Game.Resolve<IDraftsHolder>().Add(EquipmentType.Belt, 7);
        Game.Resolve<IMaterialsHolder>().Add(EquipmentType.Shoes, EquipmentGrade.EpicPlus2, 2);
        // Found by the window it opens, as this button is not looked up by a caption.
        Game.Tap(Game.Loop.Scenes.All<ActionButton>().Single(button => button.Get<WindowOpener<SuppliesWindow>>() is not null));

        Assert.Equal("x7", Game.Loop.Scenes.All<RewardView>().Single().Caption);
        Assert.Equal("x2", Game.Loop.Scenes.All<MergeableItemView>().Single(view => view.MergeableItem is MaterialItem).Caption);
    }

    /// <summary>
    /// Gloves are worn too and stay on, so the expected gain is the difference in the attack of the
    /// whole hero and not that of two weapons alone.
    /// </summary>
    [Fact]
    public void The_gain_that_is_shown_is_what_putting_it_on_brings()
    {
        Outfit.PutOn(Own("good.wp.001", 1));
        Outfit.PutOn(Own("good.gl.001", 1));
        Own("epc1.wp.002", 4);
        Game.Play(0.1);
        var stats = Game.Resolve<IPlayerStatsGetter>();
        int before = stats.Attack;

        Game.Tap(List.Cells.Single());
        // Copied to an array before the tap on Equip, because the labels have to be read while the
        // gain is only promised.
        string[] shown = [.. Game.Loop.Scenes.All<Engine.Ui.Text.Label>().Select(label => label.Text)];
        Game.Tap("Equip");

        Assert.Equal("epc1.wp.002", Outfit.Get(EquipmentType.Weapon)!.Id);
        Assert.Contains($"+{stats.Attack - before}", shown);
    }

    /// <summary>
    /// Gold is the sum of the costs of the first payable levels: three payments lead from level 1
    /// to 4. In the second case gold would do for nine steps, but the designs are used up by the
    /// first, so the item stops at 2.
    /// </summary>
    [Theory]
    [InlineData(3, 99, "To level 4", 4)]
    [InlineData(9, 3, "As far as possible", 2)]
    public void An_item_is_upgraded_as_far_as_the_button_says_and_only_who_gets_nothing_hears_why(
        int payable, int designs, string button, int reached)
    {
        IEquipmentItem boots = Own("exc0.sh.001", 1);
        Outfit.PutOn(boots);
        var costs = Game.Resolve<Vantra.Meta.Equipment.Upgrades.IEquipmentUpgradeConfig>();
        int gold = Enumerable.Range(1, payable).Sum(level => costs.GetNeededResourcesFor(level)!.SoftNeeded);
        Game.Resolve<IWallet>().Add(CurrencyExt.Of<SoftCurrency>(gold), ResourceOrigin.Free);
        // A value of 3 is no amount but marks the case in which the designs are just enough for
        // one upgrade, whatever the shipped price is.
        Game.Resolve<IDraftsHolder>().Add(EquipmentType.Shoes, designs == 3 ? costs.GetNeededResourcesFor(1)!.Designs : designs);
        Game.Play(0.1);

        Game.Tap(Game.Loop.Scenes.All<MergeableItemView>().Single(cell => cell.MergeableItem == boots));
        Game.Tap(button);
        Assert.Equal(reached, boots.Level);
        Assert.False(Game.Shows("Empty purse") || Game.Shows("Not enough designs. Nights and the watch bring more."));

        // Nothing can be paid now, so the level stays and the reason appears: designs in the
        // second case, gold in the first.
        Game.Tap("Upgrade");
        Assert.Equal(reached, boots.Level);
        Assert.True(Game.Shows(designs == 3 ? "Not enough designs. Nights and the watch bring more." : "Empty purse"));
    }

    /// <summary>
    /// Three equal items make one of the next grade, and the results merge on: 9 norm give 3 good
    /// and these 1 bttr. Four leave one over, 3 norm and 2 good also end in one bttr, and the five
    /// exc0 gloves bring no result.
    /// </summary>
    [Theory]
    [InlineData("norm.wp.001 9", "bttr.wp.001")]
    [InlineData("norm.wp.001 4", "good.wp.001", "norm.wp.001")]
    [InlineData("norm.wp.001 3, good.wp.001 2, exc0.gl.001 5", "bttr.wp.001")]
    [InlineData("norm.wp.001 3, norm.be.002 3", "good.wp.001, good.be.002")]
    public void Merging_all_shows_what_came_of_it_in_the_end(string owned, string results, string? rest = null)
    {
        foreach (string[] heap in owned.Split(", ").Select(heap => heap.Split(' ')))
        {
            for (int i = 0; i < int.Parse(heap[1], System.Globalization.CultureInfo.InvariantCulture); i++)
            {
                Own(heap[0], level: 2);
            }
        }

        Game.Tap("Merge all");
        Game.PlayUntil(() => Game.Shows("Freshly sewn!"));
        // List prefers the one in the open window, so these are the results and not the wardrobe
        // behind it. Levels are cut off before comparing.
        Assert.Equal(results.Split(", "), Listed.Select(text => text.Split(' ')[0]));
        // Without a rest no item has a null id, and the count is 0.
        Assert.Equal(rest is null ? 0 : 1, Inventory.Items.Count(item => item.Id == rest));
        Assert.False(Game.Loop.Scenes.All<ActionButton>().Single(button => button.Label?.Text == "Merge all").Interactable);

        Game.Tap("Okay");
        Game.PlayUntil(() => Game.Shows("All back!"));
        Game.Play(1);
        // One view for each result and one more: 2 after a single result, 3 after two.
        Assert.Equal(1 + results.Split(", ").Length, Game.Loop.Scenes.All<RewardView>().Count);
    }

    [Fact]
    public void By_hand_the_player_can_choose_only_what_fits_and_nothing_twice()
    {
        foreach (string id in new[] { "norm.wp.001", "norm.wp.001", "norm.wp.001", "norm.wp.001", "norm.wp.002" })
        {
            Own(id, 1);
        }

        Game.Tap("Merge");
        var go = Game.Loop.Scenes.All<ActionButton>().Single(button => button.Label?.Text == "Sew together");
        // Each step holds the end of an id and a place among the cells with that end, so "001 1"
        // is the second of them. The cells are looked up anew for each tap, and the merge must
        // stay blocked before each of the five.
        foreach (string step in new[] { "001 0", "002 0", "001 0", "001 0", "001 1" })
        {
            Assert.False(go.Interactable);
            Game.Play(0.1);
            Cell cell = List.Cells.OrderBy(cell => cell.Frame.Y).ThenBy(cell => cell.Frame.X)
                .Where(cell => cell.MergeableItem!.Id.EndsWith(step[..3], StringComparison.Ordinal)).ElementAt(step[^1] - '0');
            Game.Tap(cell);
        }

        Assert.True(go.Interactable);
        Game.Tap(go);
        Game.PlayUntil(() => Game.Shows("Tap to go on"));
        // Three of the four equal weapons went into the new one, while the other kind, though
        // tapped, is still there.
        Assert.Equal(["norm.wp.001", "norm.wp.002", "good.wp.001"], Inventory.Items.Select(item => item.Id));
    }

    /// <summary>
    /// The units are what comes back for the steps above the main grade, for instance 3 for exc2.
    /// An item already at its main grade keeps its level and gives nothing.
    /// </summary>
    [Theory]
    [InlineData("exc1.wp.002", "exc0.wp.002", 1)]
    [InlineData("exc2.ar.001", "exc0.ar.001", 3)]
    [InlineData("epc3.be.005", "epc0.be.005", 3)]
    [InlineData("leg1.nc.001", "leg0.nc.001", 1)]
    [InlineData("epc0.nc.001", null, 0)]
    public void An_item_goes_back_to_its_main_grade_and_the_hero_keeps_wearing_it(string id, string? result, int units)
    {
        IEquipmentItem item = Own(id, 5);
        Outfit.PutOn(item);

        Game.Resolve<IEquipmentDownGrader>().PerformDowngrade(item);
        // The second call must change nothing, or the units would be counted twice.
        Game.Resolve<IEquipmentDownGrader>().PerformDowngrade(item);

        IEquipmentItem left = Assert.Single(Inventory.Items);
        Assert.Equal(result is null ? $"{id} of level 5" : $"{result} of level 1", left.ToString());
        Assert.Same(left, Outfit.Get(item.Type));
        Assert.Equal(units, Game.Resolve<IMaterialsHolder>().GetAmountOf(item.Type, item.Grade));
    }

    /// <summary>
    /// An empty slot with something to fill it, a better item and an affordable upgrade each raise
    /// the call, while having nothing at all does not.
    /// </summary>
    [Fact]
    public void The_tab_calls_while_the_hero_could_be_dressed_better()
    {
        bool Calls() => Game.Resolve<IAlertProvider>().CanBeAlerted("EmptySlot");

        Assert.False(Calls());
        IEquipmentItem good = Own("good.wp.001", 1);
        Assert.True(Calls());
        Outfit.PutOn(good);
        // Of the same grade and level as the one worn, so no improvement.
        Own("good.wp.002", 1);
        Assert.False(Calls());
        Own("epc0.wp.002", 1);
        Assert.True(Calls());
        Outfit.PutOn(Inventory.Items[^1]);
        Assert.False(Calls());
        Game.Resolve<IWallet>().Add(CurrencyExt.Of<SoftCurrency>(100_000), ResourceOrigin.Free);
        Game.Resolve<IDraftsHolder>().Add(EquipmentType.Weapon, 100);
        Assert.True(Calls());
    }

    private TestGame Open()
    {
        var opened = new TestGame(Platform.Headless() with { Folder = folder });
        opened.WaitForLobby();
        opened.Play(1);
        opened.Resolve<ILobbyTabsSwitcher>().SwitchTo(LobbyTabType.Equip);
        opened.Play(1);
        return opened;
    }

    /// <summary>
    /// Puts the item into the inventory only; a test that wants it worn passes the result to
    /// Outfit.
    /// </summary>
    private IEquipmentItem Own(string id, int level)
    {
        IEquipmentItem item = Game.Resolve<IEquipmentFactory>().Prepare(id, level);
        Inventory.Add(item, AddingType.Debug);
        return item;
    }
}
