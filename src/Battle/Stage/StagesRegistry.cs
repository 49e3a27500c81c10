using Brightloom.Engine.Resources;
using Keystave;

namespace Brightloom.Vantra.Battle.Stage;

/// <summary>All levels of the game, from "StagesRegistry.json", and the one that is played next.</summary>
public sealed class StagesRegistry(ResourceFiles resources) : DataAsset(resources), IStagesRegistry, IStageSelector, IStageProvider
{
    private LevelShape? selectedShape;

    public IReadOnlyList<LevelShape> Levels { get; init; } = [];

    public StageData? Stage { get; private set; }

    public void Select(StageData data)
    {
        Stage = data;
        selectedShape = Levels.FirstOrDefault(level => level.Name == data.Id);
    }

    public LevelShape? GetStage() => selectedShape;
}
