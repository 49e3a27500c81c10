namespace Brightloom.Vantra.Battle.Stage;

public interface IStageSelector
{
    /// <summary>Chosen last, also after the run; null before the first.</summary>
    StageData? Stage { get; }

    void Select(StageData data);
}
