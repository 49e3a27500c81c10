using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>What defence is worth, for the hero and for enemies.</summary>
[Config("defence", typeof(DefenceConfig))]
public interface IDefenceConfig
{
    /// <summary>Damage that one point of defence takes off.</summary>
    float DefenseConvertCoefficient { get; }

    /// <summary>The share of a hit that comes through any defence.</summary>
    float MinDamageCoefficient { get; }
}

public sealed class DefenceConfig : ConfigFile, IDefenceConfig
{
    public float DefenseConvertCoefficient { get; set; }

    public float MinDamageCoefficient { get; set; }
}
