namespace Brightloom.Vantra.Battle.Stage;

/// <summary>What a run is measured against.</summary>
public interface IBestStageTimeProvider
{
    /// <summary>How long the player has survived in the last opened episode.</summary>
    TimeSpan CurrentStageBestTime { get; }

    /// <summary>The run is in the last opened episode.</summary>
    bool CurrentLevelIsLast { get; }
}
