namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>Where a weapon shoots: in a direction if it has one, else at an entity, else at a point.</summary>
public struct Target : IHoldsEntities
{
    public Vector2 Direction;

    public Entity Entity;

    /// <summary>Of the entity, when it was chosen.</summary>
    public float SquaredDistance;

    public Vector2? Point;

    public readonly bool IsSet => Direction != Vector2.Zero || Entity != Entity.None || Point is not null;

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
    private readonly Query alive = world.With<EnemyTag, LocalTransform>().Without<DestroyEntityTag>();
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

    /// <summary>
    /// The enemy nearest to a point, among those in range of the weapon. It takes the place of the target so far if it is
    /// nearer than that was when it was chosen, so that the weapon doesn't waver between two.
    /// </summary>
    /// <param name="range">0 for any distance.</param>
    public void FindNearest(Vector2 point, Vector2 weapon, float range, ref Target target)
    {
        float reach = range > 0 ? range * range : float.MaxValue;
        float least = alive.Contains(target.Entity) ? target.SquaredDistance : float.MaxValue;
        int found = -1;
        for (int i = 0; i < points.Count; i++)
        {
            float distance = Vector2.DistanceSquared(point, points[i]);
            if (distance < least && Vector2.DistanceSquared(weapon, points[i]) <= reach)
            {
                least = distance;
                found = i;
            }
        }

        Take(found, least, ref target);
    }

    /// <summary>The nearest enemy within an angle around a direction.</summary>
    public void FindInFront(Vector2 weapon, Vector2 direction, float angle, ref Target target)
    {
        float leastCosine = MathF.Cos(angle / 2);
        bool isKept = alive.Contains(target.Entity) && IsInFront(transforms[target.Entity].Point);
        float least = isKept ? target.SquaredDistance : float.MaxValue;
        int found = -1;
        for (int i = 0; i < points.Count; i++)
        {
            float distance = Vector2.DistanceSquared(weapon, points[i]);
            if (distance < least && IsInFront(points[i]))
            {
                least = distance;
                found = i;
            }
        }

        if (!isKept)
        {
            target.Entity = Entity.None;
        }

        Take(found, least, ref target);

        bool IsInFront(Vector2 point) => point == weapon || Vector2.Dot((point - weapon).Direction(), direction) > leastCosine;
    }

    private void Take(int index, float squaredDistance, ref Target target)
    {
        if (index >= 0)
        {
            target.Entity = entities[index];
            target.SquaredDistance = squaredDistance;
        }
    }
}
