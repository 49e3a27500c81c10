/*
 * Plays a list of runs in order with one weapon carried throughout: a wait, then a run and a pause
 * for each entry, then back to idle. The description fills the state, and the system counts
 * TimeLeft down and takes the next step only when it runs out. Once Act returns a state, the base
 * class puts the weapon down and restores speed and touch.
 */
namespace Brightloom.Vantra.Battle.Rules.Bosses;

/// <summary>The boss takes up a weapon, stands for a moment and runs about with it, with pauses between the runs.</summary>
public sealed record ActivateWeaponAndRunStateDescription(Template Weapon, float ActivateWeaponDuration, IReadOnlyList<RunData> Runs)
    : BossStateDescription<ActivateWeaponAndRunState>
{
    public override string Id => Weapon.Name;

    internal override Template? Carried => Weapon;

    protected override ActivateWeaponAndRunState Create(ref Rng rng) => new() { Description = this, TimeLeft = ActivateWeaponDuration };
}

/// <param name="Speed">World units a second.</param>
/// <param name="PauseAfter">Seconds.</param>
public readonly record struct RunData(float Duration, float Speed, float PauseAfter, RunDirection Direction);

public enum RunDirection
{
    Random,
    Player,
}

public struct ActivateWeaponAndRunState : IBossState
{
    public ActivateWeaponAndRunStateDescription Description;

    /// <summary>Seconds of the current run or rest.</summary>
    public float TimeLeft;

    /// <summary>How many runs have begun.</summary>
    public int Runs;

    public bool IsRunning;

    public readonly BossPose Pose => IsRunning ? BossPose.Attacking : BossPose.Warning;
}

public sealed class ActivateWeaponAndRunStateSystem(World world) : BossStateSystem<ActivateWeaponAndRunState>(world)
{
    protected override BossStateDescription? Act(EntityRow boss, ref ActivateWeaponAndRunState state)
    {
        ActivateWeaponAndRunStateDescription own = state.Description;
        state.TimeLeft -= Delta;
        if (state.TimeLeft > 0)
        {
            return null;
        }

        if (state.IsRunning)
        {
            Halt(boss);
            state.IsRunning = false;
            // Runs already counts the run that just ended, so its entry is one lower: after the
            // first run it is 1 and the pause comes from entry 0.
            state.TimeLeft = own.Runs[state.Runs - 1].PauseAfter;
            return null;
        }

        // Reached only at rest, so the last pause passes before he goes idle; with an empty list
        // he does so right after the activation.
        if (state.Runs == own.Runs.Count)
        {
            return Bosses[boss].Idle;
        }

        RunData run = own.Runs[state.Runs++];
        Vector2 direction = run.Direction == RunDirection.Player
            ? (Player - Transforms[boss].Point).Direction()
            : Directions.At(Randoms[boss].Value.NextFloat(0, MathF.Tau));
        Rush(boss, direction, run.Speed);
        state.IsRunning = true;
        state.TimeLeft = run.Duration;
        return null;
    }
}
