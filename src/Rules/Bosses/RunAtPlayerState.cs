namespace Brightloom.Vantra.Battle.Rules.Bosses;

/// <summary>
/// The boss dashes at the hero, once or several times. While he prepares, a trail points at the hero; when he starts he
/// keeps his direction, so that whoever watches can step aside.
/// </summary>
public sealed record RunAtPlayerStateDescription : BossStateDescription<RunAtPlayerState>
{
    public override string Id => "RunAtPlayerState";

    public required float PrepareToRunDuration { get; init; }

    /// <summary>World units a second.</summary>
    public required float Speed { get; init; }

    public required float RunDuration { get; init; }

    public int RunTimes { get; init; } = 1;

    public Template? Trail { get; init; }

    /// <summary>Taken up when a dash starts.</summary>
    public Template? WeaponBeforeRun { get; init; }

    /// <summary>Taken up during the dash ...</summary>
    public Template? WeaponWithRun { get; init; }

    /// <summary>... so long after its start.</summary>
    public float WeaponWithRunPrepareTime { get; init; }

    protected override RunAtPlayerState Create(ref Rng rng) => new() { Description = this };
}

public struct RunAtPlayerState : IBossState
{
    public RunAtPlayerStateDescription Description;

    /// <summary>Seconds since the preparation of the current dash began.</summary>
    public float Time;

    public int RunsDone;

    public Entity Trail;

    public bool IsRunning, HasSecondWeapon;

    public readonly BossPose Pose => IsRunning ? BossPose.Attacking : BossPose.Warning;
}

public sealed class RunAtPlayerStateSystem(World world) : BossStateSystem<RunAtPlayerState>(world)
{
    protected override BossStateDescription? Act(EntityRow boss, ref RunAtPlayerState state)
    {
        RunAtPlayerStateDescription own = state.Description;
        Vector2 place = Transforms[boss].Point;
        if (state.Time == 0)
        {
            state.Trail = Weapons.PutAt(boss, own.Trail, place, Commands);
        }

        state.Time += Delta;
        float running = state.Time - own.PrepareToRunDuration;
        if (running < 0)
        {
            return null;
        }

        if (!state.IsRunning)
        {
            state.IsRunning = true;
            Commands.Add(state.Trail, default(DestroyEntityTag));
            Rush(boss, (Player - place).Direction(), own.Speed);
            Weapons.TakeUp(boss, own.WeaponBeforeRun, Commands);
        }

        if (!state.HasSecondWeapon && running >= own.WeaponWithRunPrepareTime)
        {
            state.HasSecondWeapon = true;
            Weapons.TakeUp(boss, own.WeaponWithRun, Commands);
        }

        if (running < own.RunDuration)
        {
            return null;
        }

        Halt(boss);
        state = new RunAtPlayerState { Description = own, RunsDone = state.RunsDone + 1 };
        return state.RunsDone < own.RunTimes ? null : Bosses[boss].Idle;
    }
}
