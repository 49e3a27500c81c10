namespace Brightloom.Vantra.Battle.Stage;

public interface IStageProvider
{
    /// <summary>The level of the chosen stage; null if it has none of its own.</summary>
    LevelShape? GetStage();
}
