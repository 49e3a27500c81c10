/*
 * Counts down each target's SkipDamageFor timers and drops those at 0 or below, after the group's
 * collision systems have had their turn.
 */
namespace Brightloom.Vantra.Battle.Rules.Damage;

public sealed class ClearSkipDamageBufferSystem(World world) : EntitySystem(world)
{
    private readonly Query targets = world.With<Items<SkipDamageFor>>();
    private readonly Components<Items<SkipDamageFor>> skips = world.Of<Items<SkipDamageFor>>();

    protected override void OnUpdate()
    {
        foreach (EntityRow target in targets)
        {
            Items<SkipDamageFor> timers = skips[target];
            // From the end, so that a removal moves only entries already counted down.
            for (int i = timers.Count - 1; i >= 0; i--)
            {
                timers[i].Timer -= Delta;
                if (timers[i].Timer <= 0)
                {
                    timers.RemoveAt(i);
                }
            }
        }
    }
}
