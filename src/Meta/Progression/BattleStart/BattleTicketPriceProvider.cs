/*
 * Prices a battle ticket in energy, reading the configured amount anew for each request.
 */
using Brightloom.Vantra.Meta.Energy;

namespace Brightloom.Vantra.Meta.Progression.BattleStart;

[Install]
internal sealed class BattleTicketPriceProvider(IBattleEnergyConfig config) : TypedPriceProvider<BattleTicket>
{
    protected override IPrice GetPriceInternal(BattleTicket ticket) => new EnergyPrice(config.BattleTicketEnergy);
}
