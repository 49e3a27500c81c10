/*
 * Refreshes the timer of the weapon that launched a shot once that shot is tagged for destruction.
 * It has to run while the tagged shot still exists, since only the shot knows its weapon.
 */
namespace Brightloom.Vantra.Battle.Rules.Weapons;

public sealed class ResetTimerOnDestroySystem(World world) : EntitySystem(world)
{
    private readonly Query ending = world.With<ResetTimerOnDestroy, DestroyEntityTag, LaunchedFromWeapon>();
    private readonly Components<LaunchedFromWeapon> launched = world.Of<LaunchedFromWeapon>();
    private readonly Components<ShotTimer> timers = world.Of<ShotTimer>();

    protected override void OnUpdate()
    {
        foreach (EntityRow shot in ending)
        {
            // The launcher may have no timer to refresh.
            if (timers.Has(launched[shot].Value))
            {
                timers[launched[shot].Value].Refresh();
            }
        }
    }
}
