using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Style.Look;

/// <summary>Light that slowly turns behind what is celebrated.</summary>
public sealed class Rays : Image
{
    /// <param name="secondsPerTurn">What is small may turn faster.</param>
    public Rays(float size, Color tint, float secondsPerTurn = 40)
        : base("Effects/rays", size)
    {
        Tint = tint;
        Add(new Turning(this, secondsPerTurn));
    }

    private sealed class Turning(Rays rays, float seconds) : Component
    {
        protected override void OnStart() => rays.TurnTo(360).For(seconds).Ease(Ease.Linear).Repeat().Unscaled();
    }
}
