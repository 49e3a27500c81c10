using Brightloom.Engine.Scenes;

namespace Brightloom.Engine.Motion;

/// <summary>An animation drawn frame by frame: tells which one of a picture's frames is shown when.</summary>
/// <param name="Frames">How many there are.</param>
/// <param name="Period">Seconds that each is shown.</param>
/// <param name="Loops">Otherwise the last frame stays.</param>
/// <param name="Offset">Seconds by which it is ahead, so that a crowd doesn't move in step.</param>
public sealed record FrameClip(int Frames, float Period, bool Loops = true, float Offset = 0)
{
    /// <summary>Seconds until it begins anew or stands still.</summary>
    public float Length => Frames * Period;

    public int At(double seconds)
    {
        long frame = (long)Math.Floor((seconds + Offset) / Period);
        return (int)(Loops ? ((frame % Frames) + Frames) % Frames : Math.Clamp(frame, 0, Frames - 1));
    }

    /// <summary>Plays it on an object; it stops and is awaited like every other motion.</summary>
    public Tween Play(SceneObject owner, Action<int> show)
    {
        Tween tween = owner.Tween(share => show(At(share * Length))).For(Length).Ease(Ease.Linear);
        return Loops ? tween.Repeat() : tween;
    }
}
