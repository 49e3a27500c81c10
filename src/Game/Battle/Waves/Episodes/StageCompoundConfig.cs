/*
 * Adds an optional SummonConfig to the compound configuration of a stage; null means that none is
 * set.
 */
using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Waves.Episodes;

public sealed class StageCompoundConfig : CompoundConfig, IStageCompoundConfig
{
    public SummonConfig? SummonConfig { get; set; }
}
