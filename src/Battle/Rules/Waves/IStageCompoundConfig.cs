using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>The tables of one episode, the sections of one file: "ep_3" for the third.</summary>
[Config("ep_*", typeof(StageCompoundConfig), IsMultiConfig = true)]
public interface IStageCompoundConfig
{
    /// <summary>Null where nobody summons.</summary>
    SummonConfig? SummonConfig { get; }
}
