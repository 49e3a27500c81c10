using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Waves;

public sealed class StageCompoundConfig : CompoundConfig, IStageCompoundConfig
{
    public SummonConfig? SummonConfig { get; set; }
}
