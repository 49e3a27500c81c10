namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>Nobody can pay it: what has it isn't for sale at the moment.</summary>
public sealed record NullPrice : IPrice;
