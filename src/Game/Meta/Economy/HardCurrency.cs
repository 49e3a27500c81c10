namespace Brightloom.Vantra.Meta.Economy;

/// <summary>Gems: rare.</summary>
public sealed class HardCurrency : ICurrencyType;
