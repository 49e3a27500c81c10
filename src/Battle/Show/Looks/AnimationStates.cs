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
