namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>How the enemies of a wave are shared out among its zones: by itself, at random.</summary>
public class SpawnDistributionOptions
{
    /// <summary>
    /// How many come to each zone before it is the next one's turn. Those beyond all quotas come to any zone.
    /// </summary>
    internal virtual int[] GetQuotas(int zoneAmount, int creepsAmount) => [];
}

public sealed class FixedDistributionOptions : SpawnDistributionOptions
{
    /// <summary>Enemies for each zone, in their order.</summary>
    public required IReadOnlyList<int> Split { get; init; }

    internal override int[] GetQuotas(int zoneAmount, int creepsAmount) => [.. Split];
}

public sealed class WeightedDistributionOptions : SpawnDistributionOptions
{
    /// <summary>A share for each zone, in their order.</summary>
    public required IReadOnlyList<float> Weight { get; init; }

    internal override int[] GetQuotas(int zoneAmount, int creepsAmount)
    {
        float[] weights = [.. Weight.Take(zoneAmount)];
        float sum = weights.Sum();
        return sum > 0 ? Array.ConvertAll(weights, weight => (int)(weight / sum * creepsAmount)) : [];
    }
}
