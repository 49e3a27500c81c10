/*
 * Keeps a boss in the attacking pose for a set time while a weapon works. The description fills a
 * fresh state; the system then hands over the weapon, counts TimeLeft down and finally returns the
 * boss's idle description.
 */
namespace Brightloom.Vantra.Battle.Rules.Bosses;

/// <summary>The boss stands and lets a weapon work.</summary>
public sealed record ActivateWeaponStateDescription(Template Weapon, float Duration) : BossStateDescription<ActivateWeaponState>
{
    public override string Id => Weapon.Name;

    protected override ActivateWeaponState Create(ref Rng rng) => new() { Weapon = Weapon, TimeLeft = Duration };
}

public struct ActivateWeaponState : IBossState
{
    /// <summary>Until he has taken it up.</summary>
    public Template? Weapon;

    public float TimeLeft;

    public readonly BossPose Pose => BossPose.Attacking;
}

public sealed class ActivateWeaponStateSystem(World world) : BossStateSystem<ActivateWeaponState>(world)
{
    protected override BossStateDescription? Act(EntityRow boss, ref ActivateWeaponState state)
    {
        Weapons.TakeUp(boss, state.Weapon, Commands);
        // Act runs again in later frames, and the same weapon must not be taken up twice.
        state.Weapon = null;
        state.TimeLeft -= Delta;
        return state.TimeLeft > 0 ? null : Bosses[boss].Idle;
    }
}
