namespace Brightloom.Vantra.Meta.Energy;

/// <summary>For rewards; everybody else gives energy as a reward.</summary>
public interface IEnergyAdder
{
    /// <param name="allowOverflow">Whether it may rise above what comes back by itself.</param>
    void AddEnergy(int amount, bool allowOverflow);
}
