namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>What was really paid.</summary>
public interface IResolvedPrice : IPrice;
