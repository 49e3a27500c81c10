namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>What something costs. An <see cref="IPriceSpender"/> pays it.</summary>
public interface IPrice;
