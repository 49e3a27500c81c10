using Keystave.Configuration;

namespace Brightloom.Vantra.Meta.Energy;

[Config("energy", typeof(EnergyConfig))]
public interface IEnergyConfig
{
    /// <summary>What a new player has, and up to where it comes back by itself.</summary>
    int Max { get; }

    /// <summary>In which one point comes back.</summary>
    int RefreshSeconds { get; }
}
