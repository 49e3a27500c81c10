/*
 * Lists the states that an animation can be in; Idle is the default value.
 */
namespace Brightloom.Vantra.Battle.Core.Looks;

public enum AnimationState
{
    Idle,
    Run,
    Death,

    /// <summary>About to attack.</summary>
    Warn,
    Attack,
}
