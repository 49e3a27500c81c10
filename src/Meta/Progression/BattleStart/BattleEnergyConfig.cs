/*
 * Holds the energy price of a battle as a settable value.
 */
namespace Brightloom.Vantra.Meta.Progression.BattleStart;

public sealed class BattleEnergyConfig : ConfigFile, IBattleEnergyConfig
{
    public int BattleTicketEnergy { get; set; }
}
