/*
 * Checks merging, in which a primary item and its parts turn into one item of the next grade.
 * Tests put items into the inventory with Own and materials into their holder, call the merger and
 * compare what is left; a refused merge returns null and must leave everything as it was. The
 * merges offered to the player are checked against the same recipes, at the end with a long random
 * run that works out the expected list anew after each change.
 */
using Brightloom.Engine.Maths;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Equipment.Merging;
using Brightloom.Vantra.Meta.Equipment.Outfit;

namespace Brightloom.Vantra.Tests.Meta.Equipment;

/// <summary>"mat" among the parts is one unit of the excellent material for weapons; the player owns two.</summary>
public sealed class MergeTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each case, so each one starts with an empty inventory of
    /// its own.
    /// </summary>
    private readonly TestLobby lobby = new();

    /// <summary>
    /// Up to bttr, and again at exc2 and epc3, the parts must be of the primary's own set. At the
    /// other steps any set of the right type and grade will do, and for exc0 and exc1 also a
    /// material. Epic steps are paid with epc0 items, whatever step the primary has reached. Too
    /// many parts are refused like too few, and leg1 is the end.
    /// </summary>
    [Theory]
    [InlineData("norm.wp.001", "norm.wp.001 norm.wp.001", "good.wp.001")]
    [InlineData("norm.wp.001", "norm.wp.001", null)]
    [InlineData("norm.wp.001", "norm.wp.001 norm.wp.002", null)]
    [InlineData("good.sh.004", "good.sh.004 good.sh.004 good.sh.004", null)]
    [InlineData("bttr.be.005", "bttr.be.005 bttr.be.005", "exc0.be.005")]
    [InlineData("exc0.wp.001", "mat", "exc1.wp.001")]
    [InlineData("exc0.wp.001", "exc0.wp.003", "exc1.wp.001")]
    [InlineData("exc0.gl.001", "mat", null)]
    [InlineData("exc1.wp.001", "mat exc0.wp.002", "exc2.wp.001")]
    [InlineData("exc2.wp.001", "exc2.wp.001", "epc0.wp.001")]
    [InlineData("exc2.wp.001", "exc2.wp.002", null)]
    [InlineData("epc0.nc.002", "epc0.nc.005", "epc1.nc.002")]
    [InlineData("epc1.nc.002", "epc0.nc.005", "epc2.nc.002")]
    [InlineData("epc2.nc.002", "epc0.nc.005", "epc3.nc.002")]
    [InlineData("epc3.nc.002", "epc0.nc.002 epc0.nc.002", "leg0.nc.002")]
    [InlineData("epc3.nc.002", "epc0.nc.001 epc0.nc.001", null)]
    [InlineData("leg0.ar.001", "leg0.ar.002", "leg1.ar.001")]
    [InlineData("leg1.ar.001", "leg0.ar.002", null)]
    public async Task Parts_that_fit_the_recipe_become_the_next_grade_and_others_stay(string primary, string parts, string? result)
    {
        var inventory = lobby.Resolve<IInventory>();
        var materials = lobby.Resolve<IMaterialsHolder>();
        materials.Add(EquipmentType.Weapon, EquipmentGrade.Excellent, 2);
        IEquipmentItem first = Own(primary, 7);
        IMergeableItem[] rest = [.. parts.Split(' ').Select(part => part == "mat" ? Material() : (IMergeableItem)Own(part, 1))];
        // Asked before the merge, which uses up the parts the offer depends on.
        bool isOffered = lobby.Resolve<IPossibleMergesChecker>().GetMergeableItems().Contains(first);

        IEquipmentItem? merged = await lobby.Resolve<IEquipmentMerger>().PerformMerge(new MergingEquipment(first, rest));

        // The primary alone decides set and level: its 7 stays, and the level 1 of the parts
        // doesn't count.
        Assert.Equal(result is null ? null : $"{result} of level 7", merged?.ToString());
        Assert.Equal(merged is null ? [first, .. rest.OfType<IEquipmentItem>()] : [merged], inventory.Items);
        // Materials among the parts are taken from the holder: "mat exc0.wp.002" uses one of the
        // two. A refused merge takes none.
        Assert.Equal(merged is null ? 2 : 2 - rest.Count(part => part is MaterialItem), materials.GetAmountOf(EquipmentType.Weapon, EquipmentGrade.Excellent));
        // What can be merged must have been offered. The reverse isn't asked, since an item may be
        // on offer and the parts chosen for it still be wrong.
        Assert.True(isOffered || merged is null);
    }

    [Fact]
    public async Task Nobody_pays_with_one_thing_twice_or_with_what_isnt_his()
    {
        IEquipmentItem first = Own("norm.wp.001", 1);
        IEquipmentItem second = Own("norm.wp.001", 1);
        IEquipmentItem foreign = lobby.Resolve<IEquipmentFactory>().Prepare("norm.wp.001", 1);
        IEquipmentItem excellent = Own("exc1.wp.001", 1);
        lobby.Resolve<IMaterialsHolder>().Add(EquipmentType.Weapon, EquipmentGrade.Excellent, 1);

        // In turn: the same part twice, the primary as its own part, an item outside the
        // inventory, and two units of a material of which there is one. Each set would fit its
        // recipe if the things were there, so ownership alone is the reason to refuse.
        foreach ((IEquipmentItem primary, IMergeableItem[] parts) in new (IEquipmentItem, IMergeableItem[])[]
        {
            (first, [second, second]),
            (first, [first, second]),
            (first, [second, foreign]),
            (excellent, [Material(), Material()]),
        })
        {
            Assert.Null(await lobby.Resolve<IEquipmentMerger>().PerformMerge(new MergingEquipment(primary, parts)));
        }

        // The foreign item was prepared but not added, so three items are owned, and four refusals
        // must leave them there.
        Assert.Equal(3, lobby.Resolve<IInventory>().Items.Count);
    }

    /// <summary>
    /// Of four equal items, 0 is the primary, 1 and 2 are the parts and 3 stands by. Wearing 0 or 2
    /// puts the merged item on; 3 stays on as it is.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public async Task Whoever_wears_a_part_wears_what_comes_of_it(int worn, bool isPutOn)
    {
        using var game = new TestGame();
        game.WaitForLobby();
        var inventory = game.Resolve<IInventory>();
        var outfit = game.Resolve<IOutfit>();
        IEquipmentItem[] items = [.. Enumerable.Range(0, 4).Select(_ => game.Resolve<IEquipmentFactory>().Prepare("norm.wp.001", 1))];
        Array.ForEach(items, item => inventory.Add(item, AddingType.Debug));
        outfit.PutOn(items[worn]);

        IEquipmentItem? merged = await game.Resolve<IEquipmentMerger>().PerformMerge(new MergingEquipment(items[0], items[1..3]));

        Assert.Same(isPutOn ? merged : items[3], outfit.Get(EquipmentType.Weapon));
        // An item that leaves the inventory must leave the outfit too.
        inventory.Remove(outfit.Get(EquipmentType.Weapon)!, RemovingType.Simple);
        Assert.Null(outfit.Get(EquipmentType.Weapon));
    }

    [Fact]
    public void After_each_change_the_items_are_offered_for_which_there_are_enough_parts()
    {
        var inventory = lobby.Resolve<IInventory>();
        var materials = lobby.Resolve<IMaterialsHolder>();
        // The fixed seed repeats the same run each time, so a failure can be followed up.
        var rng = new Rng(1);
        int offered = 0;
        for (int change = 0; change < 400; change++)
        {
            // Two types and two sets keep the variety small, so that fitting parts come together
            // often enough.
            var type = (EquipmentType)rng.NextInt(0, 2);
            var grade = (EquipmentGrade)rng.NextInt(0, (int)EquipmentGrade.LegendaryPlus1 + 1);
            // Above 25 items the roll can reach 4 and 5, which remove an item. That keeps the
            // inventory from growing on, while below it there is always something to pick from.
            switch (rng.NextInt(0, inventory.Items.Count > 25 ? 6 : 4))
            {
                case 0:
                    materials.Add(type, grade, 1);
                    break;
                case 1:
                    materials.Spend(type, grade, 1);
                    break;
                case 2 or 3:
                    Own(EquipmentExtensions.GetIdFor(type, grade, rng.NextInt(1, 3)), 1);
                    break;
                default:
                    inventory.Remove(inventory.Items[rng.NextInt(0, inventory.Items.Count)], RemovingType.Debug);
                    break;
            }

            // The offer is sorted by grade, type and set. The sort is stable, so equal items keep
            // their inventory order, and the checker has to do the same.
            IEquipmentItem[] expected = [.. inventory.Items.Where(HasParts).OrderBy(item => item.Grade).ThenBy(item => item.Type).ThenBy(item => item.Set)];
            Assert.Equal(expected, lobby.Resolve<IPossibleMergesChecker>().GetMergeableItems());
            offered += expected.Length;
        }

        // Guards against a run in which both lists were empty throughout and the comparison proved
        // nothing.
        Assert.NotEqual(0, offered);

        // The item itself doesn't count as its own part. Materials count when the recipe names no
        // particular id, and are then added to the fitting items: one item and one material meet a
        // count of two. Without a recipe the item can't be offered.
        bool HasParts(IEquipmentItem item) => lobby.Resolve<IMergeRequirementsProvider>().GetRequirementsFor(item) is { } recipe
            && inventory.Items.Count(other => other != item && recipe.IsAcceptable(other))
            + (recipe.Part.Id is null ? materials.GetAmountOf(recipe.Part.Type, recipe.Part.Grade) : 0) >= recipe.Count;
    }

    public void Dispose() => lobby.Dispose();

    /// <summary>
    /// Makes a part for a merge but adds nothing to the holder, so a test has to add the stock
    /// itself.
    /// </summary>
    private MaterialItem Material() => lobby.Resolve<IMaterialFactory>().PrepareMaterial(EquipmentGrade.Excellent, EquipmentType.Weapon);

    private IEquipmentItem Own(string id, int level)
    {
        IEquipmentItem item = lobby.Resolve<IEquipmentFactory>().Prepare(id, level);
        lobby.Resolve<IInventory>().Add(item, AddingType.Debug);
        return item;
    }
}
