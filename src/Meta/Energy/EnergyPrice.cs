namespace Brightloom.Vantra.Meta.Energy;

/// <summary>Paid in energy, as every battle is.</summary>
public sealed record EnergyPrice(int Amount) : IResolvedPrice;
