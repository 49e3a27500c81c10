using Brightloom.Engine.Entities;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Statistics;

namespace Brightloom.Vantra.Analytics;

/// <summary>From now on the statistics of this run are told of every hit.</summary>
public sealed class PrepareDpsAnalyticsCommand(World world, IGameStageDirector director, IFrameDamageStatsProcessor[] statistics) : ExecutableCommand
{
    protected override void ExecuteInternal() => world.Systems.Get<DamageOnCollisionSystem>().Damaged += hits =>
    {
        foreach (IFrameDamageStatsProcessor processor in statistics)
        {
            processor.Process(director.Time, hits);
        }
    };
}
