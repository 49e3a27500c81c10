namespace Brightloom.Vantra.Meta.Economy.Prices;

public static class PriceExtensions
{
    /// <summary>It takes nothing that the player owns.</summary>
    public static bool IsFree(this IPrice? price) => price is FreePrice or AdPrice;
}
