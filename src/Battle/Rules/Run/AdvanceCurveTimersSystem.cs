using Brightloom.Engine.Entities;
using Brightloom.Engine.Entities.Systems;

namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>The one clock of all curve timers.</summary>
public sealed class AdvanceCurveTimersSystem(World world) : EntitySystem(world)
{
    private readonly Query all = world.With<CurveTimer>();
    private readonly Components<CurveTimer> timers = world.Of<CurveTimer>();

    protected override void OnUpdate()
    {
        foreach (Row row in all)
        {
            timers[row].Value += Delta;
        }
    }
}
