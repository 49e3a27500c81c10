/*
 * Decides whether a revival can be offered, from config, episode progress, balances and ads.
 */
using Brightloom.Framework.Ads;
using Brightloom.Vantra.Meta.Economy.Accounts;

namespace Brightloom.Vantra.Meta.Revival;

/// <inheritdoc cref="IRevivalUnlockedProvider"/>
internal sealed class RevivalUnlockedProvider(
    IRevivalConfig config, ICurrentEpisodeProvider episodes, IWallet wallet, IAdvertiser advertiser) : IRevivalUnlockedProvider
{
    /// <summary>
    /// One means of payment is enough. With start cost 3 and increment 2, try 3 needs 3 + 2 * 2 = 7
    /// coins.
    /// </summary>
    public bool IsUnlocked(int tryNumber) =>
        config.Enabled
        && episodes.LastOpenedEpisode.Number >= config.EnableFromEpisode
        && (wallet.GetAmountOf<RevivalCoin>() >= config.RevivalStartCostInCoins + (config.RevivalIncrementCostInCoins * (tryNumber - 1))
            || wallet.GetAmountOf<HardCurrency>() >= config.RevivalCostInGems
            || advertiser.CanShowAd);
}
