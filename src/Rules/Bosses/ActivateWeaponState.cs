/*
 * Holds the boss in the attacking pose until Duration has run down, then sends him to idle. The
 * weapon is taken up through Carried on entering, and the base class puts it down on leaving.
 */
namespace Brightloom.Vantra.Battle.Rules.Bosses;

/// <summary>The boss stands and lets a weapon work.</summary>
public sealed record ActivateWeaponStateDescription(Template Weapon, float Duration) : BossStateDescription<ActivateWeaponState>
{
    public override string Id => Weapon.Name;

    internal override Template? Carried => Weapon;

    protected override ActivateWeaponState Create(ref Rng rng) => new() { TimeLeft = Duration };
}

public struct ActivateWeaponState : IBossState
{
    public float TimeLeft;

    public readonly BossPose Pose => BossPose.Attacking;
}

public sealed class ActivateWeaponStateSystem(World world) : BossStateSystem<ActivateWeaponState>(world)
{
    protected override BossStateDescription? Act(EntityRow boss, ref ActivateWeaponState state)
    {
        state.TimeLeft -= Delta;
        // Exactly zero counts as over, so a Duration of 0 ends in the first update.
        return state.TimeLeft > 0 ? null : Bosses[boss].Idle;
    }
}
