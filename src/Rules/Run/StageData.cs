namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>What the next run plays.</summary>
/// <param name="Id">Of the episode, which is also the name of its level's scene.</param>
/// <param name="Number">Of the episode, from 1.</param>
/// <param name="Variant">Of the episode's tables; empty for the usual one.</param>
public sealed record StageData(string Id, BattleMode Mode, int Number, string Variant = "");

public interface IStageSelector
{
    /// <summary>Chosen last, also after the run; null before the first.</summary>
    StageData? Stage { get; }

    void Select(StageData data);
}
