namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>Tells battles with which values an enemy begins, before waves, summoners and difficulty change them.</summary>
public interface IEnemyBasicParametersProvider
{
    EnemyProperties Get(string creepName);
}
