/*
 * Refreshes the ShotTimer of the weapon behind each marked shot that is ending, found through the
 * shot's LaunchedFromWeapon.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Entities.Systems;
using Brightloom.Vantra.Battle.Abilities.Weapons;
using Brightloom.Vantra.Battle.Core.Damage;
using Brightloom.Vantra.Battle.Core.Deaths;

namespace Brightloom.Vantra.Battle.Abilities.Shots;

public sealed class ResetTimerOnDestroySystem(World world) : EntitySystem(world)
{
    private readonly Query ending = world.With<ResetTimerOnDestroy, DestroyEntityTag, LaunchedFromWeapon>();
    private readonly Components<LaunchedFromWeapon> launched = world.Of<LaunchedFromWeapon>();
    private readonly Components<ShotTimer> timers = world.Of<ShotTimer>();

    protected override void OnUpdate()
    {
        foreach (Row shot in ending)
        {
            // A weapon without a ShotTimer is passed over: there is nothing to refresh, and its
            // shot ends as usual.
            if (timers.Has(launched[shot].Value))
            {
                timers[launched[shot].Value].Refresh();
            }
        }
    }
}
