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
