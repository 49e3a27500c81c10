using Brightloom.Engine.Drawing;
using Brightloom.Engine.Scenes;

namespace Brightloom.Engine.Motion;

/// <summary>An animation drawn frame by frame.</summary>
/// <param name="Frames">As <see cref="IPictures.Frames"/> gives them.</param>
/// <param name="Period">Seconds that each frame is shown.</param>
/// <param name="Loops">Otherwise the last frame stays.</param>
/// <param name="Offset">Seconds by which it is ahead, so that a crowd doesn't move in step.</param>
public sealed record FrameClip(Picture[] Frames, float Period, bool Loops = true, float Offset = 0)
{
    /// <summary>Seconds until it begins anew or stands still.</summary>
    public float Length => Frames.Length * Period;

    public Picture At(double seconds)
    {
        long frame = (long)Math.Floor((seconds + Offset) / Period);
        return Loops
            ? Frames[(int)(((frame % Frames.Length) + Frames.Length) % Frames.Length)]
            : Frames[(int)Math.Clamp(frame, 0, Frames.Length - 1)];
    }

    /// <summary>Plays it on an object; it stops and is awaited like every other motion.</summary>
    public Tween Play(SceneObject owner, Action<Picture> show)
    {
        Tween tween = owner.Tween(share => show(At(share * Length))).For(Length).Ease(Ease.Linear);
        return Loops ? tween.Repeat() : tween;
    }
}
