using System.Numerics;
using Brightloom.Engine.Frame;

namespace Brightloom.Engine.Motion;

/// <summary>
/// All motions that are under way. Scene objects start theirs through <see cref="SceneObjectTweens"/>; anything else can be
/// moved from here.
/// </summary>
public sealed class Tweens
{
    private readonly List<RunningTween> running = [];
    private readonly List<RunningTween> ended = [];
    private readonly Queue<RunningTween> spare = [];

    /// <summary>Moves a property from its present value to another; takes the place of a tween that moves it already.</summary>
    public Tween Start<TTarget, TValue>(TTarget target, Channel<TTarget, TValue> channel, TValue goal)
        where TTarget : class
    {
        Vector4 packed = channel.Pack(goal);
        if (!float.IsFinite(Vector4.Dot(packed, Vector4.One)))
        {
            throw new ArgumentException($"The {channel} of {target} can't move to {goal}: it must be finite.", nameof(goal));
        }

        foreach (RunningTween tween in running)
        {
            if (tween.IsRunning && tween.Target == (object)target && tween.Channel == channel)
            {
                tween.Stop();
                break;
            }
        }

        return Begin(target, channel, packed, null);
    }

    /// <summary>
    /// Calls <paramref name="apply"/> every step with the share of the way: 0 at the start, 1 at the goal, beyond for an
    /// easing that shoots past it. It ends with the <paramref name="owner"/> if that is part of a scene.
    /// </summary>
    public Tween Start(object owner, Action<float> apply) => Begin(owner, null, default, apply);

    /// <summary>Ends every motion of an object where it is, without calling what was to follow.</summary>
    public void Stop(object target)
    {
        foreach (RunningTween tween in running)
        {
            if (tween.IsRunning && tween.Target == target)
            {
                tween.Stop();
            }
        }
    }

    public bool IsMoving(object target)
    {
        foreach (RunningTween tween in running)
        {
            if (tween.IsRunning && tween.Target == target)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Moves everything by one step. What is started on the way begins with the next one.</summary>
    public void Update(FrameClock clock)
    {
        int count = running.Count;
        for (int i = 0; i < count; i++)
        {
            RunningTween tween = running[i];
            if (!tween.IsRunning)
            {
                continue;
            }

            object? target = tween.Target;
            try
            {
                tween.Advance(clock);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"Motion of {target}");
                if (tween.IsRunning)
                {
                    tween.End(false);
                }
            }
        }

        int kept = 0;
        for (int i = 0; i < running.Count; i++)
        {
            RunningTween tween = running[i];
            if (tween.IsRunning)
            {
                running[kept++] = tween;
            }
            else
            {
                ended.Add(tween);
            }
        }

        running.RemoveRange(kept, running.Count - kept);

        // Only now, when all has its new place, do those go on who await an end.
        foreach (RunningTween tween in ended)
        {
            tween.Tell();
            spare.Enqueue(tween);
        }

        ended.Clear();
    }

    private Tween Begin(object target, Channel? channel, Vector4 goal, Action<float>? apply)
    {
        RunningTween tween = spare.TryDequeue(out RunningTween? used) ? used : new RunningTween();
        tween.Begin(target, channel, goal, apply);
        running.Add(tween);
        return new Tween(tween);
    }
}
