namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>Ends the run. Both return at once, and only the first end counts.</summary>
public interface IStageFlow
{
    /// <summary>The player gives up.</summary>
    void AbortLevel();

    /// <summary>The player has won.</summary>
    void CompleteStage();
}
