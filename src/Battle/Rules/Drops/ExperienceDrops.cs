namespace Brightloom.Vantra.Battle.Rules.Drops;

/// <summary>Leaves experience where enemies fall.</summary>
public interface ISpawnDropService
{
    /// <summary>Is told the waves of a night before it begins; they take the place of all before.</summary>
    void Setup(IEnumerable<WaveExpInfo> waves);

    /// <summary>The same for those whom others call.</summary>
    void SetupForSummons(IEnumerable<SummonDropInfo> summons);
}

/// <summary>Nobody leaves any experience yet.</summary>
public sealed class SpawnDropService : ISpawnDropService
{
    public void Setup(IEnumerable<WaveExpInfo> waves)
    {
    }

    public void SetupForSummons(IEnumerable<SummonDropInfo> summons)
    {
    }
}

/// <summary>What the enemies of a wave leave behind.</summary>
/// <param name="DropChance">The share of them that leaves anything.</param>
/// <param name="CreepsTotalCount">How many of them count.</param>
public sealed record WaveExpInfo(
    int WaveId,
    string WaveName,
    float TinyXpWeight,
    float SimpleXpWeight,
    float BigXpWeight,
    float GoldXpWeight,
    float DropChance,
    int CreepsTotalCount);

/// <summary>What a kind of enemy leaves behind that others call.</summary>
public sealed record SummonDropInfo(
    string SummonId, float TinyXpWeight, float SimpleXpWeight, float BigXpWeight, float GoldXpWeight, float DropChance);
