/*
 * Adds the frame's Delta to each CurveTimer without stopping at Max; the cap is applied only when
 * Normalized is read.
 */
namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>The one clock of all curve timers.</summary>
public sealed class AdvanceCurveTimersSystem(World world) : EntitySystem(world)
{
    private readonly Query all = world.With<CurveTimer>();
    private readonly Components<CurveTimer> timers = world.Of<CurveTimer>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in all)
        {
            timers[row].Value += Delta;
        }
    }
}
