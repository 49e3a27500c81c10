namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>The frames that show each state of a character. A state without any leaves it as it looks.</summary>
public struct AnimationStates
{
    public FrameAnimation Idle;
    public FrameAnimation Run;
    public FrameAnimation Death;
    public FrameAnimation Warn;
    public FrameAnimation Attack;

    public AnimationState Current { get; private set; }

    public void SwitchTo(AnimationState state, ref FrameAnimation animation)
    {
        FrameAnimation wanted = state switch
        {
            AnimationState.Run => Run,
            AnimationState.Death => Death,
            AnimationState.Warn => Warn,
            AnimationState.Attack => Attack,
            _ => Idle,
        };
        if (Current != state && wanted.Count > 0)
        {
            Current = state;
            animation = wanted;
        }
    }
}

public enum AnimationState
{
    Idle,
    Run,
    Death,

    /// <summary>About to attack.</summary>
    Warn,
    Attack,
}

/// <summary>Shows the hero standing, running or beaten, and lets him look where he goes.</summary>
public sealed class MovePlayerAnimationSystem(World world)
    : EntitySystem(world, world.With<PlayerData, Steering, HitPoints>().With<Appearance, AnimationStates, FrameAnimation>())
{
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private readonly Components<Steering> steering = world.Of<Steering>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<AnimationStates> states = world.Of<AnimationStates>();
    private readonly Components<FrameAnimation> animations = world.Of<FrameAnimation>();

    protected override void OnUpdate()
    {
        foreach (EntityRow hero in Entities)
        {
            // Almost straight up or down a trembling thumb mustn't turn him back and forth.
            float side = players[hero].Orientation.Direction().X;
            if (Math.Abs(side) > 0.1f)
            {
                looks[hero].IsMirrored = side < 0;
            }

            AnimationState state = !healths[hero].IsAlive ? AnimationState.Death
                : steering[hero].IsHeld ? AnimationState.Run
                : AnimationState.Idle;
            states[hero].SwitchTo(state, ref animations[hero]);
        }
    }
}
