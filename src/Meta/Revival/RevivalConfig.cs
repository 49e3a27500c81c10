/*
 * Holds the settable values behind IRevivalConfig, from which RevivalUnlockedProvider works out
 * whether a revival is open.
 */
namespace Brightloom.Vantra.Meta.Revival;

public sealed class RevivalConfig : ConfigFile, IRevivalConfig
{
    public bool Enabled { get; set; }

    public int EnableFromEpisode { get; set; }

    public int RevivalStartCostInCoins { get; set; }

    public int RevivalIncrementCostInCoins { get; set; }

    public int RevivalCostInGems { get; set; }
}
