namespace Brightloom.Vantra.Battle.Core.Looks;

public enum AnimationState
{
    Idle,
    Run,
    Death,
}
