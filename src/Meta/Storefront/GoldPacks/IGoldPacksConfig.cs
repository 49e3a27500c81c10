namespace Brightloom.Vantra.Meta.Storefront.GoldPacks;

[Config("shop_gold_packs", typeof(GoldPacksConfig))]
public interface IGoldPacksConfig
{
    /// <summary>As they stand on the shelves.</summary>
    IReadOnlyList<GoldPackConfig> Values { get; }
}
