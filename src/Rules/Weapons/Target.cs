namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>Where a weapon shoots: in a direction if it has one, else at an entity, else at a point.</summary>
public struct Target : IHoldsEntities
{
    public Vector2 Direction;

    public Entity Entity;

    public Vector2? Point;

    public void Remap(TemplateCopies copies) => Entity = copies[Entity];
}

/// <summary>Shoots where another weapon shoots.</summary>
public struct SyncTarget : IHoldsEntities
{
    public Entity Leader;

    public void Remap(TemplateCopies copies) => Leader = copies[Leader];
}

/// <summary>All living enemies of a frame, side by side, so that each weapon goes through thousands of them in no time.</summary>
internal sealed class EnemySearch(World world)
{
    // Who has gone under the ground can't be hit.
    private readonly Query alive = world.With<EnemyTag, LocalTransform>().Without<DestroyEntityTag, DiveState>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly List<Entity> entities = [];
    private readonly List<Vector2> points = [];

    public void Refresh()
    {
        entities.Clear();
        points.Clear();
        foreach (EntityRow enemy in alive)
        {
            entities.Add(enemy);
            points.Add(transforms[enemy].Point);
        }
    }

    /// <summary>The enemy nearest to a point, among those in range of the weapon; none if nobody is.</summary>
    /// <param name="range">0 for any distance.</param>
    public Entity FindNearest(Vector2 point, Vector2 weapon, float range)
    {
        float reach = range > 0 ? range * range : float.MaxValue;
        float least = float.MaxValue;
        Entity found = Entity.None;
        for (int i = 0; i < points.Count; i++)
        {
            float distance = Vector2.DistanceSquared(point, points[i]);
            if (distance < least && Vector2.DistanceSquared(weapon, points[i]) <= reach)
            {
                (least, found) = (distance, entities[i]);
            }
        }

        return found;
    }

    /// <summary>The nearest enemy within an angle around a direction.</summary>
    public Entity FindInFront(Vector2 weapon, Vector2 direction, float angle)
    {
        float leastCosine = MathF.Cos(angle / 2);
        float least = float.MaxValue;
        Entity found = Entity.None;
        for (int i = 0; i < points.Count; i++)
        {
            Vector2 way = points[i] - weapon;
            if (way.LengthSquared() < least && (way == Vector2.Zero || Vector2.Dot(way.Direction(), direction) > leastCosine))
            {
                (least, found) = (way.LengthSquared(), entities[i]);
            }
        }

        return found;
    }
}
