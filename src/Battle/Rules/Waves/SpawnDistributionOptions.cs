namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>How the enemies of a wave are shared out among its zones: by itself, at random.</summary>
public class SpawnDistributionOptions;

public sealed class FixedDistributionOptions : SpawnDistributionOptions
{
    /// <summary>Enemies for each zone, in their order.</summary>
    public required IReadOnlyList<int> Split { get; init; }
}

public sealed class WeightedDistributionOptions : SpawnDistributionOptions
{
    /// <summary>A share for each zone, in their order.</summary>
    public required IReadOnlyList<float> Weight { get; init; }
}
