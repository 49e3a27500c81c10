using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Style.Look;

/// <summary>A drawn scene. All that moves in it follows from the time, so it can be stopped anywhere.</summary>
/// <param name="duration">In seconds.</param>
/// <param name="pose">Puts everything where it is at a second of the scene.</param>
public class MovingPicture(float duration, Action<float> pose) : Element
{
    public float Duration => duration;

    public void Pose(float seconds) => pose(seconds);

    /// <summary>How much of the time between two moments has passed, from 0 to 1.</summary>
    public static float Share(float seconds, float from, float to) => Math.Clamp((seconds - from) / (to - from), 0, 1);

    /// <summary>The size of something that has just appeared.</summary>
    public static float Grown(float age) => Ease.OutBack.At(Math.Clamp(age / 0.35f, 0, 1));

    public static Image[] Many(int count, Func<int, Image> create) => [.. Enumerable.Range(0, count).Select(create)];
}
