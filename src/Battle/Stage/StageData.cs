namespace Brightloom.Vantra.Battle.Stage;

/// <summary>What the next run plays.</summary>
/// <param name="Id">Of the episode, which is also the name of its level's scene.</param>
/// <param name="Number">Of the episode, from 1.</param>
public sealed record StageData(string Id, BattleMode Mode, int Number);
