/*
 * Watches entities tied to another by DestroyWith and marks them for their end once that other no
 * longer exists.
 */
namespace Brightloom.Vantra.Battle.Rules.Deaths;

public sealed class DestroyWithSystem(World world) : EntitySystem(world)
{
    private readonly Query dependents = world.With<DestroyWith>().Without<DestroyEntityTag>();
    private readonly Components<DestroyWith> owners = world.Of<DestroyWith>();
    private readonly BeginFrame beginFrame = world.Systems.Get<BeginFrame>();

    protected override void OnUpdate()
    {
        foreach (EntityRow dependent in dependents)
        {
            // An owner that is only marked still exists, so its dependents wait until it is really
            // destroyed.
            if (!World.Exists(owners[dependent].Entity))
            {
                beginFrame.CreateBuffer().Add(dependent, default(DestroyEntityTag));
            }
        }
    }
}
