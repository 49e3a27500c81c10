using System.Numerics;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Ui;

namespace Brightloom.Framework.UI;

/// <summary>
/// How something of the interface comes and goes. The latest fade of an element decides how it ends up: an earlier one that
/// was still running ends there and then, and gives false.
/// </summary>
public abstract class UiFader
{
    public abstract Task<bool> FadeIn(Element element);

    public abstract Task<bool> FadeOut(Element element);

    /// <summary>In real time, or a slowed battle would slow its windows too. Without any time it is over when the call returns.</summary>
    protected static Task<bool> Run(Tween tween, float seconds)
    {
        if (seconds > 0)
        {
            return tween.For(seconds).Unscaled().Ended;
        }

        tween.Finish();
        return Task.FromResult(true);
    }
}

/// <summary>Becomes visible and transparent in place.</summary>
public sealed class AlphaFader(float seconds = 0.3f) : UiFader
{
    public override Task<bool> FadeIn(Element element) => Run(element.FadeTo(1), seconds);

    public override Task<bool> FadeOut(Element element) => Run(element.FadeTo(0), seconds);
}

/// <summary>Jumps at the player, a little too far, and shrinks back on its way out.</summary>
/// <param name="scale">The size it starts from.</param>
/// <param name="seconds">How long it takes to come; it goes faster.</param>
public sealed class BumpCrossFader(float scale = 0.8f, float seconds = 0.2f) : UiFader
{
    private const float VisibleAfter = 0.1f;
    private const float GoneAfter = 0.15f;
    private const float ScaleWhenGone = 0.9f;

    public override Task<bool> FadeIn(Element element)
    {
        // One that comes back on its way out goes on from where it is.
        if (element.Opacity == 0)
        {
            element.Scale = new Vector2(scale);
        }

        Run(element.FadeTo(1), VisibleAfter);
        return Run(element.ScaleTo(1).Ease(Ease.OutBack), seconds);
    }

    public override Task<bool> FadeOut(Element element)
    {
        Run(element.ScaleTo(ScaleWhenGone), GoneAfter);
        return Run(element.FadeTo(0), GoneAfter);
    }
}
