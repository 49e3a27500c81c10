namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>Every service bound to this has templates that waves may send.</summary>
public interface ISpawnables
{
    /// <param name="id">As the tables name it.</param>
    /// <returns>Null if it is none of these.</returns>
    Template? Find(string id);
}
