/*
 * Turns the countdown of a summoning weapon into Tension on the entity that carries it, each
 * update anew.
 */
namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Who calls others strains itself meanwhile, so that the player sees whom to beat.</summary>
public sealed class WarnBeforeSummonsSystem(World world) : EntitySystem(world)
{
    private readonly Query summoners = world.With<SummonEnemy>();
    private readonly Components<SummonEnemy> weapons = world.Of<SummonEnemy>();
    private readonly Components<BodyLanguage> bodies = world.Of<BodyLanguage>();

    protected override void OnUpdate()
    {
        foreach (EntityRow weapon in summoners)
        {
            SummonEnemy summon = weapons[weapon];
            Entity owner = World.ParentOf(weapon);
            // The body belongs to the weapon's parent, which may have none.
            if (bodies.Has(owner))
            {
                // With a SpawnDelay of 2 and 0.5 left, tension is 0.75.
                bodies[owner].Tension = summon.IsSummoning ? 1 - (summon.TimeDelayBeforeSpawn / summon.SpawnDelay) : 0;
            }
        }
    }
}
