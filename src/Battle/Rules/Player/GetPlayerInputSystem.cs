namespace Brightloom.Vantra.Battle.Rules.Player;

/// <summary>Reads the thumb first thing in the frame, so that the hero answers in the same one.</summary>
public sealed class GetPlayerInputSystem(World world, ISteeringSource source) : EntitySystem(world)
{
    private readonly Components<Steering> steering = world.Of<Steering>();

    protected override void OnUpdate()
    {
        if (steering.Count > 0)
        {
            steering.Single() = source.Get();
        }
    }
}
