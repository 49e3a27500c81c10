namespace Brightloom.Vantra.Meta.Energy;

/// <summary>For rewards, and for giving back what was paid in vain; everybody else gives energy as a reward.</summary>
public interface IEnergyAdder
{
    /// <param name="allowOverflow">Whether it may rise above what comes back by itself.</param>
    void AddEnergy(int amount, bool allowOverflow);
}
