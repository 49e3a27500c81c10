/*
 * Answers how a summoned creep's values change, from the table that Register last put in place;
 * before that the table is empty, and Get logs an error and returns the defaults. Get looks
 * through the summoner's own entries, and turns to those of other summoners only if the summoner
 * is unknown.
 */
using Brightloom.Engine;

namespace Brightloom.Vantra.Battle.Rules.Waves;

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

        // A known summoner without a fitting entry gets the defaults, not a guess by name.
        if (Find(own, summonName, waveNumber) is { } found)
        {
            return found;
        }

        Log.Error("name of summon not correct for " + summonerName);
        return EnemyOverrides.Default;
    }

    private static EnemyOverrides? Find(SummonerOverrides[] entries, string summonName, int waveNumber)
    {
        // The first fit wins, so later waves must come first: with entries for waves 5 and 1, wave
        // 7 gets that of 5 and wave 3 that of 1.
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
