namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>Deals a multiple of the hero's attack as it is at the moment.</summary>
public struct AdjustDamage
{
    public float Multiplier;
}

/// <summary>Deals a multiple of the health that the hero won back in the frame before.</summary>
public struct AdjustDamageToHealing
{
    public float Multiplier;

    /// <summary>Keeps what it dealt in its first frame.</summary>
    public bool Once;

    public bool IsAdjusted;
}

/// <summary>Brings the damage of shots up to the hero's stats before anything is touched in this frame.</summary>
public sealed class AdjustDamageSystem(World world) : EntitySystem(world, needed: world.With<PlayerAttackReference>())
{
    private readonly Query byAttack = world.With<AdjustDamage, DamageAmount>();
    private readonly Query byHealing = world.With<AdjustDamageToHealing, DamageAmount>();
    private readonly Components<DamageAmount> damages = world.Of<DamageAmount>();
    private readonly Components<AdjustDamage> attacks = world.Of<AdjustDamage>();
    private readonly Components<AdjustDamageToHealing> healings = world.Of<AdjustDamageToHealing>();
    private readonly Components<PlayerAttackReference> heroes = world.Of<PlayerAttackReference>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();

    protected override void OnUpdate()
    {
        float attack = heroes.Single().Attack;
        foreach (EntityRow shot in byAttack)
        {
            damages[shot].BaseValue = attack * attacks[shot].Multiplier;
        }

        float healing = healths[heroes.Only()].PrevFrameHealing;
        foreach (EntityRow shot in byHealing)
        {
            ref AdjustDamageToHealing adjusting = ref healings[shot];
            if (!adjusting.Once || !adjusting.IsAdjusted)
            {
                damages[shot].BaseValue = healing * adjusting.Multiplier;
                adjusting.IsAdjusted = true;
            }
        }
    }
}
