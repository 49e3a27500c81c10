/*
 * Calls EndFrameHealing on all hit points as the last of the DeathSystems, after the frame's rules
 * for healing and damage.
 */
namespace Brightloom.Vantra.Battle.Rules.Damage;

public sealed class ClearFrameHealingSystem(World world) : EntitySystem(world)
{
    private readonly Query all = world.With<HitPoints>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in all)
        {
            healths[row].EndFrameHealing();
        }
    }
}
