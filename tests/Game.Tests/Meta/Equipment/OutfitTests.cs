/*
 * Checks what wearing equipment does to the hero's stats and how the outfit is found again after a
 * restart. The first test changes items in a lobby and follows stats and events, the second writes
 * a save by hand and starts a game on it. The small table helper at the end gives items the values
 * they need and serves other tests of this namespace too.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Tests.Saves;

namespace Brightloom.Vantra.Tests.Meta.Equipment;

public sealed class OutfitTests
{
    [Fact]
    public void What_the_hero_wears_makes_him_stronger_until_he_takes_it_off()
    {
        using var lobby = new TestLobby();
        var outfit = lobby.Resolve<IOutfit>();
        var stats = lobby.Resolve<IPlayerStatsGetter>();
        var told = new List<string>();
        var events = lobby.Resolve<IOutfitEventsEmitter>();
        events.OutfitChanging += () => told.Add("changing");
        events.ItemPutOn += item => told.Add("on " + item.Id);
        events.ItemTakenOff += item => told.Add("off " + item.Id);
        ((EquipmentStatsConfig)lobby.Resolve<IEquipmentStatsConfig>()).Add("norm.wp", 3).Add("good.wp", 5).Add("norm.be", 30);

        outfit.PutOn(Item(lobby, "norm.be.001"));
        outfit.PutOn(Item(lobby, "norm.wp.001"));
        // The hero's own 10 attack and 100 health, plus 3 from the weapon and 30 from the belt.
        // The ids have no rows of their own and use those of their grade and type.
        Assert.Equal((13, 130f), (stats.Attack, stats.Health));
        told.Clear();
        IEquipmentItem better = Item(lobby, "good.wp.002");
        outfit.PutOn(better);
        outfit.PutOn(better);

        // Replacing an item takes the old one off before the new one goes on, and each half is
        // announced first. Putting on what is already worn raises nothing, hence four entries for
        // two calls.
        Assert.Equal(["changing", "off norm.wp.001", "changing", "on good.wp.002"], told);
        Assert.Equal((15, 130f), (stats.Attack, stats.Health));
        outfit.TakeOff(EquipmentType.Belt);
        Assert.Equal((15, 100f), (stats.Attack, stats.Health));
    }

    /// <summary>
    /// Id and level together pick the item, so 5 finds the second of two equal weapons. Without
    /// levels the first with that id is taken. An item that isn't owned is left out, and if the
    /// level doesn't fit, the id decides: 7 is saved, but the shoes of level 3 are worn.
    /// </summary>
    [Theory]
    [InlineData("""[ "norm.wp.001" ]""", "[5]", "norm.wp.001 of level 5")]
    [InlineData("""[ "norm.wp.001" ]""", "null", "norm.wp.001 of level 1")]
    [InlineData("""[ "leg0.be.003", "norm.sh.002" ]""", "[1, 7]", "norm.sh.002 of level 3")]
    public void After_a_restart_the_hero_wears_the_same_items_as_far_as_he_owns_them(string ids, string levels, string worn)
    {
        UserFolder folder = UserFolder.Temporary();
        SaveFile.Write(folder, $$"""
            {
              "Header": { "Timestamp": "2030-01-01T00:00:00Z", "FormatVersion": 1, "BuildVersion": "0.0.1", "GroupName": "main" },
              "Equip": { "Items": ["norm.wp.001_1", "a hat", "norm.wp.001_5", "norm.sh.002_3"] },
              "Outfit": { "Ids": {{ids}}, "Levels": {{levels}} }
            }
            """);

        using var game = new TestGame(Platform.Headless() with { Folder = folder });
        game.WaitForLobby();

        Assert.Equal(worn, string.Join(", ", game.Resolve<IOutfit>().GetAll()));
        Assert.Equal(3, game.Resolve<IInventory>().Items.Count);
        var inventory = (Keystave.Saves.ISaveable)game.Resolve<IInventory>();
        // An entry that can't be read is no item, so three are counted, but it must survive the
        // next save.
        Assert.Contains("a hat", ((EquipmentInventorySaveData)inventory.Serialize()).Items);
    }

    /// <summary>
    /// The item isn't added to the inventory, and the outfit takes it all the same.
    /// </summary>
    private static IEquipmentItem Item(TestLobby lobby, string id) => lobby.Resolve<IEquipmentFactory>().Prepare(id, 1);
}

internal static class EquipmentTables
{
    /// <summary>
    /// Adds a row whose value at level 1 is exactly the one given, and returns the table so that
    /// calls can be chained. The id may be a full one or just grade and type.
    /// </summary>
    public static EquipmentStatsConfig Add(this EquipmentStatsConfig table, string id, int value)
    {
        ((Keystave.Configuration.ICsvConfigFile)table).Process(new EquipmentStatsConfig.Record { Id = id, Base = value, LevelUp = 1, MaxLevel = 10 });
        return table;
    }
}
