using Brightloom.Vantra.Battle.Content.Bosses;

namespace Brightloom.Vantra.Battle.Content;

/// <summary>All that the tables of an episode may send into the arena. In a battle, <see cref="ISpawnables"/> have their templates.</summary>
public static class Spawnables
{
    public static IReadOnlySet<string> Names { get; } = new HashSet<string>(
        [.. Creeps.All.Select(kind => kind.Name), .. BossBook.All.Select(kind => kind.Name), BoxTemplates.Name, Fence.Name]);

    /// <returns>What is wrong with the tables of an episode, each with its line and its column.</returns>
    public static IReadOnlyList<string> FindMistakes(IStageCompoundConfig tables) =>
        new EpisodeCheck((StageCompoundConfig)tables, Names.Contains).FindMistakes();
}
