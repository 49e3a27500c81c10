/*
 * Scales an entity from zero up to its full size in step with elapsed time, then removes GrowIn so
 * that the query no longer visits it.
 */
namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>Begins as a dot and grows to its size.</summary>
public struct GrowIn
{
    /// <summary>Seconds until it is grown.</summary>
    public float Duration;

    public float Elapsed;

    /// <summary>Its full size, taken over when it begins.</summary>
    public float? Scale;
}

public sealed class GrowInSystem(World world) : EntitySystem(world, world.With<GrowIn, LocalTransform>())
{
    private readonly Components<GrowIn> growths = world.Of<GrowIn>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        foreach (EntityRow shot in Entities)
        {
            ref GrowIn growth = ref growths[shot];
            // Stored before the next lines overwrite the transform's scale; read later, it would
            // be the shrunken one.
            float scale = growth.Scale ??= transforms[shot].Scale;
            // Tested before Delta is added, so the first update shows size 0. A Duration of 0
            // counts as grown at once, which also avoids dividing by it.
            bool isGrown = growth.Elapsed >= growth.Duration;
            transforms[shot].Scale = isGrown ? scale : scale * growth.Elapsed / growth.Duration;
            growth.Elapsed += Delta;
            if (isGrown)
            {
                endSimulation.CreateBuffer().Remove<GrowIn>(shot);
            }
        }
    }
}
