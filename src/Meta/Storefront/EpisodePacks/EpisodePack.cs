using Brightloom.Vantra.Meta.Economy.Store;
using Brightloom.Vantra.Meta.Equipment.Rewards;

namespace Brightloom.Vantra.Meta.Storefront.EpisodePacks;

/// <summary>A bundle for who has come as far as its night; each player can buy it once.</summary>
public sealed class EpisodePack(EpisodePackConfig config) : StoreItem(config.Id, config.InAppId)
{
    /// <summary>The number of its night.</summary>
    public int Episode => config.Episode;

    public override string Category => ExclusiveOffer;

    /// <summary>How many times its price one would pay for the same things singly.</summary>
    public float NewOldPriceProportion { get; } = (float)(Math.Round((double)config.OldPrice, 1) / Math.Round((double)config.Price, 1));

    public override IReadOnlyList<Reward> Content { get; } =
    [
        Of<SoftCurrency>(config.Gold),
        Of<HardCurrency>(config.Gems),
        .. config.Drafts > 0 ? [new RandomDraftsReward(config.Drafts)] : (Reward[])[],
        Of<GoldKey>(config.GoldKeys),
        .. config.SilverKeys > 0 ? [Of<SilverKey>(config.SilverKeys)] : (Reward[])[],
    ];

    private static CurrencyPackReward Of<T>(int amount)
        where T : CurrencyType<T>, new() => new(new CurrencyPackSummary(CurrencyExt.Of<T>(amount)));
}

[Config("shop_episode_packs", typeof(EpisodePacksConfig))]
public interface IEpisodePacksConfig
{
    IReadOnlyList<EpisodePackConfig> Values { get; }
}

/// <inheritdoc cref="IEpisodePacksConfig"/>
public sealed class EpisodePacksConfig : TableConfigFile<EpisodePackConfig>, IEpisodePacksConfig
{
    IReadOnlyList<EpisodePackConfig> IEpisodePacksConfig.Values => Values;
}

/// <summary>What is in a pack, and what it costs in dollars.</summary>
public sealed class EpisodePackConfig : ICsvRecord
{
    /// <summary>Saves remember by this what was bought, so it stays.</summary>
    public string Id { get; set; } = "";

    public string InAppId { get; set; } = "";

    public int Episode { get; set; }

    public int Gold { get; set; }

    public int Gems { get; set; }

    public int GoldKeys { get; set; }

    public int SilverKeys { get; set; }

    public int Drafts { get; set; }

    /// <summary>What its content costs singly.</summary>
    public float OldPrice { get; set; }

    public float Price { get; set; }
}
