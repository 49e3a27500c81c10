namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>What a summoner changes of the values of those it calls.</summary>
/// <param name="WaveNumber">Holds for summoners of this wave and of later ones.</param>
public readonly record struct SummonerOverrides(string SummonName, int WaveNumber, EnemyOverrides Overrides);
