namespace Brightloom.Vantra.Meta.Energy;

public interface IEnergyEventsEmitter
{
    /// <summary>With the present and the maximum value.</summary>
    event Action<int, int>? EnergyChanged;
}
