namespace Brightloom.Vantra.Battle.Rules.Bosses;

/// <summary>The boss jumps, once or several times, at the hero or anywhere, and strikes where he lands.</summary>
public sealed record JumpAndActivateWeaponDescription : BossStateDescription<JumpAndActivateWeaponState>
{
    public override string Id => Weapon.Name;

    public required IReadOnlyList<JumpData> Jumps { get; init; }

    /// <summary>Taken up on landing.</summary>
    public required Template Weapon { get; init; }

    /// <summary>Lies where he will land, from the moment he chooses the place until he is there.</summary>
    public Template? BeforeJumpWeapon { get; init; }

    /// <summary>Anywhere around himself instead of at the hero.</summary>
    public bool RandomJump { get; init; }

    /// <summary>He comes down where he is.</summary>
    public bool JumpOnSpot { get; init; }

    protected override JumpAndActivateWeaponState Create(ref Rng rng) => new() { Description = this };
}

/// <param name="Speed">World units a second.</param>
/// <param name="PauseBefore">Seconds between the choice of the place and the jump.</param>
/// <param name="Radius">How far a random jump goes.</param>
public readonly record struct JumpData(float Speed, float PauseBefore, float PauseAfter, float Radius = 0);

public struct JumpAndActivateWeaponState : IBossState
{
    public JumpAndActivateWeaponDescription Description;

    public int JumpsDone;

    /// <summary>Seconds since the place of the current jump was chosen.</summary>
    public float Time;

    public Vector2 From, To;

    /// <summary>Seconds in the air.</summary>
    public float Duration;

    public bool HasLanded;

    public readonly JumpData Jump => Description.Jumps[Math.Min(JumpsDone, Description.Jumps.Count - 1)];

    /// <summary>How far he is on his way, from 0 to 1.</summary>
    public readonly float Flown => Time <= Jump.PauseBefore ? 0 : Duration > 0 ? Math.Min((Time - Jump.PauseBefore) / Duration, 1) : 1;

    public readonly BossPose Pose => Time <= Jump.PauseBefore ? BossPose.Warning : BossPose.Attacking;
}

public sealed class JumpStateSystem(World world) : BossStateSystem<JumpAndActivateWeaponState>(world)
{
    private readonly Walls walls = new(world);

    protected override BossStateDescription? Act(EntityRow boss, ref JumpAndActivateWeaponState state)
    {
        JumpAndActivateWeaponDescription own = state.Description;
        JumpData jump = state.Jump;
        if (state.Time == 0)
        {
            Choose(boss, ref state);
            Entity mark = Weapons.PutAt(boss, own.BeforeJumpWeapon, state.To, Commands);
            Commands.Add(mark, new EntityLifetime(jump.PauseBefore + state.Duration));
        }

        state.Time += Delta;
        if (state.Time < jump.PauseBefore)
        {
            return null;
        }

        Transforms[boss].Point = Vector2.Lerp(state.From, state.To, state.Flown);
        float landed = state.Time - jump.PauseBefore - state.Duration;
        if (landed >= 0 && !state.HasLanded)
        {
            state.HasLanded = true;
            Weapons.TakeUp(boss, own.Weapon, Commands);
        }

        if (landed < jump.PauseAfter)
        {
            return null;
        }

        state = new JumpAndActivateWeaponState { Description = own, JumpsDone = state.JumpsDone + 1 };
        return state.JumpsDone < own.Jumps.Count ? null : Bosses[boss].Idle;
    }

    private void Choose(EntityRow boss, ref JumpAndActivateWeaponState state)
    {
        JumpData jump = state.Jump;
        state.From = Transforms[boss].Point;
        state.To = state.Description.JumpOnSpot ? state.From
            : state.Description.RandomJump ? walls.Clamp(state.From + (Directions.At(Randoms[boss].Value.NextFloat(0, MathF.Tau)) * jump.Radius))
            : Player;
        state.Duration = jump.Speed > 0 ? Vector2.Distance(state.From, state.To) / jump.Speed : 0;
    }
}
