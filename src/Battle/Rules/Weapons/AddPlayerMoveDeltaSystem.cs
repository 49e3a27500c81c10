/*
 * Shifts whatever has AddPlayerMoveDelta and a LocalTransform by the hero's current step, added to
 * its position so that its own movement is kept.
 */
namespace Brightloom.Vantra.Battle.Rules.Weapons;

public sealed class AddPlayerMoveDeltaSystem : EntitySystem
{
    private readonly Query following;
    private readonly Components<LocalTransform> transforms;
    private readonly Components<PlayerMoveDelta> steps;

    public AddPlayerMoveDeltaSystem(World world)
        : base(world)
    {
        following = world.With<AddPlayerMoveDelta, LocalTransform>();
        transforms = world.Of<LocalTransform>();
        steps = world.Of<PlayerMoveDelta>();
        // OnUpdate reads the step through Single, which relies on a PlayerMoveDelta being there.
        Require<PlayerMoveDelta>();
    }

    protected override void OnUpdate()
    {
        Vector2 step = steps.Single().Delta;
        foreach (EntityRow shot in following)
        {
            transforms[shot].Point += step;
        }
    }
}
