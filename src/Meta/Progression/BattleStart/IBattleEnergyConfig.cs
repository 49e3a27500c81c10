/*
 * Gives read-only access to the battle's energy cost from "energy_battle".
 */
namespace Brightloom.Vantra.Meta.Progression.BattleStart;

[Config("energy_battle", typeof(BattleEnergyConfig))]
public interface IBattleEnergyConfig
{
    /// <summary>What one battle costs.</summary>
    int BattleTicketEnergy { get; }
}
