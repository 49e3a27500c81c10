using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>Tells battles with which values an enemy begins, before waves, summoners and difficulty change them.</summary>
public interface IEnemyBasicParametersProvider
{
    EnemyProperties Get(string creepName);
}

/// <summary>Takes them as the configuration has them.</summary>
public sealed class EnemyBasicParametersProvider(IEnemyParametersConfig config) : IEnemyBasicParametersProvider
{
    public EnemyProperties Get(string creepName) => config.Get(creepName);
}

/// <summary>The values of all creeps and bosses. Battles ask <see cref="IEnemyBasicParametersProvider"/> for them.</summary>
[Config("enemy_parameters", typeof(EnemyParametersConfig))]
public interface IEnemyParametersConfig
{
    EnemyProperties Get(string creepId);
}

public sealed class EnemyParametersConfig : ConfigFile, IEnemyParametersConfig
{
    /// <summary>What holds where a creep names no value of its own.</summary>
    public EnemyProperties Default { get; set; }

    /// <summary>By the creeps' ids.</summary>
    public Dictionary<string, NullableEnemyProperties> Overrides { get; set; } = [];

    public EnemyProperties Get(string creepId)
    {
        if (!Overrides.TryGetValue(creepId, out NullableEnemyProperties own))
        {
            Log.Warning($"Creep {creepId} has no overrides. Used Default");
        }

        return new EnemyProperties(
            own.Hp ?? Default.Hp,
            own.Defense ?? Default.Defense,
            own.Attack ?? Default.Attack,
            own.Speed ?? Default.Speed);
    }
}

/// <summary>The configured values of a kind of enemy.</summary>
public record struct EnemyProperties(int Hp, int Defense, float Attack, float Speed);

/// <summary><see cref="EnemyProperties"/> of which only some are given.</summary>
public record struct NullableEnemyProperties(int? Hp, int? Defense, float? Attack, float? Speed);
