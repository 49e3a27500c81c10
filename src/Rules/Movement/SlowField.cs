using System.Runtime.InteropServices;

namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Slows every enemy inside. It grows with the scale of its entity.</summary>
public struct SlowField
{
    public float Radius;

    /// <summary>The share of their speed that it takes, from 0 to 1.</summary>
    public float Slowing;
}

/// <summary>
/// Slows whoever stands in a <see cref="SlowField"/>, for this frame only: nobody stays slow when a field moves on or ends.
/// </summary>
public sealed class SlowFieldSystem(World world) : EntitySystem(world)
{
    private readonly List<Entity> slowed = [];
    private readonly Query fields = world.With<SlowField, WorldTransform>();
    private readonly Query enemies = world.With<EnemyTag, MoveSpeed, LocalTransform>();
    private readonly Components<SlowField> shapes = world.Of<SlowField>();
    private readonly Components<WorldTransform> places = world.Of<WorldTransform>();
    private readonly Components<MoveSpeed> speeds = world.Of<MoveSpeed>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    /// <summary>Some may be in it twice, having been in two fields.</summary>
    public ReadOnlySpan<Entity> Slowed => CollectionsMarshal.AsSpan(slowed);

    protected override void OnUpdate()
    {
        foreach (Entity enemy in slowed)
        {
            if (speeds.Has(enemy))
            {
                speeds[enemy].Modifier = 0;
            }
        }

        slowed.Clear();
        foreach (EntityRow field in fields)
        {
            float radius = shapes[field].Radius * Math.Abs(places[field].Scale.X);
            Vector2 middle = places[field].Point;
            foreach (EntityRow enemy in enemies)
            {
                if (Vector2.DistanceSquared(transforms[enemy].Point, middle) <= radius * radius)
                {
                    speeds[enemy].Modifier = -shapes[field].Slowing;
                    slowed.Add(enemy);
                }
            }
        }
    }
}
