using System.Numerics;
using Brightloom.Engine.Entities.Systems;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Physics;
using Brightloom.Engine.Transforms;

namespace Brightloom.Vantra.Tools.Screens.Crowd;

/// <summary>Marks whom the sample crowd chases.</summary>
internal struct Hero;

/// <summary>How a creep of the sample crowd looks and walks.</summary>
internal struct Creep
{
    public int Kind;
    public float Speed;

    /// <summary>Seconds by which its steps differ from those of the others.</summary>
    public float Phase;
}

/// <summary>Beaten: it flies off and shrinks for a moment.</summary>
internal struct Dying
{
    public const float Duration = 0.35f;

    public float Left;
}

/// <summary>Every living creep walks straight at the hero; the physics sorts out the rest.</summary>
internal sealed class ChaseHero(World world)
    : EntitySystem(world, world.With<Creep, LocalTransform, Velocity>().Without<Dying>())
{
    private readonly Components<Creep> looks = world.Of<Creep>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<Velocity> velocities = world.Of<Velocity>();
    private readonly Components<Hero> hero = world.Of<Hero>();

    protected override void OnUpdate()
    {
        Vector3 goal = transforms[hero.Only()].Position;
        foreach (EntityRow creep in Entities)
        {
            Vector3 way = goal - transforms[creep].Position;
            float distance = way.Length();
            velocities[creep].Value = distance > 0.5f ? new Vector2(way.X, way.Y) / distance * looks[creep].Speed : default;
        }
    }
}
