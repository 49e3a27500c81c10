/*
 * Counts every FreezeMovement down by the frame's Delta and removes it once it falls below zero,
 * after which queries that exclude it, as in PushInDirectionSystem, match the entity again.
 */
namespace Brightloom.Vantra.Battle.Rules.Movement;

public sealed class RemoveMovementFreezeSystem : EntitySystem
{
    private readonly Query frozen;
    private readonly Components<FreezeMovement> freezes;

    public RemoveMovementFreezeSystem(World world)
        : base(world)
    {
        frozen = world.With<FreezeMovement>();
        freezes = world.Of<FreezeMovement>();
        Require(frozen);
    }

    protected override void OnUpdate()
    {
        // Removals are recorded and played after the loop, so the query isn't changed while it is
        // walked.
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow row in frozen)
        {
            freezes[row].Value -= Delta;
            if (freezes[row].Value < 0)
            {
                commands.Remove<FreezeMovement>(row);
            }
        }

        commands.Play();
    }
}
