/*
 * Overwrites the critical hit chance and multiplier of each entity marked AdjustCriticalHitChance
 * with the hero's at every update, so a value set there by other code doesn't last.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Entities.Systems;
using Brightloom.Vantra.Battle.Core.Characters;

namespace Brightloom.Vantra.Battle.Core.Damage;

public sealed class AdjustPlayerCriticalHitChanceSystem(World world) : EntitySystem(world)
{
    private readonly Query followers = world.With<AdjustCriticalHitChance, CriticalHitChance>();
    private readonly Components<CriticalHitChance> chances = world.Of<CriticalHitChance>();
    private readonly Components<PlayerCriticalHitChanceReference> players = world.Of<PlayerCriticalHitChanceReference>();

    protected override void OnUpdate()
    {
        // Without a hero there is nothing to copy, and Single needs one; the followers keep the
        // values they had.
        if (players.Count == 0)
        {
            return;
        }

        PlayerCriticalHitChanceReference player = players.Single();
        foreach (Row follower in followers)
        {
            chances[follower] = new CriticalHitChance { Chance = player.Chance, Multiplier = player.Multiplier };
        }
    }
}
