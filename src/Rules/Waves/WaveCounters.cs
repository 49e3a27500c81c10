namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>Which wave an enemy came with.</summary>
public struct WaveId
{
    public int Id;

    /// <summary>The wave under which its death is counted; for one who was called by another enemy, see <see cref="TypeOfSummon"/>.</summary>
    public int EnemyTypeId;

    public int Number;

    /// <param name="wave">The number of the summoner's wave.</param>
    public static WaveId OfSummon(string name, int wave) => new() { EnemyTypeId = TypeOfSummon(name), Number = wave };

    /// <summary>Under this the tables' values for a summon are found. It is below zero, as no wave's id is.</summary>
    public static int TypeOfSummon(string name)
    {
        int hash = 0;
        foreach (char letter in name)
        {
            hash = (hash * 31) + letter;
        }

        return hash | int.MinValue;
    }
}

/// <summary>The counters of one wave, an item on the stage's entity; see <see cref="WaveCounters"/>.</summary>
public struct WaveData
{
    public int WaveId;

    public int Spawned;

    /// <summary>Those of them that count towards the limit for the whole stage.</summary>
    public int OverallSpawned;

    public int Died;

    /// <summary>Left behind by the hero, to be replaced at once.</summary>
    public int QuickRespawnPool;

    public int ExperienceDropped;

    public bool IsDespawning;

    /// <summary>Seconds between two removals.</summary>
    public float DespawnPeriod;

    public float DespawnTimer;

    internal readonly int OverallAlive => OverallSpawned - Died - QuickRespawnPool;
}

/// <summary>What is asked of and told to the counters of the waves. A wave that never spawned anything counts as zero.</summary>
public static class WaveCounters
{
    public static int GetAmountAlive(this Items<WaveData> waves, int wave) =>
        waves.IndexOf(wave) is >= 0 and var i ? waves[i].Spawned - waves[i].Died - waves[i].QuickRespawnPool : 0;

    /// <summary>All enemies alive that count towards the limit for the whole stage.</summary>
    public static int GetOverallAmountAlive(this Items<WaveData> waves)
    {
        int sum = 0;
        foreach (ref WaveData wave in waves)
        {
            // Where deaths of uncounted enemies outnumber the counted, the others mustn't seem fewer.
            sum += Math.Max(wave.OverallAlive, 0);
        }

        return sum;
    }

    /// <summary>Those left behind by the hero who wait to come back.</summary>
    public static int GetQuickRespawnAmount(this Items<WaveData> waves, int wave) =>
        waves.IndexOf(wave) is >= 0 and var i ? waves[i].QuickRespawnPool : 0;

    /// <summary>So many of them are back.</summary>
    public static void UpdateReturnedAmount(this Items<WaveData> waves, int wave, int amount)
    {
        if (waves.IndexOf(wave) is >= 0 and var i)
        {
            waves[i].QuickRespawnPool -= amount;
        }
    }

    public static int GetAmountOfDroppedExperience(this Items<WaveData> waves, int wave) =>
        waves.IndexOf(wave) is >= 0 and var i ? waves[i].ExperienceDropped : 0;

    public static void UpdateSpawnAmount(this Items<WaveData> waves, int wave, int amount, bool countsOverall)
    {
        int i = waves.IndexOf(wave);
        if (i < 0)
        {
            i = waves.Count;
            waves.Add(new WaveData { WaveId = wave });
        }

        waves[i].Spawned += amount;
        waves[i].OverallSpawned += countsOverall ? amount : 0;
    }

    public static void UpdateDroppedExperienceAmount(this Items<WaveData> waves, int wave, int amount)
    {
        if (waves.IndexOf(wave) is >= 0 and var i)
        {
            waves[i].ExperienceDropped += amount;
        }
    }

    public static void UpdateKilledAmount(this Items<WaveData> waves, int wave, bool needsQuickRespawn)
    {
        if (waves.IndexOf(wave) is >= 0 and var i)
        {
            if (needsQuickRespawn)
            {
                waves[i].QuickRespawnPool++;
            }
            else
            {
                waves[i].Died++;
            }
        }
    }

    private static int IndexOf(this Items<WaveData> waves, int wave)
    {
        for (int i = 0; i < waves.Count; i++)
        {
            if (waves[i].WaveId == wave)
            {
                return i;
            }
        }

        return -1;
    }
}
