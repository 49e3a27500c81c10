namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>The battle holds its breath when somebody great is beaten.</summary>
public sealed class SlowMotionSystem(World world, BattleRun battle) : EntitySystem(world)
{
    private const float Pace = 0.2f;

    /// <summary>In real time.</summary>
    private const float Seconds = 0.08f;

    private readonly Query elites = world.With<EliteEnemyTag, DestroyEntityTag>();
    private readonly Query bosses = world.With<BossTag, DestroyEntityTag>();
    private readonly Components<DestroyEntityTag> deaths = world.Of<DestroyEntityTag>();
    private float left;

    protected override void OnUpdate()
    {
        left = AnyBeaten(elites) || AnyBeaten(bosses) ? Seconds : left - (Delta / battle.Pace);
        battle.Pace = left > 0 ? Pace : 1;
    }

    /// <summary>Who is only cleared away leaves nothing, and is nobody's victory.</summary>
    private bool AnyBeaten(Query great)
    {
        foreach (EntityRow row in great)
        {
            if (deaths[row] is { SkipAnimation: false, DoNotProduceDrops: false })
            {
                return true;
            }
        }

        return false;
    }
}
