using Brightloom.Vantra.Battle.Core.Characters;

namespace Brightloom.Vantra.Battle.Waves.Summons;

public interface ISummonOverridesProvider
{
    /// <param name="waveNumber">Of the wave with which the summoner came.</param>
    EnemyOverrides Get(string summonerName, string summonName, int waveNumber);
}
