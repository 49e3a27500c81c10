namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>
/// A touch that hurts. Everything that deals damage has a list of them, one for each entity it touches at the moment.
/// </summary>
public struct DamagingCollision
{
    public Entity HitEntity;

    public TeamId HitEntityTeamId;

    public Vector2 Position;

    /// <summary>Dealt at each hit; settled when the touch began.</summary>
    public float Damage;

    public DamageType DamageType;

    public bool InstantKill;

    public bool Critical;

    public bool DamageOncePerCollision;

    /// <summary>Seconds since the touch began.</summary>
    public float Duration;

    public bool WasDamagedDuringCollision;

    /// <summary>Which of the target's shapes is touched.</summary>
    public int HitShape;

    /// <summary>Dealt by or to an enemy that another one called.</summary>
    public bool IsSummon;

    /// <summary>Not seen again in this frame so far.</summary>
    public bool Outdated;
}

public sealed class MarkOutdatedCollisionsSystem(World world) : EntitySystem(world, world.With<Items<DamagingCollision>>())
{
    private readonly Components<Items<DamagingCollision>> collisions = world.Of<Items<DamagingCollision>>();

    protected override void OnUpdate()
    {
        foreach (EntityRow dealer in Entities)
        {
            foreach (ref DamagingCollision collision in collisions[dealer])
            {
                collision.Outdated = true;
            }
        }
    }
}

/// <summary>Forgets touches that have ended.</summary>
public sealed class ClearOutdatedCollisionsSystem(World world) : EntitySystem(world, world.With<Items<DamagingCollision>>())
{
    private readonly Components<Items<DamagingCollision>> collisions = world.Of<Items<DamagingCollision>>();

    protected override void OnUpdate()
    {
        foreach (EntityRow dealer in Entities)
        {
            Items<DamagingCollision> touches = collisions[dealer];
            for (int i = touches.Count - 1; i >= 0; i--)
            {
                if (touches[i].Outdated)
                {
                    touches.RemoveAt(i);
                }
            }
        }
    }
}
