using System.Numerics;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Entities.Systems;
using Brightloom.Engine.Transforms;
using Brightloom.Vantra.Battle.Rules.Player;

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
        Require<PlayerMoveDelta>();
    }

    protected override void OnUpdate()
    {
        Vector2 step = steps.Single().Delta;
        foreach (Row shot in following)
        {
            transforms[shot].Point += step;
        }
    }
}
