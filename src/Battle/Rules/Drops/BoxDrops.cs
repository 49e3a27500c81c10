namespace Brightloom.Vantra.Battle.Rules.Drops;

public enum BoxDropType
{
    Magnet,
    Heal,
    Bomb,
    GoldCoin,
    GoldThreeCoins,
    GoldBag,
    GoldChest,
    None,
}

/// <summary>One of the things that may be in a box.</summary>
public readonly record struct BoxDropWeight(BoxDropType Type, float Weight);

/// <summary>Knows what is in the boxes of each wave.</summary>
public interface IBoxSpawner
{
    void RegisterDropWave(int waveId, IEnumerable<BoxDropWeight> boxDropWeights);
}

/// <summary>There are no boxes yet.</summary>
public sealed class BoxSpawner : IBoxSpawner
{
    public void RegisterDropWave(int waveId, IEnumerable<BoxDropWeight> boxDropWeights)
    {
    }
}
