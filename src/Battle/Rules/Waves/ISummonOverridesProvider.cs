namespace Brightloom.Vantra.Battle.Rules.Waves;

public interface ISummonOverridesProvider
{
    /// <param name="waveNumber">Of the wave with which the summoner came.</param>
    EnemyOverrides Get(string summonerName, string summonName, int waveNumber);
}
