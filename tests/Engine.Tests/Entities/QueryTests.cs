/*
 * Checks which entities a query meets and in what order, with one destroyed before the query runs
 * and one excluded by a component.
 */
using Brightloom.Engine.Entities;

namespace Brightloom.Engine.Tests.Entities;

public sealed class QueryTests
{
    private readonly World world = new();

    [Fact]
    public void A_query_meets_its_entities_in_creation_order_also_where_old_ones_left_gaps()
    {
        Entity first = Creep(1);
        Entity second = Creep(2);
        // Makes a gap before the third creep is born; even if that creep fills it, it must come
        // after the second.
        world.Destroy(first);
        Entity third = Creep(3);
        Entity frozen = Creep(4);
        world.Add<Frozen>(frozen);

        var met = new List<Entity>();
        foreach (EntityRow creep in world.With<Health>().Without<Frozen>())
        {
            met.Add(creep);
        }

        Assert.Equal([second, third], met);
    }

    private Entity Creep(int health)
    {
        Entity creep = world.Create();
        world.Add(creep, new Health { Left = health });
        return creep;
    }

    private struct Health
    {
        public int Left;
    }

    private struct Frozen;
}
