namespace Brightloom.Vantra.Battle.Rules.Bosses;

/// <summary>Between his actions a boss walks at the hero, and chooses the next.</summary>
public sealed record BossIdleStateDescription(float MinDuration, float MaxDuration) : BossStateDescription<BossIdleState>
{
    public override string Id => "Idle";

    /// <summary>Hurts only while he rests.</summary>
    public Template? Weapon { get; init; }

    internal override Template? Carried => Weapon;

    protected override BossIdleState Create(ref Rng rng) => new() { TillSwitch = rng.NextFloat(MinDuration, MaxDuration) };
}

public struct BossIdleState : IBossState
{
    public float TillSwitch;

    public readonly BossPose Pose => BossPose.Walking;
}

public sealed class ProcessBossIdleStateSystem(World world) : BossStateSystem<BossIdleState>(world)
{
    protected override BossStateDescription? Act(EntityRow boss, ref BossIdleState state)
    {
        ref BossStates own = ref Bosses[boss];
        state.TillSwitch -= Delta;

        // Whom a stage has left nothing to do goes on walking.
        bool isRested = state.TillSwitch <= 0 && own.Actions.Length > 0;
        Chases[boss].IsPaused = isRested;
        if (!isRested)
        {
            return null;
        }

        int choice = own.StateSwitching == StateSwitchingType.Sequence
            ? (Array.IndexOf(own.Actions, own.Previous) + 1) % own.Actions.Length
            : Randoms[boss].Value.NextInt(0, own.Actions.Length);
        own.Previous = own.Actions[choice];
        return own.Previous.HasNotice ? own.Notice : own.Previous;
    }
}

/// <summary>A sign on the ground and a breath before the action that was chosen.</summary>
/// <param name="Sign">Stays with the boss meanwhile.</param>
public sealed record ShowNoticeStateDescription(Template? Sign, float Duration) : BossStateDescription<ShowNoticeState>
{
    public override string Id => "ShowNotice";

    internal override Template? Carried => Sign;

    protected override ShowNoticeState Create(ref Rng rng) => new() { TimeLeft = Duration };
}

public struct ShowNoticeState : IBossState
{
    public float TimeLeft;

    public readonly BossPose Pose => BossPose.Warning;
}

public sealed class ProcessShowNoticeStateSystem(World world) : BossStateSystem<ShowNoticeState>(world)
{
    protected override BossStateDescription? Act(EntityRow boss, ref ShowNoticeState state)
    {
        state.TimeLeft -= Delta;
        return state.TimeLeft > 0 ? null : Bosses[boss].Previous;
    }
}
