/*
 * Tells listeners of new energy values, so they needn't poll IEnergy.
 */
namespace Brightloom.Vantra.Meta.Energy;

public interface IEnergyEventsEmitter
{
    /// <summary>
    /// Current may exceed Max after a reward.
    /// </summary>
    event Action<(int Current, int Max)>? EnergyChanged;
}
