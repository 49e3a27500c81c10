using System.Numerics;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;

namespace Brightloom.Engine.Motion;

/// <summary>What a <see cref="Tween"/> stands for while it runs. Used again for another one afterwards, which <see cref="Use"/> tells apart.</summary>
internal sealed class RunningTween
{
    public const int Endless = -1;

    // A sum of steps may miss its length by a rounding error, which must not cost another step.
    private const double Grace = 1e-4;
    private double elapsed;
    private bool started;
    private Vector4 from;
    private TaskCompletionSource<bool>? ended;

    // The lowest bit tells whether the last use reached its goal, the next one the use before it.
    private ulong outcomes;
    private bool isTold;

    public int Use { get; private set; }

    public bool IsRunning { get; private set; }

    public object? Target { get; private set; }

    /// <summary>Null when <see cref="Apply"/> takes the place of a property.</summary>
    public Channel? Channel { get; private set; }

    public Vector4 Goal { get; private set; }

    public Action<float>? Apply { get; private set; }

    public float Seconds { get; set; }

    public float Delay { get; set; }

    public Ease Ease { get; set; }

    public Curve? Curve { get; set; }

    public bool IsUnscaled { get; set; }

    /// <summary>Times it runs from the start to the goal, or back.</summary>
    public int Legs { get; set; }

    public bool TurnsBack { get; set; }

    public Action? Then { get; set; }

    private bool TargetExists => Target switch
    {
        SceneObject sceneObject => sceneObject.Exists,
        Component component => component.Exists,
        _ => true,
    };

    /// <summary>It comes to rest where it began.</summary>
    private bool ComesHome => TurnsBack ? Legs % 2 == 0 || Legs == Endless : Curve is { Last: 0 };

    public void Begin(object? target, Channel? channel, Vector4 goal, Action<float>? apply)
    {
        Use++;
        IsRunning = true;
        Target = target;
        Channel = channel;
        Goal = goal;
        Apply = apply;
        elapsed = 0;
        started = false;
        Seconds = Tween.UsualSeconds;
        Delay = 0;
        Ease = Ease.OutQuad;
        Curve = null;
        IsUnscaled = false;
        Legs = 1;
        TurnsBack = false;
        Then = null;
        outcomes <<= 1;
        isTold = false;
    }

    /// <summary>Whether a certain use reaches its goal; still known some uses later, for who awaits it late.</summary>
    public Task<bool> EndOf(int use) => use == Use && !isTold
        ? (ended ??= new TaskCompletionSource<bool>()).Task
        : Task.FromResult(((outcomes >> Math.Min(Use - use, 63)) & 1) == 1);

    public void Advance(FrameClock clock)
    {
        if (!TargetExists)
        {
            End(false);
            return;
        }

        elapsed += IsUnscaled ? clock.UnscaledDelta : clock.Delta;
        double passed = elapsed - Delay;
        if (passed < -Grace)
        {
            return;
        }

        if (Legs != Endless && passed >= (Seconds * (double)Legs) - Grace)
        {
            Finish();
            return;
        }

        // A hair before its start it is there already, not at the end of a leg before.
        double legs = Seconds > 0 ? Math.Max(passed, 0) / Seconds : 0;
        Show((int)Math.Floor(legs), (float)(legs - Math.Floor(legs)));
    }

    /// <summary>Jumps to where it would have come to rest and says so.</summary>
    public void Finish()
    {
        if (TargetExists)
        {
            Show(Math.Max(Legs - 1, 0), 1);
            End(true);
        }
        else
        {
            End(false);
        }
    }

    /// <summary>Ends it where it is; only one that would have come home is put there, so that quick repeats never add up.</summary>
    public void Stop()
    {
        if (started && ComesHome && TargetExists)
        {
            Channel?.Write(Target!, from);
        }

        End(false);
    }

    public void End(bool reached)
    {
        IsRunning = false;
        outcomes |= reached ? 1u : 0;
        Action? then = Then;
        Target = null;
        Channel = null;
        Apply = null;
        Then = null;
        if (reached)
        {
            then?.Invoke();
        }
    }

    /// <summary>Lets those go on who await the end.</summary>
    public void Tell()
    {
        TaskCompletionSource<bool>? waiting = ended;
        ended = null;
        isTold = true;
        waiting?.SetResult((outcomes & 1) == 1);
    }

    private void Show(int leg, float time)
    {
        if (!started)
        {
            started = true;
            from = Channel?.Read(Target!) ?? default;
        }

        time = TurnsBack && leg % 2 == 1 ? 1 - time : time;
        float share = Curve?.At(time) ?? Ease.At(time);
        Apply?.Invoke(share);
        Channel?.Write(Target!, share == 1 ? Goal : from + ((Goal - from) * share));
    }
}
