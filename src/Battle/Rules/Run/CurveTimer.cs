namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>
/// How far an entity is on its way along a curve: <c>curve.At(timer.Normalized)</c>. It runs by itself; set
/// <see cref="Value"/> to 0 to begin anew.
/// </summary>
public struct CurveTimer
{
    /// <summary>Seconds; it runs on beyond <see cref="Max"/>.</summary>
    public float Value;

    public float Max;

    public readonly float Normalized => Value >= Max ? 1 : Math.Max(Value / Max, 0);
}

/// <summary>The one clock of all curve timers.</summary>
public sealed class AdvanceCurveTimersSystem(World world) : EntitySystem(world, world.With<CurveTimer>())
{
    private readonly Components<CurveTimer> timers = world.Of<CurveTimer>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in Entities)
        {
            timers[row].Value += Delta;
        }
    }
}
