/*
 * Checks drawing by weight: how often items come, how they are removed, and how a picker leaves
 * items out on top of a map. Map and picker draw from one random source with a fixed seed, so
 * those tests give the same result on each run. Each draw moves that source on, which makes the
 * number of draws part of the behaviour under test.
 */
using Brightloom.Engine.Maths;
using Brightloom.Framework.Utils.Random;

namespace Brightloom.Framework.Tests.Utils.Random;

public class WeightedMapTests
{
    private readonly RandomSource random = new(7);

    [Fact]
    public void Items_come_as_often_as_their_weight_says()
    {
        var map = new WeightedMap<string>(random, [("never", 0), ("seldom", 1), ("often", 3)]);

        // ToLookup runs at once and groups the 4000 draws by the item drawn.
        ILookup<string?, int> draws = Enumerable.Range(0, 4000).ToLookup(_ => map.Get());

        Assert.Empty(draws["never"]);
        // A weight of 1 out of 4 gives about 1000 of 4000 draws; 100 either way is allowed.
        Assert.InRange(draws["seldom"].Count(), 900, 1100);
        Assert.Equal(4000, draws["seldom"].Count() + draws["often"].Count());
    }

    [Fact]
    public void Only_the_last_of_equal_items_is_removed()
    {
        var map = new WeightedMap<string>(random, [("a", 2), ("b", 1), ("a", 4)]);

        map.Remove("a");
        map.Remove("unknown");

        // The later "a" with weight 4 is gone and the earlier one stays; removing an unknown item
        // changes nothing.
        Assert.Equal([("a", 2), ("b", 1)], map.GetTuples());
    }

    [Fact]
    public void A_map_without_weights_gives_the_default_value_and_still_draws_once()
    {
        var other = new RandomSource(7);
        var map = new WeightedMap<string>(random, [("a", 0)]);

        Assert.Null(map.Get());
        Assert.Null(map.Where(item => item == "b").Get());

        // Two numbers are taken from a source with the same seed, one for each Get above. The next
        // numbers agree only if each Get drew exactly once, even with no weight or no item to
        // choose from.
        _ = other.NextInt(9) + other.NextInt(9);
        Assert.Equal(other.NextInt(1000), random.NextInt(1000));
    }

    [Fact]
    public void A_picker_skips_excluded_items_until_it_is_reset()
    {
        var picker = new RandomPicker<string>(new WeightedMap<string>(random, [("a", 1), ("b", 1)]));
        picker.Exclude("a");

        Assert.All(Enumerable.Range(0, 50), _ => Assert.Equal("b", picker.Get()));
        // With "a" excluded, only "b" is left, and the condition rules out what it matches.
        Assert.False(picker.CanGet(item => item == "b"));

        picker.Reset();
        Assert.Contains("a", Enumerable.Range(0, 50).Select(_ => picker.Get()));
    }

    [Fact]
    public void A_picker_with_nothing_to_draw_says_so_instead_of_drawing_for_ever()
    {
        var picker = new RandomPicker<string>(new WeightedMap<string>(random, [("weightless", 0), ("b", 5)]));
        picker.Exclude("b");

        // CanGet looks at what is not excluded, whatever its weight, so a weightless item is
        // enough for it. Drawing can never hit that item, so TryToGet must give up and Get must
        // throw.
        Assert.True(picker.CanGet());
        Assert.False(picker.TryToGet(out _));
        Assert.Equal(
            "Could not get random element because all elements are excluded.",
            Assert.ThrowsAny<Exception>(() => picker.Get()).Message);
    }

    [Theory]
    [InlineData(3, 3)]
    [InlineData(4, 1)]
    public void Points_in_a_ring_stay_between_its_edges(float radius, float min)
    {
        for (int i = 0; i < 100; i++)
        {
            // With radius and min both 3 the ring is a bare circle, so the margin of 0.001 takes
            // up rounding in the length.
            Assert.InRange(RandomExtensions.GetRandomPointInCircle(radius, min).Length(), min - 0.001f, radius + 0.001f);
        }
    }
}
