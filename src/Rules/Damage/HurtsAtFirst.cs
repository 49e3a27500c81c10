using Brightloom.Engine.Physics;

namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>A blast: it hurts whoever stands in it when it bursts. What is seen of it afterwards is harmless.</summary>
public struct HurtsAtFirst
{
    /// <summary>A moment longer than a frame, as it meets others only in the step after it appears.</summary>
    public const float BlastSeconds = 0.1f;

    public float Seconds;
}

public sealed class HurtsAtFirstSystem(World world) : EntitySystem(world, world.With<HurtsAtFirst, Collider>())
{
    private readonly Components<HurtsAtFirst> left = world.Of<HurtsAtFirst>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        foreach (EntityRow blast in Entities)
        {
            left[blast].Seconds -= Delta;
            if (left[blast].Seconds <= 0)
            {
                endSimulation.CreateBuffer().Remove<Collider>(blast);
            }
        }
    }
}
