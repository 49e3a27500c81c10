namespace Brightloom.Vantra.Meta.Economy;

/// <summary>What is counted: gold, gems and the like.</summary>
public interface ICurrencyType;
