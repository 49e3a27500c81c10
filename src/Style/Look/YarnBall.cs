using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Style.Look;

/// <summary>Rolls on the spot for as long as something takes its time.</summary>
public sealed class YarnBall : Image
{
    public YarnBall(float size = 96)
        : base("Ui/yarn", size)
    {
        BlocksInput = false;
        Add(new Rolling(this));
    }

    private sealed class Rolling(YarnBall ball) : Component
    {
        protected override void OnEnabled() => ball.TurnTo(360).For(1.2f).Ease(Ease.Linear).Repeat().Unscaled();

        protected override void OnDisabled()
        {
            ball.StopTweens();
            ball.Rotation = 0;
        }
    }
}
