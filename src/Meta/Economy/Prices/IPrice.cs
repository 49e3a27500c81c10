namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>What something costs. An <see cref="IPriceSpender"/> pays it; what is sold on a button also needs a look in <see cref="Views.PriceView"/>.</summary>
public interface IPrice;
