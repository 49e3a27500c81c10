/*
 * Turns a shot away from a target it has damaged, at most once an update. The side it leaves from
 * is judged by upright boxes around both colliders, and the new direction is either a mirror image
 * or a random one on that side. It is written straight into MoveInDirection, so Bounces doesn't
 * count it.
 */
using Brightloom.Engine.Physics;

namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>A shot that jumps off whom it has hurt.</summary>
public struct BounceOnHit;

public sealed class BounceOnHitSystem(World world) : EntitySystem(
    world,
    world.With<BounceOnHit, Items<DamagingCollision>>().With<MoveInDirection, LocalTransform, Collider>())
{
    private readonly Components<Items<DamagingCollision>> collisions = world.Of<Items<DamagingCollision>>();
    private readonly Components<MoveInDirection> directions = world.Of<MoveInDirection>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<Collider> colliders = world.Of<Collider>();
    private readonly Components<LaunchedFromWeapon> weapons = world.Of<LaunchedFromWeapon>();
    private readonly Components<EntityRandom> randoms = world.Of<EntityRandom>();

    protected override void OnUpdate()
    {
        foreach (EntityRow shot in Entities)
        {
            Items<DamagingCollision> touches = collisions[shot];
            // The last touch in the list that did damage decides; the search ends there even if
            // BounceOff leaves the direction alone.
            for (int i = touches.Count - 1; i >= 0; i--)
            {
                if (touches[i].WasDamagedDuringCollision)
                {
                    BounceOff(touches[i].HitEntity, shot);
                    break;
                }
            }
        }
    }

    private void BounceOff(Entity target, Entity shot)
    {
        if (!transforms.Has(target) || !colliders.Has(target))
        {
            return;
        }

        // Along the axis on which the two overlap least.
        Vector2 way = transforms[target].Point - transforms[shot].Point;
        Vector2 overlap = HalfSize(target) + HalfSize(shot) - Vector2.Abs(way);
        // With half sizes adding up to (1.5, 1.5) and way (1.2, 0.3), the overlap is (0.3, 1.2): X
        // is smaller, so the normal is (-1, 0), from the target towards the shot.
        Vector2 normal = overlap.X < overlap.Y ? new Vector2(-Math.Sign(way.X), 0) : new Vector2(0, -Math.Sign(way.Y));
        ref Vector2 direction = ref directions[shot].TargetDirection;
        // A shot already leaving keeps its way; otherwise another hit while the two still overlap
        // would send it back into the target.
        if (normal == Vector2.Zero || Vector2.Dot(direction, normal) >= 0)
        {
            return;
        }

        // A weapon with luck of its own sends it anywhere away from the target.
        direction = weapons.TryGet(shot, out LaunchedFromWeapon weapon) && randoms.Has(weapon.Value)
            ? normal.Turned(randoms[weapon.Value].Value.NextFloat(-MathF.PI / 2, MathF.PI / 2))
            : Vector2.Reflect(direction, normal).Direction();
    }

    private Vector2 HalfSize(Entity entity)
    {
        Shape shape = colliders[entity].Shape;
        return (shape.HalfCore + new Vector2(shape.Radius)) * transforms[entity].Scale;
    }
}
