namespace Brightloom.Vantra.Meta.Economy;

/// <summary>On the currencies whose balance the player always sees; a price in any other one says how much they have.</summary>
public interface IMainCurrency : ICurrencyType;
