using Brightloom.Vantra.Battle.Content;

namespace Brightloom.Vantra.Battle.Stage;

/// <summary>All levels of the game, and the one that is played next.</summary>
public sealed class StagesRegistry : IStagesRegistry, IStageSelector, IStageProvider
{
    private Night? selected;

    public IReadOnlyList<LevelShape> Levels { get; } = [.. Nights.All.Select(night => night.Land)];

    public StageData? Stage { get; private set; }

    public void Select(StageData data)
    {
        Stage = data;
        selected = Nights.All.FirstOrDefault(night => night.Land.Name == data.Id);
    }

    public Night? GetStage() => selected;
}

public interface IStagesRegistry
{
    IReadOnlyList<LevelShape> Levels { get; }
}

public interface IStageProvider
{
    /// <summary>The night of the chosen stage; null if it has none of its own.</summary>
    Night? GetStage();
}
