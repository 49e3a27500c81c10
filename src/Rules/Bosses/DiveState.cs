namespace Brightloom.Vantra.Battle.Rules.Bosses;

/// <summary>The boss goes under the ground, follows the hero, stops and comes up. Until then nothing touches him, nor he anybody.</summary>
/// <param name="Weapon">Taken up when he has stopped; it announces him, and strikes when he comes up.</param>
/// <param name="DiveTime">How long he follows the hero.</param>
/// <param name="EmergeDelay">From his stop to his return.</param>
/// <param name="IdleDelay">From his return to the end.</param>
public sealed record DiveStateDescription(Template Weapon, float DiveTime, float EmergeDelay, float IdleDelay) : BossStateDescription<DiveState>
{
    public override string Id => "Dive";

    /// <summary>World units a second under the ground; 0 for as fast as he walks.</summary>
    public float Speed { get; init; }

    protected override DiveState Create(ref Rng rng) => new() { Description = this };
}

public struct DiveState : IBossState
{
    public DiveStateDescription Description;

    public float Time;

    public bool HasStopped;

    public readonly BossPose Pose => Time < Description.DiveTime + Description.EmergeDelay ? BossPose.Hidden : BossPose.Attacking;
}

public sealed class DiveStateSystem(World world) : BossStateSystem<DiveState>(world)
{
    protected override BossStateDescription? Act(EntityRow boss, ref DiveState state)
    {
        DiveStateDescription own = state.Description;
        if (state.Time == 0)
        {
            (Bodies[boss].Category, Bodies[boss].Mask) = (0, 0);
            Speeds[boss].BaseValue = own.Speed > 0 ? own.Speed : Speeds[boss].BaseValue;
        }

        state.Time += Delta;
        Chases[boss].IsPaused = state.Time >= own.DiveTime;
        if (state.Time >= own.DiveTime && !state.HasStopped)
        {
            state.HasStopped = true;
            Weapons.TakeUp(boss, own.Weapon, Commands);
        }

        return state.Time < own.DiveTime + own.EmergeDelay + own.IdleDelay ? null : Bosses[boss].Idle;
    }
}
