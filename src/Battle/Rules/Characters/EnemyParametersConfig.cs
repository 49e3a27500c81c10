/*
 * Looks up a creep's values by its id, taking each one from its own entry if given there and from
 * the shared default otherwise.
 */
using Brightloom.Engine;
using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Characters;

public sealed class EnemyParametersConfig : ConfigFile, IEnemyParametersConfig
{
    /// <summary>What holds where a creep names no value of its own.</summary>
    public EnemyProperties Default { get; set; }

    /// <summary>By the creeps' ids.</summary>
    public Dictionary<string, NullableEnemyProperties> Overrides { get; set; } = [];

    public EnemyProperties Get(string creepId)
    {
        // For an unknown id, own comes back with null in all four values, so the creep gets the
        // whole Default.
        if (!Overrides.TryGetValue(creepId, out NullableEnemyProperties own))
        {
            Log.Warning($"Creep {creepId} has no overrides. Used Default");
        }

        // Only null falls back: a configured 0 stays 0.
        return new EnemyProperties(
            own.Hp ?? Default.Hp,
            own.Defense ?? Default.Defense,
            own.Attack ?? Default.Attack,
            own.Speed ?? Default.Speed);
    }
}
