namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>Takes them as the configuration has them.</summary>
public sealed class EnemyBasicParametersProvider(IEnemyParametersConfig config) : IEnemyBasicParametersProvider
{
    public EnemyProperties Get(string creepName) => config.Get(creepName);
}
