/*
 * Hands out the rows of the gold pack table through IGoldPacksConfig as a read-only list.
 */
namespace Brightloom.Vantra.Meta.Storefront.GoldPacks;

/// <inheritdoc cref="IGoldPacksConfig"/>
public sealed class GoldPacksConfig : TableConfigFile<GoldPackConfig>, IGoldPacksConfig
{
    IReadOnlyList<GoldPackConfig> IGoldPacksConfig.Values => Values;
}
