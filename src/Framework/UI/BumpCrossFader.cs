using System.Numerics;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Ui;

namespace Brightloom.Framework.UI;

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
