/*
 * AnimationStates.SwitchTo picks frames by these values; Idle is the default.
 */
namespace Brightloom.Vantra.Battle.Show.Looks;

public enum AnimationState
{
    Idle,
    Run,
    Death,

    /// <summary>About to attack.</summary>
    Warn,
    Attack,
}
