namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>Every service bound to this has templates that waves may send.</summary>
public interface ISpawnables
{
    /// <param name="id">As the tables name it.</param>
    /// <returns>Null if it is none of these.</returns>
    Template? Find(string id);
}

public static class SpawnablesExtensions
{
    public static Template Get(this IReadOnlyList<ISpawnables> spawnables, string id)
    {
        foreach (ISpawnables some in spawnables)
        {
            if (some.Find(id) is { } template)
            {
                return template;
            }
        }

        throw new ArgumentException($"A wave can't send \"{id}\": nothing in the battle has this name.");
    }
}
