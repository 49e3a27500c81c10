namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>How the enemies of a wave are shared among its zones.</summary>
public abstract record SpawnDistributionOptions
{
    /// <summary>
    /// How many come to each zone before the next one's turn. Those beyond all quotas come to any zone; without quotas, all do.
    /// </summary>
    /// <param name="creepsAmount">Of the whole wave.</param>
    public abstract int[] GetQuotas(int zoneAmount, float creepsAmount);
}

public sealed record RandomDistributionOptions : SpawnDistributionOptions
{
    public override int[] GetQuotas(int zoneAmount, float creepsAmount) => [];
}

/// <param name="Split">So many to each zone.</param>
public sealed record FixedDistributionOptions(params int[] Split) : SpawnDistributionOptions
{
    public override int[] GetQuotas(int zoneAmount, float creepsAmount) => [.. Split];
}

/// <param name="Weight">Of each zone; only their proportions count.</param>
public sealed record WeightedDistributionOptions(params float[] Weight) : SpawnDistributionOptions
{
    public override int[] GetQuotas(int zoneAmount, float creepsAmount)
    {
        float[] weights = [.. Weight.Take(zoneAmount)];
        float sum = weights.Sum();
        return sum > 0 ? Array.ConvertAll(weights, weight => (int)(weight / sum * creepsAmount)) : [];
    }
}
