/*
 * Works out how much gold each pack holds now, from the watch's income at the last opened episode.
 */
using Brightloom.Vantra.Meta.Watch;

namespace Brightloom.Vantra.Meta.Storefront.GoldPacks;

/// <inheritdoc cref="IGoldPackOffersProvider"/>
internal sealed class GoldPackOffersProvider(IGoldPacksConfig packs, IWatchConfig watch, ICurrentEpisodeProvider episodes) : IGoldPackOffersProvider
{
    public IReadOnlyList<GoldPackOffer> GetCurrentOffers()
    {
        int income = watch.GetGoldIncomePerMinute(episodes.LastOpenedEpisode.Number);
        // An income of 20 per minute and a Time of 60 give 1200 gold.
        return [.. packs.Values.Select(pack => new GoldPackOffer(pack, income * pack.Time))];
    }
}
