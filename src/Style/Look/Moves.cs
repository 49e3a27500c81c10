using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Style.Look;

/// <summary>How things of the interface appear and answer, the same everywhere. All run at their own pace, also while the battle is slowed.</summary>
public static class Moves
{
    /// <summary>It appears: grows a little too far and settles. Give the parts of a list a growing delay.</summary>
    public static Tween PopIn(this Element element, float delay = 0)
    {
        element.Opacity = 0;
        element.Scale = new Vector2(0.8f);
        element.FadeTo(1).For(0.12f).After(delay).Unscaled();
        return element.ScaleTo(1).For(0.28f).After(delay).Ease(Ease.OutBack).Unscaled();
    }

    /// <summary>It counted something up or was refused: one short swell.</summary>
    public static Tween Swell(this Element element, float size = 1.15f) =>
        element.ScaleTo(size).For(0.09f).Ease(Ease.OutQuad).Yoyo(1).Unscaled();
}
