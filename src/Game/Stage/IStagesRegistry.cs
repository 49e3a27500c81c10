/*
 * Gives the levels for which LevelScenes registers scenes by name.
 */
namespace Brightloom.Vantra.Stage;

public interface IStagesRegistry
{
    IReadOnlyList<LevelShape> Levels { get; }
}
