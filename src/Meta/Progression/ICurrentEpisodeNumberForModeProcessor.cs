using Brightloom.Vantra.Battle.Stage;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Every service bound to this may say which episode the stages of a special mode count as.</summary>
public interface ICurrentEpisodeNumberForModeProcessor
{
    Priority Priority { get; }

    bool CanProcess(BattleMode mode);

    int Process(StageData stage);
}
