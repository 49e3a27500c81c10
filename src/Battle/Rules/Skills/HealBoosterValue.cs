namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>How much a cup of tea heals; the hero's growth outside of runs makes it more.</summary>
public sealed class HealBoosterValue
{
    private const int Usual = 30;

    /// <summary>Percent of the hero's full health.</summary>
    public int Value => Usual + Addition;

    public int Addition { get; set; }
}
