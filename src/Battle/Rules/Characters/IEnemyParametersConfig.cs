using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>The values of all creeps and bosses. Battles ask <see cref="IEnemyBasicParametersProvider"/> for them.</summary>
[Config("enemy_parameters", typeof(EnemyParametersConfig))]
public interface IEnemyParametersConfig
{
    EnemyProperties Get(string creepId);
}
