namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>Ends the run. Both ways return at once, and only the first end counts.</summary>
public interface IStageFlow
{
    /// <summary>The player gives up.</summary>
    void AbortLevel();

    /// <summary>The player has won.</summary>
    void CompleteStage();

    /// <summary>For developers who have turned the clock back behind the last blow: the night isn't won any more.</summary>
    void TakeBackVictory();
}
