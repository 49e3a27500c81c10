using Brightloom.Engine.Frame;

namespace Brightloom.Vantra.Style.Look;

/// <summary>Fades its element in for as long as something holds, and out again.</summary>
public sealed class SeenWhile(Func<bool> holds) : Component, IUpdated
{
    private const float SecondsToFade = 0.3f;

    public void Update(FrameClock clock)
    {
        var element = (Element)Object;
        float change = clock.UnscaledDelta / SecondsToFade;
        element.Opacity = Math.Clamp(element.Opacity + (holds() ? change : -change), 0, 1);
    }
}
