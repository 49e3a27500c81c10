using Brightloom.Vantra.Battle.Content;

namespace Brightloom.Vantra.Battle.Stage;

/// <summary>All levels of the game, and the one that is played next.</summary>
public sealed class StagesRegistry : IStagesRegistry, IStageSelector, IStageProvider
{
    private LevelShape? selectedShape;

    public IReadOnlyList<LevelShape> Levels => Nights.All;

    public StageData? Stage { get; private set; }

    public void Select(StageData data)
    {
        Stage = data;
        selectedShape = Levels.FirstOrDefault(level => level.Name == data.Id);
    }

    public LevelShape? GetStage() => selectedShape;
}

public interface IStagesRegistry
{
    IReadOnlyList<LevelShape> Levels { get; }
}

public interface IStageProvider
{
    /// <summary>The level of the chosen stage; null if it has none of its own.</summary>
    LevelShape? GetStage();
}

public interface IStageSelector
{
    /// <summary>Chosen last, also after the run; null before the first.</summary>
    StageData? Stage { get; }

    void Select(StageData data);
}

/// <summary>What the next run plays.</summary>
/// <param name="Id">Of the episode, which is also the name of its level's scene.</param>
/// <param name="Number">Of the episode, from 1.</param>
/// <param name="Variant">Of the episode's tables; empty for the usual one.</param>
public sealed record StageData(string Id, BattleMode Mode, int Number, string Variant = "");
