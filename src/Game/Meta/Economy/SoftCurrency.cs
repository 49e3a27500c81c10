namespace Brightloom.Vantra.Meta.Economy;

/// <summary>Gold: earned by playing.</summary>
public sealed class SoftCurrency : ICurrencyType;
