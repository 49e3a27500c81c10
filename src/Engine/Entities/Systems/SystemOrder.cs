namespace Brightloom.Engine.Entities.Systems;

/// <summary>Turns the places that the members of a group ask for into one order, or says why there is none.</summary>
internal static class SystemOrder
{
    internal static EntitySystem[] Sort(SystemGroup group, List<(EntitySystem System, Place Place)> members)
    {
        var rules = new List<(EntitySystem Earlier, EntitySystem Later)>();
        foreach ((EntitySystem system, Place place) in members)
        {
            foreach ((EntitySystem other, Place otherPlace) in members)
            {
                bool after = other != system && Array.Exists(place.Earlier, type => type.IsInstanceOfType(other));
                bool before = other != system && Array.Exists(place.Later, type => type.IsInstanceOfType(other));
                if ((after && otherPlace.Band > place.Band) || (before && otherPlace.Band < place.Band))
                {
                    throw new InvalidOperationException(
                        $"{system} can't run {(after ? "after" : "before")} {other} in {group.GetType().Name}: one of them is "
                        + "first or last in the group. Put both in the same band or drop the rule.");
                }

                if (after)
                {
                    rules.Add((other, system));
                }

                if (before)
                {
                    rules.Add((system, other));
                }
            }
        }

        // Always the earliest member that waits for nobody, so that the order of adding decides what the rules leave open.
        var waiting = members.OrderBy(member => member.Place.Band).Select(member => member.System).ToList();
        var order = new List<EntitySystem>();
        while (waiting.Count > 0)
        {
            EntitySystem next = waiting.Find(system => !rules.Exists(rule => rule.Later == system && waiting.Contains(rule.Earlier)))
                ?? throw new InvalidOperationException(
                    $"The order of {group.GetType().Name} runs in a circle: {Circle(waiting, rules)}. Drop one of these rules.");
            waiting.Remove(next);
            order.Add(next);
        }

        return [.. order];
    }

    /// <summary>Walks from rule to rule until a system comes up again.</summary>
    private static string Circle(List<EntitySystem> waiting, List<(EntitySystem Earlier, EntitySystem Later)> rules)
    {
        var path = new List<EntitySystem>();
        EntitySystem at = waiting[0];
        while (!path.Contains(at))
        {
            path.Add(at);
            at = rules.Find(rule => rule.Later == at && waiting.Contains(rule.Earlier)).Earlier;
        }

        path.Add(at);
        return string.Join(" after ", path.Skip(path.IndexOf(at)).Select(system => system.GetType().Name));
    }
}
