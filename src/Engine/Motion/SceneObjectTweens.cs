using Brightloom.Engine.Scenes;

namespace Brightloom.Engine.Motion;

/// <summary>
/// Starts motions on objects of a loaded scene. Kinds of objects add words of their own on top, such as
/// <c>MoveTo(place) => this.Tween(PositionChannel, place)</c>.
/// </summary>
public static class SceneObjectTweens
{
    /// <summary>Moves a property from its present value to another; takes the place of a tween that moves it already.</summary>
    public static Tween Tween<TTarget, TValue>(this TTarget target, Channel<TTarget, TValue> channel, TValue goal)
        where TTarget : SceneObject => target.Exists ? TweensOf(target).Start(target, channel, goal) : default;

    /// <summary>Calls <paramref name="apply"/> every step with the share of the way, from 0 to 1.</summary>
    public static Tween Tween(this SceneObject owner, Action<float> apply) =>
        owner.Exists ? TweensOf(owner).Start(owner, apply) : default;

    /// <summary>Counts in whole numbers; <paramref name="show"/> is called only when the number has changed.</summary>
    public static Tween Count(this SceneObject owner, long from, long to, Action<long> show)
    {
        long? shown = null;
        return owner.Tween(share =>
        {
            long number = from + (long)Math.Round((to - from) * (double)share);
            if (number != shown)
            {
                shown = number;
                show(number);
            }
        });
    }

    /// <summary>Ends every motion of the object where it is, without calling what was to follow.</summary>
    public static void StopTweens(this SceneObject target) => target.Scene?.Scenes.Tweens.Stop(target);

    public static bool IsMoving(this SceneObject target) => target.Scene?.Scenes.Tweens.IsMoving(target) ?? false;

    private static Tweens TweensOf(SceneObject target)
    {
        // While a scene is being built its objects don't belong to it yet, but they stand below it.
        SceneObject root = target.Scene ?? target;
        while (root.Parent is not null)
        {
            root = root.Parent;
        }

        return root is Scene scene
            ? scene.Scenes.Tweens
            : throw new InvalidOperationException($"{target} isn't in a scene yet: add it to one before it moves, or start the motion in OnStart.");
    }
}
