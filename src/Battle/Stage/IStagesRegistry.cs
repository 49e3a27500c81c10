/*
 * Offers the levels as a list that callers can only read.
 */
namespace Brightloom.Vantra.Battle.Stage;

public interface IStagesRegistry
{
    IReadOnlyList<LevelShape> Levels { get; }
}
