namespace Brightloom.Vantra.Battle.Rules.Bosses;

/// <summary>Between his actions a boss walks at the hero, and chooses the next.</summary>
public sealed record BossIdleStateDescription(float MinDuration, float MaxDuration) : BossStateDescription<BossIdleState>
{
    public override string Id => "Idle";

    /// <summary>Hurts only while he rests.</summary>
    public Template? Weapon { get; init; }

    protected override BossIdleState Create(ref Rng rng) => new() { Weapon = Weapon, TillSwitch = rng.NextFloat(MinDuration, MaxDuration) };
}

public struct BossIdleState : IBossState
{
    /// <summary>Until he has taken it up.</summary>
    public Template? Weapon;

    public float TillSwitch;

    public readonly BossPose Pose => BossPose.Walking;
}

public sealed class ProcessBossIdleStateSystem(World world) : BossStateSystem<BossIdleState>(world)
{
    protected override BossStateDescription? Act(EntityRow boss, ref BossIdleState state)
    {
        // Whom a stage has left nothing to do goes on walking.
        ref BossStates own = ref Bosses[boss];
        Weapons.TakeUp(boss, state.Weapon, Commands);
        state.Weapon = null;
        state.TillSwitch -= Delta;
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

    protected override ShowNoticeState Create(ref Rng rng) => new() { Sign = Sign, TimeLeft = Duration };
}

public struct ShowNoticeState : IBossState
{
    /// <summary>Until it is shown.</summary>
    public Template? Sign;

    public float TimeLeft;

    public readonly BossPose Pose => BossPose.Warning;
}

public sealed class ProcessShowNoticeStateSystem(World world) : BossStateSystem<ShowNoticeState>(world)
{
    protected override BossStateDescription? Act(EntityRow boss, ref ShowNoticeState state)
    {
        Weapons.TakeUp(boss, state.Sign, Commands);
        state.Sign = null;
        state.TimeLeft -= Delta;
        return state.TimeLeft > 0 ? null : Bosses[boss].Previous;
    }
}
