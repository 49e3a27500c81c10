using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>How much stronger or weaker one creep is when another one calls it, and what it leaves behind.</summary>
public sealed class SummonInfo : ICsvRecord
{
    public string Id { get; set; } = "";

    /// <summary>The row holds from the wave of this number on, until one with a higher number does.</summary>
    public int WaveId { get; set; }

    public string SummonerId { get; set; } = "";

    public string SummonId { get; set; } = "";

    public float HpModifier { get; set; }

    public float DefenceModifier { get; set; }

    public float AttackModifier { get; set; }

    public float SpeedModifier { get; set; }

    public float TinyXpWeight { get; set; }

    public float SimpleXpWeight { get; set; }

    public float BigXpWeight { get; set; }

    public float GoldXpWeight { get; set; }

    /// <summary>How likely it leaves experience at all.</summary>
    public float DropChance { get; set; }
}
