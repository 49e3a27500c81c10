namespace Brightloom.Vantra.Meta.Economy.Prices;

public sealed record FreePrice : IResolvedPrice;
