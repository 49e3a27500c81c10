namespace Brightloom.Vantra.Battle.Rules.Waves;

public interface ISummonOverridesProvider
{
    /// <param name="waveNumber">Of the wave with which the summoner came.</param>
    EnemyOverrides Get(string summonerName, string summonName, int waveNumber);
}

/// <summary>Is told the summons of an episode before its battle begins.</summary>
public interface ISummonOverridesRegistry
{
    /// <param name="summoners">By their ids, for each the entries of later waves first. They take the place of all before.</param>
    void Register(OrderedDictionary<string, SummonerOverrides[]> summoners);
}

/// <summary>What a summoner changes of the values of those it calls.</summary>
/// <param name="WaveNumber">Holds for summoners of this wave and of later ones.</param>
public readonly record struct SummonerOverrides(string SummonName, int WaveNumber, EnemyOverrides Overrides);

public sealed class SummonOverridesProvider : ISummonOverridesProvider, ISummonOverridesRegistry
{
    private OrderedDictionary<string, SummonerOverrides[]> summoners = [];

    public void Register(OrderedDictionary<string, SummonerOverrides[]> summoners) => this.summoners = summoners;

    public EnemyOverrides Get(string summonerName, string summonName, int waveNumber)
    {
        if (!summoners.TryGetValue(summonerName, out SummonerOverrides[]? own))
        {
            Log.Error($"we don't find summoner = {summonerName} in list. Trying to return by summon name = {summonName}");
            return GetByName(summonName, waveNumber);
        }

        if (Find(own, summonName, waveNumber) is { } found)
        {
            return found;
        }

        Log.Error("name of summon not correct for " + summonerName);
        return EnemyOverrides.Default;
    }

    private static EnemyOverrides? Find(SummonerOverrides[] entries, string summonName, int waveNumber)
    {
        foreach (SummonerOverrides entry in entries)
        {
            if (entry.SummonName == summonName && entry.WaveNumber <= waveNumber)
            {
                return entry.Overrides;
            }
        }

        return null;
    }

    /// <summary>What any summoner makes of such a creep is a better guess than nothing.</summary>
    private EnemyOverrides GetByName(string summonName, int waveNumber)
    {
        foreach (SummonerOverrides[] entries in summoners.Values)
        {
            if (Find(entries, summonName, waveNumber) is { } found)
            {
                return found;
            }
        }

        return EnemyOverrides.Default;
    }
}
